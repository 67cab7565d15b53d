import type { ModalOptions } from '../modal-options';

export const LEAVE_CREDIT_LINE_CONFIRM_MODAL = {
  title: '¿Estás seguro que deseas salir y no incrementar tu línea?',
  message: 'Perderás el progreso que llevas hasta ahora',
  primaryButtonText: 'Cancelar',
  secondaryButtonText: ' Sí, estoy seguro',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

/** Also shown on the page of the credit line increase. */
export const IncreaseLineFaq = [
  {
    label: '¿El incremento se realiza al instante?',
    value: 'Si, una vez aceptado el monto, el incremento se aplicará automaticamente a tu tarjeta',
  },
  {
    label: '¿Si incremento mi línea, cambia mi tarjeta de crédito?',
    value:
      'Las condiciones de tu tarjeta de crédito se mantienen, solo incrementas la línea para usarla en lo que desees.',
  },
] as const;

export const CREDIT_LINE_FAQ = { title: 'Preguntas frecuentes', information: IncreaseLineFaq } as const;

export const LEAVE_RESCHEDULING_CONFIRM_MODAL = {
  title: '¿Estás seguro que deseas salir del proceso de reprogramación de deuda?',
  primaryButtonText: 'Sí, salir',
  secondaryButtonText: 'Cancelar',
  icon: 'paddingOff',
} as const satisfies ModalOptions;

export const TOTAL_DEBT_NOTE = {
  title: '',
  message: 'Deuda total al día de hoy, no considera las operaciones pendientes de procesar.',
} as const satisfies ModalOptions;

export const TEM_TOOLTIP = { title: '', message: 'Tasa efectiva mensual.' } as const satisfies ModalOptions;

export const TEA_TOOLTIP = { title: '', message: 'Tasa efectiva anual.' } as const satisfies ModalOptions;

export const TCEA_TOOLTIP = {
  title: '',
  message: 'Tasa de costo efectivo anual.',
} as const satisfies ModalOptions;

export const CONSUMER_LOAN_DETAIL_MODAL = {
  title: 'Crédito de consumo',
  primaryButtonText: 'Pagar préstamo',
  secondaryButtonText: 'Volver',
  icon: '',
} as const satisfies ModalOptions;

export const LOAN_HELP_LEAD_BODY = {
  title: '¡Ups!, parece que algo salió mal',
  message:
    'No te preocupes. Solicita el apoyo de uno de <b>nuestros asesores especializados</b> para obtener tu préstamo.',
  primaryButtonText: 'Quiero que me llamen',
  secondaryButtonText: 'Cancelar',
  icon: '',
} as const satisfies ModalOptions;
