import type { ModalOptions } from '../modal-options';
import { callCentreNumber } from './bank-contacts';

export const TRANSFER_CHECK_BALANCE_ERROR_MODAL = {
  title: 'Ocurrió un error',
  message:
    'Antes de realizar otra transferencia, revisa si el monto a traspasar ya fue descontado de tu cuenta.',
  primaryButtonText: 'Cerrar',
  icon: 'i-alert-purple',
  showCloseButton: false,
} as const satisfies ModalOptions;

export const IMMEDIATE_TRANSFER_UNAVAILABLE_MODAL = {
  title: 'Transferencia inmediata no disponible',
  message: 'Puedes hacer una transferencia diferida, que se procesará en un máximo de 2 días hábiles.',
  primaryButtonText: 'Continuar',
  secondaryButtonText: 'Consultar horarios',
  icon: 'i-alert-purple',
  showCloseButton: false,
  isdataLoaded: true,
} as const;

export const ORIGIN_ACCOUNT_BLOCKED_MODAL = {
  title: 'Lo sentimos',
  message: `No es posible realizar la transferencia, tu cuenta se encuentra bloqueada. Te invitamos llamar a ViduveZiri ${callCentreNumber} para desbloquearla.`,
  primaryButtonText: 'Entendido',
  icon: 'i-alert-purple',
  showCloseButton: false,
} as const satisfies ModalOptions;

export const INSUFFICIENT_BALANCE_MODAL = {
  title: 'Saldo insuficiente',
  message: 'El monto excede tu saldo disponible',
  primaryButtonText: 'Entendido',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const INSUFFICIENT_BALANCE_ITF_MODAL = {
  title: 'Saldo insuficiente',
  message: 'El monto final excede tu saldo ya que se aplica el ITF del 0.005%',
  primaryButtonText: 'Entendido',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const INACTIVE_DESTINATION_MODAL = {
  title: 'Lo sentimos',
  message: 'La cuenta de destino está Inactiva y no es posible realizar una transferencia.',
  primaryButtonText: 'Entendido',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const INVALID_DESTINATION_MODAL = {
  title: 'Lo sentimos',
  message: 'La cuenta de destino es inválida y no es posible realizar una transferencia.',
  primaryButtonText: 'Entendido',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const CURRENCY_MISMATCH_MODAL = {
  title: 'Lo sentimos',
  message: 'Operación inválida. El tipo de moneda entre las cuentas de origen y destino deben ser iguales.',
  primaryButtonText: 'Entendido',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const DESTINATION_NOT_ALLOWED_MODAL = {
  title: 'Lo sentimos',
  message: 'No es posible transferir a la cuenta de destino. Intenta transferir a otra cuenta.',
  primaryButtonText: 'Entendido',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const TRANSFER_CONFIRM_MODAL = {
  title: 'Confirma tu transferencia',
  primaryButtonText: 'Transferir',
  icon: 'i-confirm-modal',
} as const;

export const TRANSFER_SCHEDULE_MODAL = {
  title: 'Horarios de transferencia',
  primaryButtonText: 'Volver',
  icon: 'i-question',
  nonWorkingDayMessage:
    'Las transferencias realizadas los días sábados, domingos y/o feriados se procesarán al siguiente día útil.',
} as const;

export const TRANSFER_SCHEDULE_ACCEPT_MODAL = {
  ...TRANSFER_SCHEDULE_MODAL,
  title: 'Horarios de transferencias',
  primaryButtonText: 'Aceptar',
} as const;

export const CTS_DESTINATION_MODAL = {
  title: 'No es posible realizar la transferencia a esta cuenta',
  message:
    'Una cuenta CTS no es válida como cuenta destino. Por favor, ingresa otra cuenta de tu preferencia para continuar la operación.',
  primaryButtonText: 'Cerrar',
  icon: 'i-alert-purple',
  configuredAs: 'TRANFER_CTS_FAILED_MODAL_PROPS',
  saysWhy: true,
} as const satisfies ModalOptions;

export const OPERATION_NOT_COMPLETED_MODAL = {
  title: '¡Lo sentimos!',
  message: 'Tu operación no pudo ser completada en este momento. Intenta nuevamente más tarde.',
  primaryButtonText: 'Aceptar',
  secondaryButtonText: 'Ir al inicio',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const CONTACT_TRANSFER_NOT_ENABLED_MODAL = {
  title: '',
  message: 'Los productos de tu cuenta no están habilitados para realizar transferencias a un contacto.',
  primaryButtonText: 'Entendido',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const NUMBER_NOT_AFFILIATED_MODAL = {
  title: 'Número sin afiliación',
  message:
    'El teléfono ingresado no puede recibir transferencias. Revisa si está correcto o intenta realizar otro tipo de transferencia.',
  primaryButtonText: 'Entendido',
  thirdButtonText: 'Ir a transferencias',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const TRANSFER_REQUEST_FAILED_MODAL = {
  title: 'Lo sentimos',
  message: 'No fue posible procesar tu solicitud. Por favor, vuelve a intentarlo mas tarde',
  primaryButtonText: 'Entendido',
  icon: 'i-alert-purple',
  showCloseButton: false,
} as const satisfies ModalOptions;

export const EMPTY_MODAL = { title: '', message: '' } as const satisfies ModalOptions;

export const SLOW_PROCESS_TEXTS = {
  title: 'Estamos tardando mas de lo habitual',
  message: 'Seguimos trabajando en procesar tu solicitud. Por favor espera...',
} as const satisfies ModalOptions;
