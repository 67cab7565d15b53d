import type { LoanProductSwitch } from './loan-switches';

/** A cash product that the bank has approved for the customer beforehand. Amounts in soles. */
export interface LoanOffer {
  /**
   * "001" Tiramo, "005" Kwanta, "032" renewal of a Tiramo loan, "007" debt consolidation; "006" and "019" reschedule
   * the debt of a card.
   */
  codeProduct: string;
  nameProduct: string;
  productRealName: string;
  sessionId: string;
  codeCampaign: string;
  /** The credit card it belongs to, by its `cardNumberPayment`, and that card's account and payment date. */
  cardNumber: string;
  account: string;
  paymentDate: string;

  minimumAmount: number;
  maximumAmount: number;
  minimumTimeMonth: number;
  maximumTimeMonth: number;
  /** Numbers of instalments on offer; the number 0 stands for a line between them. */
  termsProduct2: (string | 0)[];
  /** Total effective annual cost, in per cent. */
  rateTCA: number;
  approximateMonthlyFee: number;
  dateEnd: string;

  /** Shown on home, in this order, with this text (HTML). */
  stateBanner: boolean;
  orderBanner: number;
  textBanner: string;
  /** The legal note (HTML). */
  customerOfferReference: string;
  frequentQuestions: { response: string }[];

  /** Takes the product's older way, where an adviser or a form stands between. */
  loansV1?: boolean;
  /** What the simulators accept. */
  minimumAmountLimit?: number;
  maximumAmountLimit?: number;
  /** The switches of the offer's own product. */
  kwantaLoan?: LoanProductSwitch;
  tiramoLoan?: LoanProductSwitch;
  tiramoReengagementLoan?: LoanProductSwitch;

  /** False when it can't be taken online: the customer may leave their number instead. */
  endToEnd: boolean;
  /** The offer can't be taken at this hour. */
  offerInactive: boolean;
  /** Shows a message (HTML) instead of going on. */
  isPopUpsDynamic: boolean;
  messagePopUpsDynamic: string;
  /** "2" when the running loan can be renewed online. */
  originLoan: string;
  /** A special variant of Kwanta. */
  promotional?: {
    amount: number;
    months: number;
    tag: string;
    amountFee: number;
    tea: number;
    tcea: number;
    paymentNextDate: string;
  };

  /** An optional life insurance, and the amounts for which there is one. */
  hasLifeInsurance?: boolean;
  minAmountInsurance?: number;
  maxAmountInsurance?: number;
  /** Months before the first instalment. */
  gracePeriod?: number;
  /** Suggested day of the month. */
  paymentDay?: number;

  /** Savings products that may receive the money. The first one can be opened on the way. */
  accountPassiveObject: (DisbursementAccountKind | DisbursementAccountKind[])[];
  accountName: string;
  inmeditateText: string;
  deferredText: string;
}

export interface DisbursementAccountKind {
  name: string;
  /** Product type of the account. */
  value: string;
  info: string;
}
