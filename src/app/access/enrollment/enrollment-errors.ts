import type { PasswordEvents } from '@app/core/analytics/events/password-events';
import { AppConstants } from '@app/core/constants/app-constants';
import {
  ACCESS_BLOCKED_MODAL,
  AUTH_TIMEOUT_MODAL,
  INVALID_DATA_MODAL,
  NO_ACTIVE_CARD_MODAL,
} from '@app/shared/modal/messages/enrollment-messages';
import type { ModalOptions, ModalResultRole } from '@app/shared/modal/modal-options';

interface CardRefusal {
  message: ModalOptions;
  /** The button that leads to the login page. */
  exit?: ModalResultRole;
  event?: keyof typeof PasswordEvents;
}

const wrongData: CardRefusal = { message: INVALID_DATA_MODAL, event: 'CREATE_POP_PIN_INCORRECT' };

/** Why the bank does not take a card and its PIN, by its code. */
export const cardRefusals: Partial<Record<number, CardRefusal>> = {
  703: wrongData,
  705: wrongData,
  706: {
    message: AUTH_TIMEOUT_MODAL,
    exit: AppConstants.MODAL_SECONDARY_PRESSED,
    event: 'CREATE_POP_PIN_TIME_HERE',
  },
  709: { message: NO_ACTIVE_CARD_MODAL },
  713: {
    message: ACCESS_BLOCKED_MODAL,
    exit: AppConstants.MODAL_PRIMARY_PRESSED,
    event: 'CREATE_POP_PIN_BLOCK',
  },
};

/** Why the bank does not take a new password, by its code. */
export const passwordRefusals: Partial<Record<number, string>> = {
  650: 'Ha ocurrido un error interno',
  607: 'No se encontró el teclado generado',
  600: 'Las contraseñas ingresadas no son iguales',
  604: 'Su contraseña ingresada debe ser más segura',
  728: 'Cliente actualmente enrolado en la plataforma',
};

/** Refusals after which the password is certainly the old one. */
export const PASSWORD_UNTOUCHED = [600, 604, 607];
