import type { LoanOffer } from '@app/core/data/loan-offer';
import { arrangeOfferCards } from './offer-card';

const offer = (codeProduct: string, fields: Partial<LoanOffer> = {}) =>
  ({ codeProduct, productRealName: `Préstamo ${codeProduct}`, maximumAmount: 1000, ...fields }) as LoanOffer;
const promotional = { amount: 500, months: 12, amountFee: 48.2, tcea: 33.5 } as LoanOffer['promotional'];

describe('the cards of the loans page', () => {
  it.each<[string, LoanOffer[], string[]]>([
    [
      'Kwanta, Tiramo, the others, the promotion',
      [offer('032'), offer('001'), offer('005', { promotional }), offer('007')],
      [
        'Préstamo 005: Simular',
        'Préstamo 001: Simular',
        'Renovación Tiramo: ¡Lo quiero!',
        'Consolidación de deuda: Solicítalo al (01) 555-0100',
        'Kwanta: ¡Lo quiero!',
      ],
    ],
    [
      "no promotion of a Kwanta that can't be taken by itself",
      [offer('005', { promotional, loansV1: true }), offer('001', { loansV1: true })],
      ['Kwanta: Simular', 'Tiramo: ¡Lo quiero!'],
    ],
    ['a renewal that can be simulated', [offer('032', { originLoan: '2' })], ['Renovación Tiramo: Simular']],
    [
      'nothing that is no loan, or worth nothing',
      [offer('019'), offer('006'), offer('011'), offer('005', { maximumAmount: 0 })],
      [],
    ],
  ])('show %s', (_case, offers, expected) => {
    const cards = arrangeOfferCards(offers);
    expect(cards.map(({ title, buttonText }) => `${title}: ${buttonText}`)).toEqual(expected);
  });

  it.each(['months', 'amountFee', 'tcea'])(
    'promote nothing without its %s, and say no term then',
    (field) => {
      const promotion = { ...promotional!, [field]: null } as unknown as LoanOffer['promotional'];
      const cards = arrangeOfferCards([offer('005', { promotional: promotion }), offer('001')]);
      expect(cards.map(({ term }) => term)).toEqual(['', '']);
    },
  );
});
