/** A session with the card payment processor, when `code` is 0. */
export interface PaymentValidationResult {
  code: number;
  message: string;
  sessionKey: string;
  merchantId: string;
  operationNumber: number | string;
  email: string;
  /** Card and Tiramo payments only. */
  paymentAmount?: number;
  identifierId?: string;
  /** Loan payments only. */
  sessionId?: string;
}

export interface PaymentExecutionResult {
  /** 0 when paid, else a result of the processor or the bank that `PaymentErrorCodes` explains. */
  code: number;
  transactionId: string;
  transactionDate: string;
  cardBrand?: string;
  /** The amount charged, when a loan is paid ahead. */
  totalTiramoDebt?: number;
}
