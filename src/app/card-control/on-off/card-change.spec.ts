import { CardChange } from './card-change';
import { CARD_STATUS_ITEM, type CardState, switchItem } from './card-restriction';

const ON: CardState = {
  ESTADO_TARJETA: true,
  LINEA_ACTIVA: false,
  COMPRAS_EXTRANJERO_ACTIVO: true,
  COMPRAS_INTERNET_ACTIVO: true,
};
const OFF = switchItem(ON, CARD_STATUS_ITEM, false);
const NO_INTERNET = { ...ON, COMPRAS_INTERNET_ACTIVO: false };
const NO_ABROAD = { ...ON, COMPRAS_EXTRANJERO_ACTIVO: false };
const NEITHER = { ...NO_ABROAD, COMPRAS_INTERNET_ACTIVO: false };
const INTERNET_STAYS = {
  code: 425,
  restrictionsResult: { COMPRAS_EXTRANJERO: true, COMPRAS_INTERNET: false },
};

it.each([
  ['off, as asked', ON, OFF, { code: 200 }, { code: 200 }, [], true],
  [
    'off, but a service stays on',
    ON,
    OFF,
    INTERNET_STAYS,
    { code: 200 },
    ['Tarjeta On', 'Compras por internet'],
    false,
  ],
  [
    'off, refused altogether',
    ON,
    OFF,
    { code: 500 },
    { code: 200 },
    ['Tarjeta On', 'Compras en el exterior', 'Compras por internet'],
    false,
  ],
  [
    'on again with a service that is refused',
    OFF,
    NO_INTERNET,
    { code: 425, restrictionsResult: { COMPRAS_EXTRANJERO: false } },
    { code: 200 },
    ['Compras en el exterior'],
    true,
  ],
  [
    'one service, refused beside two that nobody changed',
    ON,
    NO_INTERNET,
    INTERNET_STAYS,
    { code: 200 },
    ['Compras por internet'],
    false,
  ],
  [
    'the card alone, refused',
    OFF,
    { ...OFF, ESTADO_TARJETA: true },
    { code: 200 },
    { code: 3 },
    ['Tarjeta On'],
    true,
  ],
])('a card that goes %s', async (_case, before, after, services, card, refused, asksForCard) => {
  const askForCard = vi.fn(async () => card);
  const missing = await new CardChange(before, after).apply({
    services: async () => services,
    card: askForCard,
  });
  expect(missing.map(({ title }) => title)).toEqual(refused);
  expect(askForCard).toHaveBeenCalledTimes(asksForCard ? 1 : 0);
});

it.each([
  ['turned another service off', NO_ABROAD, NO_INTERNET, NEITHER, ['Compras en el exterior']],
  ['done the same', NO_ABROAD, NO_ABROAD, NO_ABROAD, ['Compras en el exterior']],
  [
    'turned a service on that goes off with the card',
    OFF,
    { ...NEITHER, LINEA_ACTIVA: true },
    OFF,
    ['Tarjeta On', 'Retiro de efectivo'],
  ],
])('changes only what the customer wants when the bank has %s', (_case, wanted, now, after, titles) => {
  const change = new CardChange(ON, wanted).basedOn(now);
  expect(change.after).toEqual(after);
  expect(change.items.map(({ title }) => title)).toEqual(titles);
});
