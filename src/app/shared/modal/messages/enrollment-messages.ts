import { AppConstants } from '@app/core/constants/app-constants';
import type { ModalOptions } from '../modal-options';
import { bankDomain, callCentreLink, callCentreNumber } from './bank-contacts';

export const INVALID_ACCESS_MODAL = {
  title: 'Acceso Invalido',
  message: 'Lo sentimos, la operación no puedo ser realizada',
  primaryButtonText: 'aceptar',
  icon: 'i-lock-purple',
} as const satisfies ModalOptions;

export const ACCESS_BLOCKED_MODAL = {
  title: 'Acceso Bloqueado',
  message: `Se excedieron los intentos permitidos y por seguridad se ha bloqueado el acceso.Para desbloquear contáctanos al Viduveziri: ${callCentreNumber}`,
  primaryButtonText: 'Salir',
  icon: 'i-lock-purple',
} as const satisfies ModalOptions;

export const INVALID_DATA_MODAL = {
  message: 'Los datos ingresados no son válidos',
  primaryButtonText: 'Aceptar',
  icon: 'i-lock-purple',
} as const satisfies ModalOptions;

export const NO_ACTIVE_CARD_MODAL = {
  message: 'Documento de Identidad no registra Tarjeta Activa',
  primaryButtonText: 'Aceptar',
  icon: 'i-lock-purple',
} as const satisfies ModalOptions;

export const WRONG_CONTACT_DATA_MODAL = {
  title: '¿Tus datos no son correctos?',
  message:
    'Dirigete a la agencia mas cercana y actualiza tus datos. De lo contrario puedes continuar con otro método de autorización.',
  primaryButtonText: 'Intentar con otro método',
  icon: 'icon-data-error',
} as const satisfies ModalOptions;

export const SMS_ATTEMPTS_EXCEEDED_MODAL = {
  title: '¡Lo sentimos!',
  message: 'Has sobrepasado el límite de intentos.',
  primaryButtonText: 'volver al inicio',
  icon: 'icon-error-sms',
} as const satisfies ModalOptions;

export const PASSWORD_OTP_TIMEOUT_MODAL = {
  title: '¿Sigues ahí?',
  message:
    'Se agotó el tiempo de espera. Puedes continuar la creación de tu contraseña de ingreso o cambiar de método de autorización.',
  primaryButtonText: 'Continuar con OTP SMS',
  secondaryButtonText: 'Intentar con otro método ',
  icon: 'icon-time-invalid',
} as const satisfies ModalOptions;

export const AUTH_TIMEOUT_MODAL = {
  title: '¿Sigues ahí?',
  message:
    'Se agotó el tiempo de espera. Puedes continuar intentando nuevamente o cambiar de método de autenticación.',
  primaryButtonText: 'Reintentar',
  secondaryButtonText: 'Intentar con otro método ',
  icon: 'icon-time-invalid',
} as const satisfies ModalOptions;

export const REQUEST_REJECTED_CALL_MODAL = {
  title: '¡Lo sentimos!',
  message: 'No se puede realizar tu solicitud. Por favor llámanos al ViduveZiri para más información ',
  primaryButtonText: 'Reintentar',
  secondaryButtonText: 'Salir',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const ALREADY_ENROLLED_MODAL = {
  title: '¡Ya te encuentras registrado!',
  message: 'Te invitamos a iniciar sesión con tu número de documento y contraseña de ingreso',
  primaryButtonText: 'Ingresar',
  secondaryButtonText: 'Olvidé mi contraseña',
  icon: 'i-thumb-up',
} as const satisfies ModalOptions;

export const ACCOUNT_BLOCKED_MODAL = {
  title: '¡Tu Cuenta se encuentra bloqueada!',
  message: `Si necesitas ingresar con urgencia contáctate con nuestro ViduveZiri ${callCentreNumber}`,
  primaryButtonText: 'Ir a Login',
  icon: 'i-lock-purple',
} as const satisfies ModalOptions;

export const NOT_A_CUSTOMER_MODAL = {
  title: '¡Ups! Aún no eres parte de Riraz Zelmar',
  message: 'Entérate si tienes una tarjeta de crédito Zelmar preaprobada.',
  primaryButtonText: 'Ver si tengo una tarjeta',
  primaryButtonLink: AppConstants.CARD_REQUEST_URL,
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const WEAK_PASSWORD_MODAL = {
  message:
    'La clave ingresada debe ser mas segura. No usar contraseñas como 111111, 332211, 651234, 141414, etc.',
  primaryButtonText: 'Aceptar',
  icon: 'i-lock-purple',
} as const satisfies ModalOptions;

export const NOT_REGISTERED_MODAL = {
  title: 'Tus datos no se encuentran registrados.',
  message: 'Por favor regístrate a través de la App Riraz Zelmar Perú',
  primaryButtonText: 'Salir',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const LEAVE_ENROLLMENT_CONFIRM_MODAL = {
  title: '',
  message: 'Perderás el progreso que llevas hasta ahora.',
  primaryButtonText: 'Cancelar',
  secondaryButtonText: ' Sí, estoy seguro',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const ENROLLMENT_SUCCESS_MODAL = {
  title: '',
  message:
    '<b>¡Felicidades!</b><br>Ahora podrás realizar tus operaciones de manera más fácil y en cualquier lugar.',
  primaryButtonText: 'Ingresar',
  secondaryButtonText: `Ir a ${bankDomain}`,
  icon: 'i-happy-face',
} as const satisfies ModalOptions;

export const UPDATE_PHONE_CONTACT_MODAL = {
  message: `Contáctate con nuestro ViduveZiri ${callCentreLink} o visítanos en la agencia de Riraz Zelmar más cercana para actualizar tu número.`,
  primaryButtonText: `Ir a ${bankDomain}`,
  primaryButtonLink: AppConstants.BANK_SITE_URL,
} as const satisfies ModalOptions;

export const NOT_YOUR_NUMBER_MODAL = {
  ...UPDATE_PHONE_CONTACT_MODAL,
  title: '¿No es tu número?',
} as const satisfies ModalOptions;

export const NO_AUTH_METHOD_MODAL = {
  title: '¡Lo sentimos!',
  message: 'No se encuentra método de autenticación disponible',
  primaryButtonText: 'Reintentar',
  icon: 'i-triangle-error',
} as const satisfies ModalOptions;
