import type { Product } from './catalogue';
import { type Checks, obstaclesOf } from './obstacles';

const errorMessages = { outOfStock: 'agotado', limitExceeded: 'límite' };
const gift = { category: 'cafes', stock: 3, points: 1500, errorMessages } as Product;
const miles = { ...gift, category: 'latam', stock: 0 };

it.each<[string, Product, Partial<Checks>, string[]]>([
  ['the exact points are enough', gift, {}, []],
  ['one point is missing', gift, { availablePoints: 1499 }, ['Te faltan 1 puntos. ¡Sigue acumulando!']],
  [
    'the limit hides what else is wrong',
    { ...gift, stock: 0 },
    { canRedeem: false, mustWait: true },
    ['límite'],
  ],
  ['nothing is left', { ...gift, stock: 0 }, { availablePoints: 0 }, ['agotado']],
  [
    'another redemption is too recent',
    gift,
    { mustWait: true, availablePoints: 0 },
    ['Debes esperar para realizar tu siguiente canje.'],
  ],
  ['miles need no stock', miles, {}, []],
  ['miles wait like others', miles, { mustWait: true }, ['Debes esperar para realizar tu siguiente canje.']],
  ['miles once a day', miles, { isRestricted: true }, ['Ha superado el límite diario de canje.']],
])('%s', (_, product, checks, obstacles) => {
  const fine = { canRedeem: true, mustWait: false, isRestricted: false, availablePoints: 1500 };
  expect(obstaclesOf(product, { ...fine, ...checks })).toEqual(obstacles);
});
