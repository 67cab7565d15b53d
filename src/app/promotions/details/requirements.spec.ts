import type { PromotionDetails } from '../promotion';
import type { HeldProducts } from './held-products-service';
import { findObstacle, PRODUCTS_UNKNOWN } from './requirements';

const none = {
  hasZelmarMastercard: false,
  hasZelmarCard: false,
  hasCtsAccount: false,
  hasPlusAccount: false,
  hasSimpleAccount: false,
};
const mastercardOrCts = { isZelmarMastercardRequiredForCode: true, isCtsAccountRequiredForCode: true };
const all = {
  ...mastercardOrCts,
  isZelmarCardRequiredForCode: true,
  isPlusAccountRequiredForCode: true,
  isSimpleAccountRequiredForCode: true,
};

it.each<[string, PromotionDetails, HeldProducts, string | undefined]>([
  ['nothing is asked for', {}, none, undefined],
  ['one of two is there', mastercardOrCts, { ...none, hasCtsAccount: true }, undefined],
  ['one is there, the other unknown', mastercardOrCts, { hasCtsAccount: true }, undefined],
  ['one is missing, the other unknown', mastercardOrCts, { hasCtsAccount: false }, PRODUCTS_UNKNOWN],
  ['both are missing', mastercardOrCts, none, 'una Tarjeta Zelmar Mastercard o Ahorro CTS'],
  [
    'all are missing',
    all,
    none,
    'una Tarjeta Zelmar Mastercard, Tarjeta Zelmar, Ahorro CTS, Cuenta Dalvero o Cuenta Ahorro Simple',
  ],
])('when %s', (_case, details, held, obstacle) => {
  expect(findObstacle(details, held)).toEqual(obstacle && expect.stringContaining(obstacle));
});
