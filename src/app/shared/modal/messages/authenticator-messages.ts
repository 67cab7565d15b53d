import { AppConstants } from '@app/core/constants/app-constants';
import type { ModalOptions } from '../modal-options';

export const REJECT_TRANSACTION_CONFIRM = {
  title: '¿Quieres rechazar esta transacción?',
  message: 'Al hacerlo perderás los datos de la operación en curso',
} as const satisfies ModalOptions;

function rejection<Text extends string>(message: Text) {
  return {
    title: 'Transacción rechazada',
    message,
    primaryButtonText: 'Volver al inicio',
    icon: 'i-alert-purple',
  } as const satisfies ModalOptions;
}

export const WRONG_PIN_REJECTION_MODAL = rejection('El Kelvo ingresado es incorrecto.');
export const PIN_VALIDATION_ERROR_MODAL = rejection('Ha ocurrido un error al validar el Kelvo.');
/** For a PIN that could not be checked, while the transaction still waits. */
export const PIN_NOT_VALIDATED_MODAL = {
  ...PIN_VALIDATION_ERROR_MODAL,
  title: 'Inténtalo otra vez',
  primaryButtonText: 'Entendido',
} as const satisfies ModalOptions;

/** The sensor is busy, or the app may not use it. */
export const BIOMETRICS_NOT_READ_MODAL = {
  ...PIN_NOT_VALIDATED_MODAL,
  message:
    'Tu celular no pudo leer tu huella o tu rostro. Si vuelve a pasar, revisa en sus ajustes si la app tiene permiso para usarlos.',
} as const satisfies ModalOptions;

/** The phone has lost the finger or the face that the customer approves with. Once it is set up again, it will do. */
export const BIOMETRICS_GONE_REJECTION_MODAL = {
  ...rejection(
    'Tu celular no tiene una huella o un rostro que sirva para autorizar. Configúralo en los ajustes del celular, o activa tu Kelvo nuevamente con otro método.',
  ),
  primaryButtonText: 'Activar nuevamente',
  secondaryButtonText: 'Volver al inicio',
} as const satisfies ModalOptions;

/** By the factor in use, then by the phone's result code, which means different things for different factors. */
export const BIOMETRIC_REJECTION_MODALS: Readonly<Record<string, Readonly<Record<string, ModalOptions>>>> = {
  valorBIOMETRIC: {
    '-111': rejection('La huella ingresada es incorrecta.'),
    '-112': rejection('La huella esta deshabilitada'),
  },
  valorFINGER: {
    '-102': rejection('La huella ingresada es incorrecta.'),
    '-111': rejection('La huella esta deshabilitada'),
  },
  valorFACE: { '-111': rejection('El FaceID esta deshabilitado') },
};

export const FORGOTTEN_KELVO_MODAL = {
  title: '¿Olvidaste tu Kelvo?',
  message: 'No te preocupes, podrás volver a activarlo validando tu identidad.',
  messageSecondary: 'Daremos de baja el anterior ya que solo puedes tener un Kelvo activo.',
  iconmessageSecondary: 'i-info-purple',
  primaryButtonText: 'Volver a activar',
  secondaryButtonText: 'Cancelar',
  icon: 'i-pin-card-kelvo',
} as const satisfies ModalOptions;

export const APPROVAL_RESULT_TEXTS = {
  authorized: {
    icon: 'i-check-purple',
    title: '¡Listo! Transacción autorizada',
    message: 'Regresa a la página donde iniciaste el proceso',
    primaryButton: 'Cerrar',
    secondaryButton: '',
  },
  rejected: {
    icon: 'i-check-purple',
    title: '¡Listo! Transacción rechazada',
    message: 'Podrás visualizarla en el historial de transacciones',
    primaryButton: 'Volver al inicio',
    secondaryButton: 'Ver historial',
  },
  unknown: {
    icon: 'i-alert-purple',
    title: 'Ocurrió un error',
    message:
      'No sabemos si tu autorización llegó. Antes de iniciar otra vez la operación, revisa si ya se completó en la página donde la iniciaste.',
    primaryButton: 'Cerrar',
  },
  abandoned: {
    icon: 'i-alert-purple',
    title: 'La operación no se realizó',
    message: 'Ya no está esperando tu autorización. Si aún quieres hacerla, iníciala otra vez.',
    primaryButton: 'Cerrar',
  },
} as const;

export const TRANSACTION_DETAILS_ERROR_MODAL = {
  title: '',
  message: 'Ha ocurrido un error al cargar los detalles de la transacción.',
  icon: 'i-alert',
} as const satisfies ModalOptions;

export const AUTHORIZATION_FAILED_MODAL = {
  title: '',
  message: 'No se ha podido completar la autorización.',
  icon: 'i-alert',
} as const satisfies ModalOptions;

export const REJECTION_FAILED_MODAL = {
  title: '',
  message: 'Ha ocurrido un error al rechazar la transacción.',
  icon: 'i-alert',
} as const satisfies ModalOptions;

export const KELVO_DEREGISTERED_MODAL = {
  message: 'Has superado el límite de intentos. Por tu seguridad hemos dado de baja tu Kelvo.',
  primaryButtonText: 'Activar nuevamente',
  secondaryButtonText: 'Volver al inicio',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const KELVO_ACTIVATION_BLOCKED_MODAL = {
  title: 'Acceso temporalmente bloqueado!',
  message: 'Para activar tu Kelvo debes tener tu cuenta al día.',
  primaryButtonText: 'Pagar deuda',
  primaryButtonLink: AppConstants.PAYMENTS_URL,
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const PASSWORD_BLOCKED_MODAL = {
  title: '¡Lo sentimos!',
  message: 'Tu clave está bloqueada, para obtener tu clave haz click en Recuperar clave.',
  primaryButtonText: 'Recuperar clave',
  secondaryButtonText: 'Salir',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const KELVO_REQUEST_ERROR_MODAL = {
  title: '¡Lo sentimos!',
  message: 'En estos momentos no podemos atender tu solicitud',
  primaryButtonText: 'Volver al inicio',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const PROCESS_ERROR_MODAL = {
  title: '¡Lo sentimos!',
  message: 'No fue posible procesar tu solicitud. Por favor, vuelve a intentarlo más tarde.',
  primaryButtonText: 'Entendido',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const TERMS_MODAL = {
  title: '<strong>Términos y Condiciones</strong>',
  message: (terms: string) => `<div class="data-politic"> ${terms} <div class="message-bottom"></div></div>`,
  primaryButtonText: 'Aceptar',
  showFooterBanner: true,
} as const;
