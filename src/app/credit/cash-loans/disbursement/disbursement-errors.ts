import {
  TIRAMO_CHANNEL_REJECTION_MODAL,
  TIRAMO_REQUEST_REJECTED_MODAL,
} from '@app/shared/modal/messages/cash-loan-messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';

/** A loan that the bank's policies refuse, by its code. Kwanta knows none of them. */
export const policyRefusals: Partial<Record<number, ModalOptions>> = {
  600: TIRAMO_CHANNEL_REJECTION_MODAL,
  601: TIRAMO_REQUEST_REJECTED_MODAL,
};
