import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import type { LoanOffer } from '@app/core/data/loan-offer';
import { isWideScreen } from '@app/core/utils/screen-width';

const { KWANTA_CODE, OFFER_CTA, OFFER_CTA_WITH_PHONE, OFFER_PRODUCTS, TIRAMO_CODE, TIRAMO_RENEWAL_CODE } =
  LoanOfferConstants;

type ProductCode = keyof typeof OFFER_PRODUCTS;

/** A loan that the customer could take, in the words of the loans page. */
export interface OfferCard {
  offer: LoanOffer;
  /** A tap leads to the product's simulator, to its older way, or to the one loan that the offer promotes. */
  way: 'simulator' | 'older' | 'promotional';
  title: string;
  label: string;
  /** In soles. */
  amount: number;
  term: string;
  buttonText: string;
}

/** One card for each offer that the bank can name, and the promoted Kwanta at the end. */
export function arrangeOfferCards(offers: readonly LoanOffer[]): OfferCard[] {
  const available = offers.filter(
    ({ codeProduct, maximumAmount }) => codeProduct in OFFER_PRODUCTS && maximumAmount > 0,
  );
  const kwanta = available.find(({ codeProduct }) => codeProduct === KWANTA_CODE);
  const tiramo = available.find(({ codeProduct }) => codeProduct === TIRAMO_CODE);
  const others = available.filter(
    ({ codeProduct }) => codeProduct !== KWANTA_CODE && codeProduct !== TIRAMO_CODE,
  );
  return [
    ...[kwanta, tiramo].filter((offer) => !!offer).map(describeOwn),
    ...others.map(describeOther),
    ...(kwanta && !kwanta.loansV1 ? describePromotion(kwanta) : []),
  ];
}

function describeOwn(offer: LoanOffer): OfferCard {
  const older = { ...describeOther(offer), label: 'Tienes un monto aprobado' };
  if (offer.loansV1) return older;
  const amount = Math.floor(offer.maximumAmount);
  return {
    ...older,
    way: 'simulator',
    title: offer.productRealName || older.title,
    amount,
    buttonText: 'Simular',
  };
}

function describeOther(offer: LoanOffer): OfferCard {
  const code = offer.codeProduct as ProductCode;
  return {
    offer,
    way: 'older',
    title: OFFER_PRODUCTS[code].prettyName,
    label: 'Monto aprobado',
    amount: offer.maximumAmount,
    term: offer.maximumTimeMonth ? `Hasta en ${offer.maximumTimeMonth} cuotas.` : '',
    buttonText: getButtonText(code, offer.originLoan),
  };
}

/** A promoted loan is taken without a simulation: only where the customer can read what it costs. */
function describePromotion(offer: LoanOffer): OfferCard[] {
  const { amount = 0, months, amountFee, tcea } = offer.promotional ?? {};
  if (amount <= 0 || !months || !amountFee || tcea == null) return [];
  return [
    {
      offer,
      way: 'promotional',
      title: OFFER_PRODUCTS[KWANTA_CODE].prettyName,
      label: 'Tienes un monto aprobado',
      amount,
      term: `Solo en ${months} cuotas.`,
      buttonText: '¡Lo quiero!',
    },
  ];
}

function getButtonText(code: ProductCode, originLoan: string): string {
  if (code === KWANTA_CODE || (code === TIRAMO_RENEWAL_CODE && originLoan === '2')) return 'Simular';
  if (!isWideScreen()) return OFFER_CTA[code];
  const { text, zelmarPhone } = OFFER_CTA_WITH_PHONE[code];
  return text + zelmarPhone;
}
