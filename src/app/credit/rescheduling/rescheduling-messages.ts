import { callCentreNumber } from '@app/shared/modal/messages/bank-contacts';
import type { ModalOptions } from '@app/shared/modal/modal-options';

/** What the rescheduling of a card's debt says when the bank refuses a step. */
export const RESCHEDULING_SESSION_NOT_FOUND_MODAL = refusal('No existe la sesión consultada.');
export const RESCHEDULING_SURVEY_ERROR_MODAL = refusal('Error al registrar resultados de la encuesta.');
export const RESCHEDULING_QUESTION_IDS_MODAL = refusal(
  'No se encontró los id de las preguntas y/o respuestas.',
);
export const RESCHEDULING_QUOTA_ID_MODAL = refusal('No existe el id de la cuota');
export const RESCHEDULING_NO_CARDS_MODAL = refusal(
  'No se encontraron registros de tarjetas de crédito asociadas a cuentas del cliente.',
);
export const RESCHEDULING_NO_TITULAR_CARD_MODAL = refusal(
  'No se encontraron tarjetas de crédito registradas como titular.',
);

export const RESCHEDULING_RECENT_PAYMENT_MODAL = apology(
  'Por el momento no es posible realizar una reprogramación debido a que estamos procesando un abono realizado recientemente a tu tarjeta.',
);
export const RESCHEDULING_MINIMUM_DEBT_MODAL = apology(
  'No es posible realizar una reprogramación debido a que tu deuda es menor al monto mínimo (S/ 500).',
);
export const RESCHEDULING_OUT_OF_HOURS_MODAL = apology(
  'En estos momentos no es posible reprogramar tu deuda, vuelve a intentarlo entre las 8:00 y las 23:30 hrs por este canal.',
);
export const RESCHEDULING_DEFAULT_ERROR_MODAL = apology(
  `Lo sentimos, en este momento no podemos realizar la operación. Contáctanos al <b>${callCentreNumber}</b>, un asesor te ayudará a finalizar el proceso de reprogramación.`,
  'Cerrar',
);
export const RESCHEDULING_NO_FACILITY_MODAL: Readonly<ModalOptions> = {
  title: '',
  message: 'Lo sentimos, por el momento no tenemos una facilidad de pago para ti.',
  primaryButtonText: 'Salir',
  icon: '',
};

export const INSTALMENT_TOOLTIP: Readonly<ModalOptions> = {
  title: '',
  message: 'La cuota no incluye el seguro de desgravamen.',
};

/** Shown under the field of the SMS code. */
export const RESCHEDULING_PROCESS_ERROR_TEXT = 'Error al procesar la reprogramación.';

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
