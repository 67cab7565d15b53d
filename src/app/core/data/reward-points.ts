export interface RewardPointsRecord {
  Account: { nOfPointsAvailable: number; nOfPendingPoints: number };
}

export interface CustomerSegment {
  /** "X1000" when the customer has no category. */
  responseCode: string;
  retrieveSegmentStrategyCustomerResponse?: {
    /** The category's name, such as "Gold". */
    customer: { type: { description: string } };
    account: { nOfPointsQualifying: number; nOfPendingPoints: number };
  };
}

/** The category in lower case: "plus", "silver" or "gold", or "zelmar" for customers who have none. */
export function categoryOf(segment: CustomerSegment | undefined): string {
  const description = segment?.retrieveSegmentStrategyCustomerResponse?.customer?.type?.description;
  return segment?.responseCode === 'X1000' || !description ? 'zelmar' : String(description).toLowerCase();
}

/** By what `categoryOf` answers; "zelmar" has none. */
export const categoryNames: Partial<Record<string, string>> = {
  plus: 'Plus',
  silver: 'Silver',
  gold: 'Gold',
};
