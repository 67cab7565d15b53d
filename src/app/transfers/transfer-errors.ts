import * as ModalMessages from '@app/shared/modal/messages/transfer-messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';

/** What to say of a transfer that the bank refuses before the customer approves it, by the bank's code. */
export const TRANSFER_ERROR_CODE_MODALS: Readonly<Partial<Record<string, ModalOptions>>> = {
  736: ModalMessages.INSUFFICIENT_BALANCE_MODAL,
  737: ModalMessages.INSUFFICIENT_BALANCE_ITF_MODAL,
  716: ModalMessages.INACTIVE_DESTINATION_MODAL,
  706: ModalMessages.INVALID_DESTINATION_MODAL,
  712: ModalMessages.INVALID_DESTINATION_MODAL,
  718: ModalMessages.CURRENCY_MISMATCH_MODAL,
  740: ModalMessages.ORIGIN_ACCOUNT_BLOCKED_MODAL,
};

/** Met only by transfers within the bank. */
export const withinBankRefusals: Readonly<Partial<Record<string, ModalOptions>>> = {
  728: ModalMessages.DESTINATION_NOT_ALLOWED_MODAL,
};

/** What stands under an amount that the bank refuses. */
export const refusedAmounts: Partial<Record<number, string>> = {
  736: 'Saldo insuficiente',
  737: 'Saldo insuficiente. Aplica el ITF del 0.005%.',
};
