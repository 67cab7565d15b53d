import { refuse, type Api } from './api.ts';
import { billCard, writeDay } from './debts.ts';
import { addMonths, scheduleInstalments, yearlyCost, type LoanTerms } from './instalments.ts';
import { toDecimal } from './money.ts';
import { describePlan } from './plans.ts';
import type { Customer, Offer } from './records.ts';

interface Kind {
  code: string;
  name: string;
  /** What home says of it, if anything. */
  banner?: (amount: string) => string;
}

const kinds: Record<Offer['product'], Kind> = {
  TIRAMO: {
    code: '001',
    name: 'Préstamo Tiramo',
    banner: (amount: string) => `Tienes un <b>Tiramo</b> aprobado de hasta&nbsp;<b>${amount}</b>`,
  },
  KWANTA: {
    code: '005',
    name: 'Kwanta',
    banner: (amount: string) => `Tu <b>Kwanta</b> de hasta <b>${amount}</b> te espera`,
  },
  TIRAMO_REENGANCHE: {
    code: '032',
    name: 'Renovación Tiramo',
    banner: (amount: string) => `Renueva tu <b>Tiramo</b> y recibe hasta&nbsp;<b>${amount}</b>`,
  },
  CDD: { code: '007', name: 'Consolidación de deuda' },
  REPROGRAMACION: { code: '019', name: 'Reprogramación de deuda' },
};

export function addOfferEndpoints(api: Api): void {
  api.get('/financialsoffers/ruooffers', ({ customer }) =>
    customer.offers.map((offer, index) => describeOffer(customer, offer, index + 1)),
  );
}

export function findOffer({ offers }: Customer, code: string): Offer {
  const offer = offers.find(({ product }) => kinds[product].code === code);
  if (!offer) throw refuse(622, 'La oferta ya no está disponible');
  return offer;
}

/** By which some calls name the offer. */
export function campaignOf(customerId: number, code: string): string {
  return `ZC${code}${customerId}`;
}

function describeOffer({ id, cards: [card] }: Customer, offer: Offer, order: number): object {
  const { product, minimum, maximum, months, rate } = offer;
  const { code, name, banner } = kinds[product];
  const longest = Math.max(...months);
  const nextMonth = addMonths(new Date(), 1);
  const [instalment] = scheduleInstalments({ amount: maximum, rate, months: longest, firstDue: nextMonth });
  return {
    codeProduct: code,
    nameProduct: product,
    productRealName: name,
    sessionId: `offer-${id}-${code}`,
    codeCampaign: campaignOf(id, code),
    // Not everybody with an offer has a card.
    cardNumber: card?.number ?? '',
    account: card?.number ?? '',
    paymentDate: (card ? billCard(card).lastDay : nextMonth).toISOString().slice(0, 10),
    minimumAmount: toDecimal(minimum),
    maximumAmount: toDecimal(maximum),
    minimumTimeMonth: Math.min(...months),
    maximumTimeMonth: longest,
    termsProduct2: months.map(String),
    rateTCA: yearlyCost(rate),
    approximateMonthlyFee: toDecimal(instalment.total),
    dateEnd: writeDay(nextMonth),
    stateBanner: !!banner,
    orderBanner: order,
    textBanner: banner?.(`S/ ${toDecimal(maximum).toLocaleString('en-US')}`) ?? '',
    customerOfferReference: 'Sujeto a evaluación crediticia. TCEA referencial en soles.',
    frequentQuestions: [],
    endToEnd: true,
    offerInactive: false,
    isPopUpsDynamic: false,
    messagePopUpsDynamic: '',
    originLoan: product === 'TIRAMO_REENGANCHE' ? '2' : '',
    hasLifeInsurance: product === 'TIRAMO',
    minAmountInsurance: toDecimal(minimum),
    maxAmountInsurance: toDecimal(maximum),
    gracePeriod: 2,
    paymentDay: 5,
    promotional: offer.promotion && describePromotion(offer.promotion),
    accountPassiveObject: [
      { name: 'Ahorro Simple', value: 'AC001006', info: '' },
      { name: 'Cuenta Sueldo', value: 'AC001011', info: '' },
      { name: 'Cuenta Dalvero', value: 'AC001002', info: '' },
    ],
    accountName: 'Ahorro Simple',
    inmeditateText: 'Recibes el dinero en minutos.',
    deferredText: 'Recibes el dinero en uno o dos días hábiles.',
  };
}

function describePromotion(promotion: LoanTerms): object {
  const { amountToPayMonthly, tcea, tea, firstPaymentDateStr } = describePlan(promotion);
  return {
    amount: toDecimal(promotion.amount),
    months: promotion.months,
    tag: 'TASA ESPECIAL',
    amountFee: amountToPayMonthly,
    tea,
    tcea,
    paymentNextDate: firstPaymentDateStr,
  };
}
