import { callCentreNumber } from '@app/shared/modal/messages/bank-contacts';
import { RECAPTCHA_ERROR_MODAL } from '@app/shared/modal/messages/product-messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ReschedulingCodes } from './rescheduling-codes';

/** What the rescheduling of a card's debt says when the bank refuses a step. */
const RESCHEDULING_SESSION_NOT_FOUND_MODAL = refusal('No existe la sesión consultada.');
const RESCHEDULING_SURVEY_ERROR_MODAL = refusal('Error al registrar resultados de la encuesta.');
const RESCHEDULING_QUESTION_IDS_MODAL = refusal('No se encontró los id de las preguntas y/o respuestas.');
const RESCHEDULING_QUOTA_ID_MODAL = refusal('No existe el id de la cuota');
const RESCHEDULING_NO_CARDS_MODAL = refusal(
  'No se encontraron registros de tarjetas de crédito asociadas a cuentas del cliente.',
);
const RESCHEDULING_NO_TITULAR_CARD_MODAL = refusal(
  'No se encontraron tarjetas de crédito registradas como titular.',
);

const RESCHEDULING_RECENT_PAYMENT_MODAL = apology(
  'Por el momento no es posible realizar una reprogramación debido a que estamos procesando un abono realizado recientemente a tu tarjeta.',
);
const RESCHEDULING_MINIMUM_DEBT_MODAL = apology(
  'No es posible realizar una reprogramación debido a que tu deuda es menor al monto mínimo (S/ 500).',
);
const RESCHEDULING_OUT_OF_HOURS_MODAL = apology(
  'En estos momentos no es posible reprogramar tu deuda, vuelve a intentarlo entre las 8:00 y las 23:30 hrs por este canal.',
);
export const RESCHEDULING_DEFAULT_ERROR_MODAL = apology(
  `Lo sentimos, en este momento no podemos realizar la operación. Contáctanos al <b>${callCentreNumber}</b>, un asesor te ayudará a finalizar el proceso de reprogramación.`,
  'Cerrar',
);
const RESCHEDULING_NO_FACILITY_MODAL: Readonly<ModalOptions> = {
  title: '',
  message: 'Lo sentimos, por el momento no tenemos una facilidad de pago para ti.',
  primaryButtonText: 'Salir',
  icon: '',
};

/** Shown under the field of the SMS code. */
const RESCHEDULING_PROCESS_ERROR_TEXT = 'Error al procesar la reprogramación.';

export type ReschedulingStep = 'questions' | 'consult' | 'simulation' | 'code';

const everywhere = {
  [ReschedulingCodes.RECAPTCHA]: RECAPTCHA_ERROR_MODAL,
  [ReschedulingCodes.OUT_OF_HOURS]: RESCHEDULING_OUT_OF_HOURS_MODAL,
};
/** Why the bank does not go on, by its code. */
export const reschedulingRefusals: Record<ReschedulingStep, Partial<Record<number, ModalOptions>>> = {
  questions: everywhere,
  consult: {
    ...everywhere,
    [ReschedulingCodes.NO_FACILITY]: RESCHEDULING_NO_FACILITY_MODAL,
    [ReschedulingCodes.SURVEY_ERROR]: RESCHEDULING_SURVEY_ERROR_MODAL,
    [ReschedulingCodes.QUESTION_IDS]: RESCHEDULING_QUESTION_IDS_MODAL,
    [ReschedulingCodes.RECENT_PAYMENT]: RESCHEDULING_RECENT_PAYMENT_MODAL,
    [ReschedulingCodes.MINIMUM_DEBT]: RESCHEDULING_MINIMUM_DEBT_MODAL,
    [ReschedulingCodes.NO_CARDS]: RESCHEDULING_NO_CARDS_MODAL,
    [ReschedulingCodes.NO_TITULAR_CARD]: RESCHEDULING_NO_TITULAR_CARD_MODAL,
  },
  simulation: {
    ...everywhere,
    [ReschedulingCodes.SESSION_NOT_FOUND]: RESCHEDULING_SESSION_NOT_FOUND_MODAL,
    [ReschedulingCodes.QUOTA_ID]: RESCHEDULING_QUOTA_ID_MODAL,
  },
  code: everywhere,
};
/** What is wrong with a code, by the bank's answer. */
export const reschedulingCodeRefusals: Partial<Record<number, string>> = {
  [ReschedulingCodes.RECAPTCHA]: RECAPTCHA_ERROR_MODAL.message,
  [ReschedulingCodes.SESSION_NOT_FOUND]: RESCHEDULING_SESSION_NOT_FOUND_MODAL.message,
  [ReschedulingCodes.PROCESS_ERROR]: RESCHEDULING_PROCESS_ERROR_TEXT,
};

function refusal(message: string): Readonly<ModalOptions> {
  return { title: '¡Ups!', message, primaryButtonText: 'Aceptar', icon: 'i-alert-purple' };
}

function apology(message: string, primaryButtonText = 'Salir'): Readonly<ModalOptions> {
  return {
    title: '¡Lo sentimos!',
    message,
    primaryButtonText,
    icon: 'paddingOff',
    extraClass: 'title-purple',
  };
}
