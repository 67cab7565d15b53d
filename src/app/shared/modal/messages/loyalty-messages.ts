import type { ModalOptions } from '../modal-options';

function note(text: string): string {
  return `<div class="message-tooltip-zelmar-points-dashboard">${text}</div>`;
}

export const CATEGORY_POINTS_TOOLTIP_MODAL = {
  title: 'Oltrea Categoría',
  message: note(
    'Son los puntos acumulados entre el 01 de enero y el 31 de diciembre de cada año que te permiten acceder a las categorías Plus, Silver y Gold. No se consideran los puntos adquiridos por bonos y/o campañas promocionales.',
  ),
  primaryButtonText: 'Entendido',
  icon: '',
  extraClass: 'tooltip-title-category',
} as const satisfies ModalOptions;

export const AVAILABLE_POINTS_TOOLTIP_MODAL = {
  title: 'Oltrea',
  message: note(
    'Puntos disponibles: Puntos que puedes canjear por Gift Cards, Experiencias, Quendara y Millas. Los acumulas por tus compras en Tiendas Zelmar con Tarjeta Zelmar y/o cualquier medio de pago; al usar tu Tarjeta Zelmar en comercios asociados, desembolsar tus préstamos en Riraz Zelmar y/o al inscribirte en campañas promocionales. Tienen vigencia de 12 meses (excepto Categoría Gold con vigencia de 24 meses).',
  ),
  primaryButtonText: 'Entendido',
  icon: '',
  extraClass: 'tooltip-title-redemption',
} as const satisfies ModalOptions;

export const REDEMPTIONS_TOOLTIP_MODAL = {
  title: 'Canjes',
  message: note(
    'Ahora tus canjes se visualizan en dos secciones. <strong>Disponibles:</strong> Canjes por utilizar / <strong>No Disponibles:</strong> Canjes vencidos o marcados como utilizado.',
  ),
  primaryButtonText: 'Entendido',
  icon: '',
  extraClass: 'tooltip-title-redemption',
} as const satisfies ModalOptions;
