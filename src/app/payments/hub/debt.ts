import type { LoanRecord } from '@app/core/data/loan-payment-service';
import { callCentreLink } from '@app/shared/modal/messages/bank-contacts';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { formatAmount } from '@app/shared/money/format-amount';
import { noDebtNotice } from '@app/shared/notices/no-debt-notice';
import type { PayableProduct } from '../payment-service';

const GORVANEL = 'Gorvanel';

/** A loan with the session in which the bank has listed it. */
export type PayableLoan = LoanRecord & { sessionId: string };

/** Something that the customer owes, and can pay here. */
export interface Debt {
  /** The card's or the loan's. */
  number: string;
  name: string;
  /** To be paid now. */
  amount: string;
  /** How it stands with the amount to pay. */
  tag?: string;
  /** Instalments paid, such as "Cuota 3 de 12". */
  dues?: string;
  /** For a loan whose month is paid: when the next instalment is due. */
  nextPayment?: string;
  /** What the next page gets to know. */
  source: PayableProduct | PayableLoan;
}

const names = { TC: 'Tarjeta de crédito', TIRAMO: 'Tiramo', PRES: GORVANEL };

export function isLoan(source: Debt['source']): source is PayableLoan {
  return 'loansType' in source;
}

/** Cards come first. */
export function toDebts(products: PayableProduct[]): Debt[] {
  const rank = ({ productType }: PayableProduct) => (productType === 'TC' ? 0 : 1);
  return products
    .filter(({ productType }) => productType in names)
    .sort((one, other) => rank(one) - rank(other))
    .map((source) => ({
      number: source.card,
      name: names[source.productType],
      amount: formatAmount(source.totalMonthPayment, source.currencySymbol),
      tag: (source.totalMonthPayment ?? 0) > 0 ? 'Facturado' : undefined,
      source,
    }));
}

/** Such as "3 de 12", as far as the bank tells. */
export function countDues({ numberPaidDues, paymentTime }: LoanRecord): string {
  return numberPaidDues == null || paymentTime == null ? '' : `${numberPaidDues} de ${paymentTime}`;
}

export function toLoanDebt(source: PayableLoan): Debt {
  const { accountNumber, description, deferredDuesAmount, currencySymbol } = source;
  const isPaid = deferredDuesAmount === 0;
  return {
    number: accountNumber,
    name: description,
    amount: formatAmount(deferredDuesAmount, currencySymbol),
    tag: isPaid ? 'Pagado' : undefined,
    dues: `Cuota ${countDues(source)}`.trim(),
    nextPayment: isPaid && source.totalDebtAmount ? source.paymentDueDate : undefined,
    source,
  };
}

/** Why there is no instalment of the loan to pay now, if there is none. */
export function explainPaidLoan(loan: PayableLoan): ModalOptions | undefined {
  const { deferredDuesAmount, totalDebtAmount, paymentDueDate } = loan;
  const notice = noDebtNotice({ totalDebt: totalDebtAmount });
  if (totalDebtAmount === 0) return notice;
  if (deferredDuesAmount !== 0) return undefined;
  const message = paymentDueDate ? `Tu próxima fecha de pago es <b>${paymentDueDate}</b>.` : '';
  return { ...notice, message };
}

/** For a debt that has no page where it could be paid. */
export const NOT_PAYABLE_HERE: ModalOptions = {
  title: 'No puedes pagarlo en la app',
  message: `Para pagar tu ${GORVANEL}, llámanos al ${callCentreLink}.`,
  icon: 'i-alert-purple',
  primaryButtonText: 'Entendido',
};
