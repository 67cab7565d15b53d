import { fillOnOffReceipt } from './on-off-receipt';

it('a customer without an e-mail address gets a receipt, too', () => {
  const card = { title: 'Tarjeta de Crédito', subtitle: '4551', key: '1', isAdditional: false };
  expect(fillOnOffReceipt(card, [], null).card.subHeader.dynamicText).toBe('');
});
