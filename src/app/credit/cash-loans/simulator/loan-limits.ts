import type { LoanOffer } from '@app/core/data/loan-offer';
import type { ReengagementDetail } from '@app/core/data/simulator-service';
import { formatAmount } from '@app/shared/money/format-amount';

/** What a loan may come to. What the offer does not limit further goes up to the offer itself. */
export function findLimits(offer: LoanOffer, reengagement?: ReengagementDetail) {
  const { minimumAmount, maximumAmount, minimumAmountLimit, maximumAmountLimit } = offer;
  return {
    least: reengagement?.loansInformation.minimumDisbursementAmount ?? minimumAmountLimit ?? minimumAmount,
    most: maximumAmount,
    /** What the customer reads as the most. */
    offered: Math.floor(Math.min(maximumAmountLimit ?? maximumAmount, maximumAmount)),
  };
}

export function describeLimits({ least, offered }: ReturnType<typeof findLimits>): string {
  const [from, to] = [least, offered].map((limit) => formatAmount(limit, 'S/', 0).replace(' ', '\u00a0'));
  return `*El monto ingresado debe ${from === to ? `ser ${to}` : `estar entre ${from} y ${to}`}`;
}
