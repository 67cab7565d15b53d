/*
 * Answers two queries about a customer's reward points, both read from the customer's record.
 */
import type { Api } from './api.ts';

/**
 * A customer without points gets an empty list from the first endpoint and the code X1000 from the
 * second. A missing category is shown as "Zelmar".
 */
export function addPointsEndpoints(api: Api): void {
  api.post('/benefits/customer/rewardpointsconsolidate', ({ customer: { points } }) => ({
    RewardPointsList: {
      RewardPoints: points
        ? [{ Account: { nOfPointsAvailable: points.available, nOfPendingPoints: points.pending } }]
        : [],
    },
  }));

  api.post('/benefits/customer/segmentdirection', ({ customer: { points } }) =>
    points
      ? {
          responseCode: 'X0000',
          retrieveSegmentStrategyCustomerResponse: {
            customer: { type: { description: points.category ?? 'Zelmar' } },
            account: { nOfPointsQualifying: points.qualifying, nOfPendingPoints: points.pending },
          },
        }
      : { responseCode: 'X1000' },
  );
}
