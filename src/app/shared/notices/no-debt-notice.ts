import { NO_DEBT_TEXTS } from '@app/shared/modal/messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';

/**
 * Tells that there is nothing to pay: ever, or only now. The bill of a credit card ("TC") comes again next month, and so
 * does the instalment of a loan of which something is still owed, or may be.
 */
export function noDebtNotice(debt: { productType?: string; totalDebt?: number }): ModalOptions {
  const { title, message, newTitle, newMessage } = NO_DEBT_TEXTS;
  const isOver = debt.productType !== 'TC' && (debt.totalDebt ?? Infinity) <= 0;
  return {
    ...(isOver ? { title, message } : { title: newTitle, message: newMessage }),
    icon: 'i-check-purple',
    primaryButtonText: 'Aceptar',
  };
}
