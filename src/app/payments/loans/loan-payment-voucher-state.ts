import type { ProductDebtFlow } from '@app/core/data/loan-payment-service';

/** What the receipt of a loan's payment from a savings account tells. */
export interface LoanPaymentVoucherState {
  /** The loan's name. */
  product: string;
  amountDebt: string;
  email: string;
  date: string;
  transactionId: string;
  /** "CM" or absent for an instalment, "PA" for a part that was paid ahead of time. */
  productType?: ProductDebtFlow | 'CM' | 'PA';
  /** "3 Cuotas", paid ahead. */
  feePaid?: string;
}
