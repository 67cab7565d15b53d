export interface RewardPointsRecord {
  Account: { nOfPointsAvailable: number; nOfPendingPoints: number };
}

export interface CustomerSegment {
  /** "X1000" when the customer has no category. May be missing beside one. */
  responseCode?: string | null;
  retrieveSegmentStrategyCustomerResponse?: {
    /** The category's name, such as "Gold". */
    customer: { type: { description: string } };
    account: { nOfPointsQualifying: number; nOfPendingPoints: number };
  };
}

/** The category's name as the bank writes it. Customers may have none, and answers may lack it. */
export function nameCategory(segment: CustomerSegment | undefined): string | undefined {
  if (segment?.responseCode === 'X1000') return undefined;
  return segment?.retrieveSegmentStrategyCustomerResponse?.customer?.type?.description;
}

/** The category in lower case: "plus", "silver" or "gold", or "zelmar" for customers who have none. */
export function categoryOf(segment: CustomerSegment | undefined): string {
  return String(nameCategory(segment) || 'zelmar').toLowerCase();
}

/** By what `categoryOf` answers; "zelmar" has none. */
export const categoryNames: Partial<Record<string, string>> = {
  plus: 'Plus',
  silver: 'Silver',
  gold: 'Gold',
};
