import { HomeLoanEvents } from '@app/core/analytics/events/home-loan-events';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import type { LoanOffer } from '@app/core/data/loan-offer';

const { LOANS_SEMIAUTOMATICO_TIRAMO_BTN, LOANS_SEMIAUTOMATICO_TIRAMO_POPUP, HOME_LOANS_PURCHASE } =
  HomeLoanEvents;

/** Parameters of the events that the offer modal sends. */
export const OfferingEvents = {
  opened: (offer: LoanOffer) => ({
    ...LOANS_SEMIAUTOMATICO_TIRAMO_POPUP,
    ...details(offer),
    product: 'detalles de tu',
  }),

  clicked: (offer: LoanOffer, product: string) => ({
    ...LOANS_SEMIAUTOMATICO_TIRAMO_BTN,
    ...details(offer),
    product,
  }),

  confirmed: (offer: LoanOffer) => ({
    ...LOANS_SEMIAUTOMATICO_TIRAMO_POPUP,
    ...figures(offer),
    product: 'listo',
    class: phase(offer),
    step: 'step solicitud exitosa',
  }),

  purchased({ codeProduct, sessionId, maximumAmountLimit }: LoanOffer) {
    const { TIRAMO_CODE, KWANTA_CODE } = LoanOfferConstants;
    const name = { [TIRAMO_CODE]: 'tiramo', [KWANTA_CODE]: 'kwanta' }[codeProduct] ?? 'tiramo_reenganche';
    const item = { item_id: `${name}_${sessionId}`, item_name: `${name}_lead`, price: maximumAmountLimit };
    return {
      ...HOME_LOANS_PURCHASE,
      transaction_id: sessionId,
      value: maximumAmountLimit,
      items: [{ ...HOME_LOANS_PURCHASE.items[0], ...item }],
    };
  },
};

function details(offer: LoanOffer) {
  return { ...figures(offer), sub_category2: phase(offer), step: 'step detalles' };
}

function figures({ maximumAmount, maximumTimeMonth }: LoanOffer) {
  return { amount: maximumAmount, fee: maximumTimeMonth };
}

function phase({ codeProduct }: LoanOffer): string {
  return codeProduct === LoanOfferConstants.TIRAMO_CODE ? 'solicitud - aprobacion' : 'solicitud - renovacion';
}
