import type { PaymentExecutionResult, PaymentValidationResult } from '@app/core/data/payment-results';
import { formatAmount } from '@app/shared/money/format-amount';
import type { VoucherTemplate } from '@app/shared/receipt/voucher-template';
import { VoucherTemplates } from '@app/shared/receipt/voucher-templates';

/** What a debit card of any bank is to pay, in the session that the processor has opened for it. */
export interface CardPayment {
  session: PaymentValidationResult;
  amount: number;
  /** "TC", "TIRAMO", or the kind of a loan. */
  productType: string;
  productName: string;
  /** For analytics: a loan's name, or which amount was chosen. */
  type?: string;
  /** How many instalments of a loan are pending before this payment. */
  dues?: number;
  /** Has the bank charge the card for which the token stands. */
  execute(tokenId: string): Promise<PaymentExecutionResult>;
}

/** Whether the processor's form can open. What the bank refuses, or answers in another shape, opens none. */
export function isProcessorSession(answer: PaymentValidationResult | null): boolean {
  const { code, sessionKey, merchantId, operationNumber, identifierId, sessionId } = answer ?? {};
  return (
    String(code) === '0' &&
    [sessionKey, merchantId, operationNumber, identifierId ?? sessionId].every(Boolean)
  );
}

export function fillPaymentVoucher(payment: CardPayment, answer: PaymentExecutionResult): VoucherTemplate {
  const { session, amount, productType, productName, type, dues } = payment;
  const voucher = VoucherTemplates.PAYMENT_VOUCHER({
    Fecha: answer.transactionDate,
    'Nº Transacción': answer.transactionId,
  });
  const { card } = voucher;
  const isLoan = dues !== undefined;
  const done = isLoan ? 'Has realizado el pago de tu cuota mensual de tu' : 'Has realizado un pago a tu';
  card.header = { staticText: `${done} ${productName} por `, dynamicText: formatAmount(amount) };
  card.subHeader.dynamicText = session.email;
  return {
    ...voucher,
    productType,
    paymentType: type,
    card: { ...card, hidden: isLoan, dues: isLoan ? dues - 1 : undefined },
  };
}
