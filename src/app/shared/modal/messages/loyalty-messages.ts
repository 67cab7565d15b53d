import type { ModalOptions } from '../modal-options';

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
