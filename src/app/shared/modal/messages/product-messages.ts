import type { ModalOptions } from '../modal-options';

export const TEMPORARY_BLOCK_FAILED_MODAL = {
  title: 'Bloqueo no realizado',
  message: 'El bloqueo temporal no fue realizado. Contáctanos para obtener mas información.',
  primaryButtonText: 'Contáctanos',
  icon: 'i-alert-purple',
  showCloseButton: false,
} as const satisfies ModalOptions;

export const PLEASE_WAIT_TEXTS = {
  title: 'Por favor, espera unos segundos',
  message: '',
} as const satisfies ModalOptions;

export const REQUEST_FAILED_RETRY_MODAL = {
  title: 'Lo sentimos',
  message: 'No fue posible procesar tu solicitud. Por favor, vuelve a intentarlo.',
  primaryButtonText: 'Reintentar',
  icon: 'i-alert-purple',
  showCloseButton: false,
} as const satisfies ModalOptions;

export const REQUEST_FAILED_MODAL = {
  title: 'Lo sentimos',
  message: 'No fue posible procesar tu solicitud. Por favor, vuelve a intentarlo mas tarde',
  primaryButtonText: 'Entendido',
  icon: 'i-alert-purple',
  showCloseButton: false,
} as const satisfies ModalOptions;

export const NO_CREDIT_CARD_MODAL = {
  title: '',
  message: 'Actualmente no cuentas con una Tarjeta de Crédito',
  primaryButtonText: 'Entendido',
  icon: 'i-alert-purple',
  showCloseButton: false,
} as const satisfies ModalOptions;

export const UNSAVED_CARD_CHANGES_MODAL = {
  title: '¿Quieres salir sin guardar cambios?',
  message: 'Los cambios que realizaste en tu tarjeta no han sido guardados. ¿Quieres guardarlos?',
  primaryButtonText: 'Guardar cambios',
  secondaryButtonText: 'Salir sin guardar',
  icon: 'i-alert-purple',
  showCloseButton: false,
} as const satisfies ModalOptions;

/** For whoever pays a card that has additional ones. */
export const ADITIONAL_TERMS_MODAL = {
  title: 'Importante',
  message: 'Recuerda que al realizar tu pago del mes, tambien estarás cubriendo la deuda de tus adicionales',
  primaryButtonText: 'Aceptar',
  icon: '',
} as const satisfies ModalOptions;

export const STATEMENT_LOAD_ERROR_MODAL = {
  title: '¡Lo sentimos!',
  message: 'No se ha podido cargar el estado de cuenta. Intentalo más tarde.',
  primaryButtonText: 'Aceptar',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const CARD_NO_PAYMENTS_MODAL = {
  title: 'Tu tarjeta no registra pagos',
  message: 'Si no la utilizas, no se genera Estado de cuenta.',
  primaryButtonText: 'Entendido',
  icon: 'i-info-purple-1',
} as const satisfies ModalOptions;

export const CARD_NOT_USED_MODAL = {
  title: 'En este período no utlizaste tu tarjeta',
  message: 'En el mes consultado no se realizaron pagos con tu tarjeta.',
  primaryButtonText: 'Entendido',
  icon: 'i-info-purple-1',
} as const satisfies ModalOptions;

export const STATEMENT_NOT_READY_MODAL = {
  title: 'Aun no se genera tu Estado de cuenta',
  message: 'Para revisar las operaciones realizadas en este período, verifica en tus movimientos.',
  primaryButtonText: 'Entendido',
  icon: 'i-info-purple-1',
} as const satisfies ModalOptions;

export const MOVEMENT_RECEIPT_MODAL = {
  title: 'Constancia de movimiento',
  primaryButtonText: 'Volver',
  icon: '',
} as const satisfies ModalOptions;

export const PRODUCTS_LOAD_ERROR_MODAL = {
  title: 'Ocurrió un error',
  message: 'En estos momentos no podemos cargar alguno de tus productos, intenta más tarde',
  primaryButtonText: 'Cerrar',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const SERVICE_ERROR_RETRY_MODAL = {
  title: 'Ocurrió un error',
  message: 'En estos momentos no podemos atender tu solicitud, inténtalo nuevamente más tarde.',
  primaryButtonText: 'Aceptar',
  secondaryButtonText: 'Reintentar',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const NO_DEBT_TEXTS = {
  title: 'No tienes deuda',
  message: '¡Felicitaciones por ser un cliente puntual!',
  newTitle: '¡Estás al día en tus pagos!',
  newMessage: 'Tu siguiente estado de cuenta estará disponible al finalizar tu ciclo de facturación',
} as const;

export const SOMETHING_WENT_WRONG_MODAL = {
  title: 'Lo sentimos',
  message: 'Algo ocurrió mal. Inténtalo nuevamente.',
  primaryButtonText: 'Reintentar',
  icon: 'i-sad',
} as const satisfies ModalOptions;

export const INCORRECT_DATA_MODAL = {
  title: '¡Ups!',
  message: 'Los datos son incorrectos.',
  primaryButtonText: 'Aceptar',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const UNEXPECTED_ERROR_MODAL = {
  title: '¡Ups!',
  message: 'Lo sentimos, ha ocurrido un error inesperado. Por favor inténtalo nuevamente más tarde',
  primaryButtonText: 'Salir',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const RECAPTCHA_ERROR_MODAL = {
  title: '¡Ups!',
  message: 'Error en el recaptcha, asegúrese de ser un humano.',
  primaryButtonText: 'Aceptar',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const ACCOUNT_OPENING_ERROR_MODAL = {
  title: 'Ocurrió un error',
  message: 'En estos momentos no podemos realizar la apertura de la cuenta, intenta más tarde.',
  primaryButtonText: 'Cerrar',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const KELVO_AUTH_CANCELLED_MODAL = {
  title: 'Autenticación cancelada',
  message: 'En estos momentos no se ha podido autenticar por KELVO, intentalo más tarde.',
  primaryButtonText: 'Cerrar',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const KELVO_AUTH_ERROR_MODAL = {
  title: 'Ocurrió un error',
  message: 'En estos momentos no se ha podido autenticar por KELVO, intentalo más tarde.',
  primaryButtonText: 'Cerrar',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;
