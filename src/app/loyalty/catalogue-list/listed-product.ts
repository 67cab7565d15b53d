import type { Product } from '../catalogue';

export interface Eligibility {
  /** This year's limit leaves room for another. */
  canRedeem: boolean;
  /** The last redemptions are too recent. */
  mustWait: boolean;
  /** Absent when nobody knows them. */
  availablePoints?: number;
}

/** What stands on the product's card: its price, or why it can't be redeemed now. */
export function mensaje_puntos(
  { points, stock, errorMessages }: Product,
  { canRedeem, mustWait, availablePoints = Infinity }: Eligibility,
): { title: string; disabled: boolean } {
  const obstacle = (title = '') => ({ title, disabled: true });
  if (!canRedeem) return obstacle('Límite anual alcanzado');
  if (!stock) return obstacle(errorMessages?.outOfStock);
  if (mustWait) return obstacle('Debes esperar para realizar tu siguiente canje');
  if (availablePoints < points) return obstacle(`Te faltan ${formatOltrea(points - availablePoints)}`);
  return { title: formatOltrea(points), disabled: false };
}

function formatOltrea(points: number): string {
  return `${points.toLocaleString('en-US')} Oltrea`;
}
