import type { ModalOptions } from '../modal-options';
import { bankHost, callCentreAddress, callCentreNumber } from './bank-contacts';

export const KWANTA_SMS_DISBURSEMENT_ERROR_MODAL = {
  title: 'Ocurrió algo inesperado',
  message: `Lo sentimos, en este momento no podemos realizar la operación. Contáctanos al ${callCentreNumber}, un asesor te ayudará a finalizar el desembolso de tu Kwanta.`,
  primaryButtonText: 'Cerrar',
  icon: 'i-alert-purple',
  flow: 'KWANTA_SMS',
} as const satisfies ModalOptions;

export const SERVICE_ERROR_MODAL = {
  title: 'Ocurrió un error',
  message: 'En estos momentos no podemos atender tu solicitud, inténtalo nuevamente más tarde.',
  primaryButtonText: 'Cerrar',
  icon: 'i-alert-purple',
  flow: 'KWANTA_FAILED',
  configuredAs: 'KWANTA_FAILED_MODAL_PROPS',
} as const satisfies ModalOptions;

export const LEAVE_PROCESS_CONFIRM_MODAL = {
  title: '¿Estás seguro que deseas salir sin terminar el proceso?',
  message: 'Perderás el progreso que llevas hasta ahora',
  primaryButtonText: 'Cancelar',
  secondaryButtonText: ' Sí, estoy seguro',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const TERMS_UNAVAILABLE_MODAL = {
  title: '',
  message: 'Los términos y condiciones no se encuentran disponibles, inténtalo nuevamente más tarde.',
  primaryButtonText: 'Cerrar',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const ACCOUNT_TERMS_UNAVAILABLE_MODAL = {
  title: '',
  message:
    'Los términos de autorización de cuenta no se encuentran disponibles, inténtalo nuevamente más tarde',
  primaryButtonText: 'Cerrar',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const PRIVACY_POLICY_UNAVAILABLE_MODAL = {
  title: '',
  message: 'Las políticas de privacidad no se encuentran disponibles, inténtalo nuevamente más tarde.',
  primaryButtonText: 'Cerrar',
  icon: 'i-alert-purple',
  flow: 'KWANTA_TIRAMO_FAILED',
} as const satisfies ModalOptions;

export const SIMPLE_ACCOUNT_OPENING_ERROR_MODAL = {
  title: 'Ocurrió un error',
  message: 'En estos momentos no podemos realizar la Apertura cuenta simple, intenta más tarde',
  primaryButtonText: 'Cerrar',
  icon: 'i-alert-purple',
  flow: 'OPEN_SIMPLE_ACCOUNT_FAILED',
} as const satisfies ModalOptions;

const tceaBasis = `el seguro de desgravamen porcentual sobre el saldo insoluto de la deuda según tarifario vigente. Tasas, Tarifas y Contratos en: ${bankHost}, sección: Tasas, Tarifas y Contratos, seleccionando el producto contratado.`;

export const TCEA_INFO_MODAL = {
  title: 'TCEA',
  message: `La TCEA es calculada considerando ${tceaBasis}`,
} as const satisfies ModalOptions;

export const TCEA_INFO = {
  title: 'Tasa de Costo Efectivo Anual',
  message: `La TCEA se calcula considerando ${tceaBasis}`,
  extraTitleClass: 'extraTitleClass',
} as const;

export const TCEA_INFO_ALT = {
  title: 'Tasa de Costo Efectivo Anual',
  message: TCEA_INFO_MODAL.message,
  extraTitleClass: 'extraTitleClass',
} as const;

export const TEA_INFO = {
  title: 'Tasa Efectiva Anual',
  message: '',
  extraTitleClass: 'extraTitleClass',
} as const;

export const GRACE_PERIOD_INFO = {
  title: 'Periodo de Gracia',
  message:
    'Al aceptar el periodo de gracia, está aceptando postergar su primera fecha de pago hasta en 2 meses, además se cobrarán los intereses desde la fecha de desembolso.',
  extraTitleClass: 'extraTitleClass',
} as const;

export const GRACE_PERIOD_TOOLTIP = {
  title: '',
  message: GRACE_PERIOD_INFO.message,
} as const satisfies ModalOptions;

export const CONTACT_PHONE_INFO = {
  title: 'Teléfono de contacto',
  message: `Este teléfono será usado para fines de esta oferta y se resguardará cumpliendo con nuestra Política de Privacidad disponible en: ${bankHost}`,
  extraTitleClass: 'extraTitleClass',
} as const;

export const CONTACT_PHONE_TOOLTIP = {
  title: '',
  message: CONTACT_PHONE_INFO.message,
} as const satisfies ModalOptions;

export const PEP_INFO = {
  title: 'PEP',
  message: 'Persona Expuesta Políticamente (Resolución SBS4349-2016).',
  extraTitleClass: 'extraTitleClass',
} as const;

export const PEP_TOOLTIP = {
  title: '',
  message: 'Persona Expuesta Políticamente (Resolución SBS4349-2016)',
} as const satisfies ModalOptions;

export const INSURANCE_INFO = {
  title: 'Seguros',
  message:
    'El seguro de desgravamen se aplica de manera mensual y porcentual sobre el saldo insoluto de la deuda. Desgravamen ',
  extraTitleClass: 'extraTitleClass',
  aditional: '% y Desgravamen con devolución ',
  aditional2: '%',
} as const;

export const INSURANCE_TOOLTIP = {
  title: '',
  message: INSURANCE_INFO.message,
  complemento1: '%\u3164\u3164\u3164\u3164\u3164 Desgravamen con devolución ',
  complemento2: '%',
} as const;

export const LIFE_INSURANCE_CONFIRM_MODAL = {
  title: '¿Confirmas que no deseas contratar el Seguro de Vida Halvent?',
  message: `<b>Sus principales coberturas son:</b>
    <ul><li>Muerte natural y accidental.</li><li>Renta estudiantil por desamparo súbito.</li><li>Enfermedades graves.</li></ul>`,
  primaryButtonText: 'Sí deseo el seguro ',
  secondaryButtonText: 'Continuar sin el seguro',
  icon: '',
  showCloseButton: false,
} as const satisfies ModalOptions;

export const TIRAMO_BENEFITS_MODAL = {
  title: 'Beneficios del Préstamo Tiramo',
  message: `<ul>
    <li><b>Préstamo independiente a la línea de crédito</b> de tu Tarjeta Zelmar.</li>
    <li>Las <b>cuotas son fijas</b> y mensuales.</li>
    <li>Adelanto o cancelación de deuda, <b>sin penalidades.</b></li>
    <li><b>Desembolso de tu préstamo, sin ir al banco,</b> en tu Cuenta de Ahorros Zelmar o de otro Riraz.</li>
    <li>Pago de las cuotas en nuestra App o Banca por Internet.</li>
    <li><b>Cobertura de seguro de desgravamen.</b></li>
  </ul>`,
  primaryButtonText: 'Regresar',
  icon: '',
} as const satisfies ModalOptions;

export const KWANTA_BENEFITS_MODAL = {
  title: 'Beneficios del Kwanta',
  message: `<ul>
    <li><b>Dinero en efectivo</b> de libre disponibilidad al instante solo con tu DNI y tu Tarjeta de Crédito Zelmar.</li>
    <li>Las <b>cuotas son fijas</b> y mensuales.</li>
    <li>Es una <b>disposición de efectivo</b> que utiliza la línea de tu Tarjeta de Crédito Zelmar.</li>
    <li>Permite <b>cancelaciones totales o anticipadas</b> sin penalidades.</li>
    <li><b>Cobertura de seguro de desgravamen.</b></li>
    <li>Canal libre de comisión.</li>
  </ul>`,
  primaryButtonText: 'Regresar',
  icon: '',
} as const satisfies ModalOptions;

export const KWANTA_OTHER_NUMBER_MODAL = {
  title: '¿No es tu número?',
  message: `No te preocupes, contáctanos al <b>${callCentreNumber}</b> para finalizar el desembolso de su Kwanta.`,
  primaryButtonText: 'De Acuerdo',
} as const satisfies ModalOptions;

export const LEAVE_DISBURSEMENT_CONFIRM_MODAL = {
  title: '',
  message: '¿Estás seguro que deseas salir del proceso de desembolso?',
  primaryButtonText: 'Sí, salir',
  secondaryButtonText: 'Cancelar',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const DISBURSEMENT_CLOSED_MODAL = {
  title: 'El desembolso no puede ser procesado',
  primaryButtonText: 'De acuerdo',
  icon: 'i-alert-purple',
  extraClass: 'title-purple',
} as const satisfies ModalOptions;

export const KWANTA_DISBURSEMENT_CLOSED_MODAL = {
  ...DISBURSEMENT_CLOSED_MODAL,
  message: comeBack('Kwanta', '12:00 a.m.'),
  flow: 'OFFER_KWANTA_INACTIVE',
} as const satisfies ModalOptions;

export const TIRAMO_DISBURSEMENT_CLOSED_MODAL = {
  ...DISBURSEMENT_CLOSED_MODAL,
  message: comeBack('Tiramo', '02:30 hrs.'),
  flow: 'OFFER_TIRAMO_INACTIVE',
} as const satisfies ModalOptions;

export const TIRAMO_RENEWAL_DISBURSEMENT_CLOSED_MODAL = {
  ...DISBURSEMENT_CLOSED_MODAL,
  message: comeBack('Renovación de Tiramo', '02:30 hrs.'),
  flow: 'OFFER_TIRAMO_INACTIVE',
} as const satisfies ModalOptions;

function comeBack(product: string, hour: string): string {
  return `Lo sentimos, en este momento no podemos realizar la operación. Te invitamos a realizar el desembolso de tu ${product} a partir de las ${hour}`;
}

/** Whoever opens it adds the loan's name and a full stop to the message. */
export const DISBURSEMENT_FAILED_WEB_MODAL = {
  title: 'Ocurrió algo inesperado',
  message: `Lo sentimos, en este momento no podemos realizar la operación. Contáctanos al <b>${callCentreNumber}</b>, un asesor te ayudará a finalizar el desembolso de tu `,
  primaryButtonText: 'Cerrar',
  icon: 'i-alert-purple',
  flow: 'DISBURSEMENT_FAILED_WEB',
} as const satisfies ModalOptions;

export const DISBURSEMENT_FAILED_MOBILE_MODAL = {
  ...DISBURSEMENT_FAILED_WEB_MODAL,
  primaryButtonText: 'Llamar ahora',
  primaryButtonLink: callCentreAddress,
  secondaryButtonText: 'Cerrar',
  flow: 'DISBURSEMENT_FAILED_MOBILE',
} as const satisfies ModalOptions;

export const TIRAMO_CHANNEL_REJECTION_MODAL = {
  title: 'Ocurrió algo inesperado',
  message:
    'Lo sentimos, hubo un inconveniente con tu solicitud de Tiramo en canal digital. Puedes acercarte a la agencia más cercana para consultar sobre tu oferta.',
  primaryButtonText: 'Cerrar',
  icon: 'i-alert-purple',
  flow: 'DISBURSEMENT_FAILED_POLICIES_RSAT',
} as const satisfies ModalOptions;

export const TIRAMO_REQUEST_REJECTED_MODAL = {
  title: 'Ocurrió algo inesperado',
  message: 'Lo sentimos, por el momento no podemos atender tu solicitud de Tiramo.',
  primaryButtonText: 'Cerrar',
  icon: 'i-alert-purple',
  flow: 'DISBURSEMENT_FAILED_POLICIES_T24',
} as const satisfies ModalOptions;

export const LEAD_NOT_REGISTERED_MODAL = {
  title: 'Ocurrió un error',
  message: 'En estos momentos no podemos registrar tu solicitud, intenta más tarde',
  primaryButtonText: 'Cerrar',
  icon: 'i-alert-purple',
  flow: 'LOAN_LEAD_FAILED',
} as const satisfies ModalOptions;

export const AMOUNT_LIMIT_LEAD_BODY = {
  title: 'El monto excede lo permitido',
  message:
    'No te preocupes. Solicita el apoyo de uno de <b>nuestros asesores especializados</b> para obtener tu préstamo.',
  primaryButtonText: 'Quiero que me llamen',
  secondaryButtonText: 'Cancelar',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;
