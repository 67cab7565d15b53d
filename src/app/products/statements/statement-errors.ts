import {
  CARD_NO_PAYMENTS_MODAL,
  CARD_NOT_USED_MODAL,
  STATEMENT_NOT_READY_MODAL,
} from '@app/shared/modal/messages/product-messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';

const NOT_USED = 'Este mes no tuviste consumos, por lo tanto no se generó un estado de cuenta.';

/** Why a month has no statement, by the bank's code: as a message, and in the statement's place. */
export const missingStatements: Partial<Record<number, { message: ModalOptions; text: string }>> = {
  423: { message: CARD_NO_PAYMENTS_MODAL, text: NOT_USED },
  425: { message: CARD_NOT_USED_MODAL, text: NOT_USED },
  426: { message: STATEMENT_NOT_READY_MODAL, text: STATEMENT_NOT_READY_MODAL.message },
};
