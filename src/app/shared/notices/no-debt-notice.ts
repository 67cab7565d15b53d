import { NO_DEBT_TEXTS } from '@app/shared/modal/messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';

/** Tells that there is nothing to pay. "TC" is the credit card, whose bill comes again next month. */
export function noDebtNotice(product?: string): ModalOptions {
  const { title, message, newTitle, newMessage } = NO_DEBT_TEXTS;
  return {
    ...(product === 'TC' ? { title: newTitle, message: newMessage } : { title, message }),
    icon: 'i-check-purple',
    primaryButtonText: 'Aceptar',
  };
}
