import type { PromotionDetails } from '../promotion';
import type { HeldProducts } from './held-products-service';

export const PRODUCTS_UNKNOWN = 'No pudimos comprobar si tienes los productos que pide esta promoción.';

const requirements = [
  ['isZelmarMastercardRequiredForCode', 'hasZelmarMastercard', 'Tarjeta Zelmar Mastercard'],
  ['isZelmarCardRequiredForCode', 'hasZelmarCard', 'Tarjeta Zelmar'],
  ['isCtsAccountRequiredForCode', 'hasCtsAccount', 'Ahorro CTS'],
  ['isPlusAccountRequiredForCode', 'hasPlusAccount', 'Cuenta Dalvero'],
  ['isSimpleAccountRequiredForCode', 'hasSimpleAccount', 'Cuenta Ahorro Simple'],
] as const satisfies [keyof PromotionDetails, keyof HeldProducts, string][];

/** Why the customer may not use the code, if so. Any one of the products that the promotion names is enough. */
export function findObstacle(details: PromotionDetails, held: HeldProducts): string | undefined {
  const required = requirements.filter(([flag]) => details[flag]);
  if (!required.length || required.some(([, product]) => held[product])) return undefined;
  if (required.some(([, product]) => held[product] === undefined)) return PRODUCTS_UNKNOWN;
  const names = new Intl.ListFormat('es', { type: 'disjunction' }).format(required.map(([, , name]) => name));
  return `Para hacer uso de esta promoción necesitas tener una ${names}`;
}
