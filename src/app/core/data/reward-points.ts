export interface RewardPointsRecord {
  Account: { nOfPointsAvailable: number; nOfPendingPoints: number };
}

export interface PointsBalance {
  availablePoints: number;
  expirePoints: 0;
  expireDate: '';
  /** Masked. */
  account: string;
  card: '';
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
