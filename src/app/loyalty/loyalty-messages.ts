import { bankHost, callCentreAddress, callCentreNumber } from '@app/shared/modal/messages/bank-contacts';
import type { ModalOptions } from '@app/shared/modal/modal-options';

export const POINTS_UNAVAILABLE_MODAL = {
  title: 'Atención',
  message: `Aún no se obtienen tus puntos disponibles, para mayor información, por favor contáctate al número ${callCentreNumber} o acércate a cualquier agencia de Riraz Zelmar a nivel nacional.`,
  primaryButtonText: 'Volver',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const OUT_OF_STOCK_MODAL = {
  title: 'Lo sentimos',
  message: 'Producto no cuenta con stock disponible.',
  primaryButtonText: 'Aceptar',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const MARK_AS_USED_MODAL = {
  message:
    '<b>¿Utilizaste este código?</b><br>Al marcar como utilizado el código pasara automáticamente a la sección de canjes no disponibles.',
  primaryButtonText: 'Confirmar',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const NO_CATEGORY_PRODUCTS_MODAL = {
  title: 'No hay productos',
  message: 'Aún no se encuentran productos disponibles para esta categoría, favor intenta con otra categoría',
  primaryButtonText: 'Volver',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

/** For customers about to redeem. Enrollment has a message of its own under this title. */
export const NOT_YOUR_NUMBER_MODAL = {
  title: '¿No es tu número?',
  message: '¡No te preocupes! Actualiza tu celular en las Agencias de Riraz Zelmar a nivel nacional.',
  primaryButtonText: 'Llamar ahora',
  primaryButtonLink: callCentreAddress,
  secondaryButtonText: 'Cerrar',
  icon: '',
} as const satisfies ModalOptions;

export const CODE_NOT_RECEIVED_MODAL = {
  title: '¿No llega tu código?',
  message: `¡No te preocupes! Puedes realizar tu canje llamando al ViduveZiri ${callCentreNumber.replace(') ', ')')} opción 6, o acércate a un de nuestras agencias Riraz Zelmar a nivel nacional.`,
  primaryButtonText: 'Llamar ahora',
  primaryButtonLink: callCentreAddress,
  secondaryButtonText: 'Cerrar',
  icon: '',
} as const satisfies ModalOptions;

export const NOT_DIGITAL_USER_MODAL = {
  title: '¡Ups! No estás registrado a los canales digitales',
  message: 'Regístrate y sé parte de la transformación digital de Riraz Zelmar.',
  primaryButtonText: 'Regístrate',
  secondaryButtonText: `Ir a ${bankHost}`,
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const PASSWORD_CHANGED_MODAL = {
  title: '¡Listo! Cambiaste tu contraseña de ingreso',
  message: 'Ahora podrás entrar con tu nueva contraseña.',
  primaryButtonText: 'Ingresar',
  secondaryButtonText: `Ir a ${bankHost}`,
  icon: 'i-confirm-purple',
} as const satisfies ModalOptions;

export const CATEGORY_POINTS_TOOLTIP_MODAL = {
  title: 'Oltrea Categoría',
  message:
    'Son los puntos acumulados entre el 01 de enero y el 31 de diciembre de cada año que te permiten acceder a las categorías Plus, Silver y Gold. No se consideran los puntos adquiridos por bonos y/o campañas promocionales.',
  primaryButtonText: 'Entendido',
  icon: '',
} as const satisfies ModalOptions;

export const AVAILABLE_POINTS_TOOLTIP_MODAL = {
  title: 'Oltrea',
  message:
    'Puntos disponibles: Puntos que puedes canjear por Gift Cards, Experiencias, Quendara y Millas. Los acumulas por tus compras en Tiendas Zelmar con Tarjeta Zelmar y/o cualquier medio de pago; al usar tu Tarjeta Zelmar en comercios asociados, desembolsar tus préstamos en Riraz Zelmar y/o al inscribirte en campañas promocionales. Tienen vigencia de 12 meses (excepto Categoría Gold con vigencia de 24 meses).',
  primaryButtonText: 'Entendido',
  icon: '',
} as const satisfies ModalOptions;

export const REDEMPTIONS_TOOLTIP_MODAL = {
  title: 'Canjes',
  message:
    'Ahora tus canjes se visualizan en dos secciones. <strong>Disponibles:</strong> Canjes por utilizar / <strong>No Disponibles:</strong> Canjes vencidos o marcados como utilizado.',
  primaryButtonText: 'Entendido',
  icon: '',
} as const satisfies ModalOptions;
