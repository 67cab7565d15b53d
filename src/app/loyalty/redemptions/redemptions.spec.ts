import { isUsable, type ProductTransaction } from '../catalogue';
import { getExpirationDate } from './expiry';
import { pageEntries } from './page-entries';

describe('a code', () => {
  const now = Date.parse('2026-06-10T12:00-05:00');
  beforeEach(() => vi.useFakeTimers({ now, toFake: ['Date'] }));
  afterEach(() => vi.useRealTimers());

  const day = (days: number) => new Date(now + days * 86_400_000);
  it.each([
    ['for another 45 days', { expirationDate: day(45) }, 'Vence en 1 mes', true],
    ['for another 70 days, by its number', { expirationDate: day(70).getTime() }, 'Vence en 2 meses', true],
    ['used before its time', { expirationDate: day(70), markAsUsed: true }, 'Utilizado', false],
    ['used, and since expired', { expirationDate: day(-1), markAsUsed: true }, 'Vencido', false],
    ['of eleven months ago, without a last day', { createdAt: day(-320) }, 'Vence en 1 mes', true],
    ['on its last day', { expirationDate: '10/06/2026' }, 'Vence en 0 meses', true],
    ['after its last day', { expirationDate: '2026-06-09' }, 'Vencido', false],
    ['until 5 December, as the bank writes it', { expirationDate: '05/12/2026' }, 'Vence en 5 meses', true],
    [
      'whose last day nobody can read',
      { createdAt: day(-320), expirationDate: 'fin de año' },
      'Vence en 1 mes',
      true,
    ],
    ['of last year, without a last day', { createdAt: day(-366) }, 'Vencido', false],
  ])('%s', (_name, redemption, text, usable) => {
    const transaction = redemption as ProductTransaction;
    expect(getExpirationDate(transaction)).toBe(text);
    expect(isUsable(transaction)).toBe(usable);
  });
});

it.each([
  [1, 2, '1 2'],
  [7, 7, '1 2 3 4 5 6 7'],
  [4, 8, '1 2 3 4 5 … 8'],
  [5, 9, '1 … 4 5 6 … 9'],
  [9, 9, '1 … 5 6 7 8 9'],
])('page %i of %i offers %s', (page, last, offered) => {
  expect(
    pageEntries(page, last)
      .map((entry) => entry || '…')
      .join(' '),
  ).toBe(offered);
});
