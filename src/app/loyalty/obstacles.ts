import { AppConstants } from '@app/core/constants/app-constants';
import type { Product } from './catalogue';

export interface Checks {
  /** This year's limit leaves room for another; of miles, that they can be redeemed at all. */
  canRedeem: boolean;
  /** The last redemptions are too recent. */
  mustWait: boolean;
  /** Miles are redeemed once a day. */
  isRestricted: boolean;
  availablePoints: number;
}

/** Why the customer can't redeem the product now. Missing points are told when nothing else stands in the way. */
export function obstaclesOf(
  { category, stock, points, errorMessages }: Product,
  { canRedeem, mustWait, isRestricted, availablePoints }: Checks,
): string[] {
  const needsStock = category !== AppConstants.GiftCardType.LATAM;
  const obstacles: string[] = [];
  if (!canRedeem) {
    obstacles.push(errorMessages?.limitExceeded || 'Límite anual alcanzado');
  } else if (needsStock && !stock) {
    obstacles.push(errorMessages?.outOfStock || 'Producto no cuenta con stock disponible.');
  } else if (mustWait) {
    obstacles.push('Debes esperar para realizar tu siguiente canje.');
  }
  if (isRestricted) obstacles.push('Ha superado el límite diario de canje.');
  if (!obstacles.length && availablePoints < points) {
    const missing = (points - availablePoints).toLocaleString('en-US');
    obstacles.push(`Te faltan ${missing} puntos. ¡Sigue acumulando!`);
  }
  return obstacles;
}
