import { AppConstants } from './app-constants';

/** Codes, names and texts that every page with a pre-approved offer shares. */
export const LoanOfferConstants = {
  TIRAMO_CODE: '001',
  KWANTA_CODE: '005',
  TIRAMO_RENEWAL_CODE: '032',
  DEBT_CONSOLIDATION_CODE: '007',

  TIRAMO_NAME: 'TIRAMO',
  KWANTA_NAME: 'KWANTA',

  OFFER_PRODUCTS: {
    '001': { name: 'TIRAMO', prettyName: 'Tiramo' },
    '005': { name: 'KWANTA', prettyName: 'Kwanta' },
    '032': { name: 'TIRAMO_REENGANCHE', prettyName: 'Renovación Tiramo' },
    '007': { name: 'CDD', prettyName: 'Consolidación de deuda' },
  },
  OFFER_TITLES: {
    TIRAMO: 'Préstamo Tiramo',
    KWANTA: 'Kwanta',
    TIRAMO_REENGANCHE: 'Renovación de Tiramo',
    CDD: 'Consolidación de deuda',
  },
  OFFER_CTA_WITH_PHONE: {
    '001': { text: '¡Lo quiero!', zelmarPhone: '' },
    '005': { text: 'Acéptalo aquí', zelmarPhone: '' },
    '032': { text: '¡Lo quiero!', zelmarPhone: '' },
    '007': { text: 'Solicítalo al ', zelmarPhone: AppConstants.CALL_CENTRE_NUMBER_TEXT },
  },
  OFFER_CTA: {
    '001': '¡Lo quiero!',
    '005': 'Acéptalo aquí',
    '032': '¡Lo quiero!',
    '007': '¡Solicítalo aquí!',
  },

  /** How far the customer has come with a loan. */
  LEAD_STEPS: {
    widget: '1',
    transfer: '1.5',
    detail: '2',
    account: '3',
    simulate: '4',
    reengagement: '5.5',
  },

  /** Session storage: "true" once an offer is pre-registered, the execution code that this gave, and its origin. */
  OFFERS_LOAN: 'OFFERS_LOAN',
  LEAD_EXECUTION_CODE: 'LEAD_EXECUTION_CODE',
  ORIGIN_LOAN_PWA: 'ORIGIN_LOAN_PWA',
  LOAN_ORIGINS: { MENU: 'MENU', POPUP: 'POPUP', BANNER: 'BANNER' },
} as const;
