import type { LoanRecord } from '@app/core/data/loan-payment-service';
import { formatAmount } from '@app/shared/money/format-amount';
import type { PayableProduct } from '../payment-service';

/** A loan with the session in which the bank has listed it. */
export type PayableLoan = LoanRecord & { sessionId: string };

/** Something that the customer owes, and can pay here. */
export interface Debt {
  /** Of the card or the loan. */
  number: string;
  name: string;
  /** To be paid now. */
  amount: string;
  /** Of a card and of Tiramo: it is on a bill. */
  isBilled?: boolean;
  /** Of the other loans: how many instalments are paid. */
  dues?: string;
  /** What the next page gets to know. */
  source: PayableProduct | PayableLoan;
}

/** In the order of the list. */
const names = { TC: 'Tarjeta de crédito', TIRAMO: 'Tiramo' };

export function isLoan(source: Debt['source']): source is PayableLoan {
  return 'loansType' in source;
}

/** Cards come first. What is neither a card nor Tiramo has no page where it could be paid. */
export function toDebts(products: PayableProduct[]): Debt[] {
  return Object.entries(names).flatMap(([type, name]) =>
    products
      .filter(({ productType }) => productType === type)
      .map((source) => ({
        number: source.card,
        name,
        amount: formatAmount(source.totalMonthPayment, source.currencySymbol),
        isBilled: !!source.totalMonthPayment,
        source,
      })),
  );
}

export function toLoanDebt(source: PayableLoan): Debt {
  const { accountNumber, description, deferredDuesAmount, currencySymbol, numberPaidDues, paymentTime } =
    source;
  return {
    number: accountNumber,
    name: description,
    amount: formatAmount(deferredDuesAmount, currencySymbol),
    dues: `Cuota ${numberPaidDues} de ${paymentTime}`,
    source,
  };
}
