import type { Product } from '../catalogue';
import { mensaje_puntos } from './listed-product';

const product = { points: 3500, stock: 4, errorMessages: { outOfStock: 'Se agotó' } } as Product;
const free = { canRedeem: true, mustWait: false, availablePoints: 3500 };

it.each([
  ['can be redeemed', {}, {}, '3,500 Oltrea'],
  ['is beyond its limit and out of stock', { stock: 0 }, { canRedeem: false }, '*Límite anual alcanzado'],
  ['is out of stock, after a redemption', { stock: undefined }, { mustWait: true }, '*Se agotó'],
  ['costs too much, after a redemption', { points: 4000 }, { mustWait: true }, '*Debes esperar'],
  ['costs too much', {}, { availablePoints: 1000 }, '*Te faltan 2,500 Oltrea'],
  ['costs more than nobody knows', {}, { availablePoints: undefined }, '3,500 Oltrea'],
])('a product that %s', (_name, changes, eligibility, expected) => {
  const { title, disabled } = mensaje_puntos({ ...product, ...changes }, { ...free, ...eligibility });
  expect(`${disabled ? '*' : ''}${title}`).toContain(expected);
});
