import type { LoanOffer } from './loan-offer';

export interface ConsolidatedProducts {
  /** 1 when there are products. */
  reasonCode: number;
  accounts: ConsolidatedAccount[];
}

export interface ConsolidatedAccount {
  /** "TC" for a credit card. */
  productType: string;
  subProductCode: string;
  currencySymbol: string;
  currencyCode: string;
  /** The holder's card and its additional cards. */
  products: CardProduct[];
}

export interface CardProduct {
  /** "TI" the holder's card, "BE" an additional one. */
  partyRelationshipType: 'TI' | 'BE';
  cardNumber: string;
  /** Offers name their card by this number. */
  cardNumberPayment: string;
  keyCard: string;
  identityCardNumber: string | null;
  fullName: string;
  amountAvailable: number;
  amountUsed: number;
  productType: string;
}

export function isHolder({ partyRelationshipType }: CardProduct): boolean {
  return partyRelationshipType === 'TI';
}

export function isAdditional({ partyRelationshipType }: CardProduct): boolean {
  return partyRelationshipType === 'BE';
}

export interface CreditCardDetail {
  creditLine: number;
  availableLine: number;
  creditUsed: number;
  totalDebt: number;
  totalMonthPayment: number;
  minimunMonthPayment: number;
  /** Last day to pay, DD/MM/YYYY. */
  lastDatePayment: string;
  numberDaysLeft: number;
  /** The card's account: statements are kept under it. */
  account: string;
  cardPayment: string;
  card: string;
  quota: number;
}

/** A card as home shows it and hands it to the pages behind it. */
export interface HomeProductCard {
  products: CardProduct & {
    currencySymbol?: string;
    currencyCode?: string;
  };
  /** Null until it has arrived. */
  productDetail: (CreditCardDetail & { productType: string }) | null;
  /** Offered amounts, "-" without an offer, null for an additional card. */
  tiramoAmount: number | '-' | null;
  kwantaAmount: number | '-' | null;
  offer: LoanOffer | null;
}

export interface CardMovement {
  /** DD/MM/YYYY */
  date: string;
  /** Begins or ends with "(P)" while the payment is in process. */
  description: string;
  amount: number;
  movementType: '+' | '-';
  /** "1" for the holder's own movements. */
  numberOfBeneficiaries: string;
}

/** An instalment loan among the customer's products. */
export interface TiramoProduct {
  /** The loan's number. */
  card: string;
  /** Statements are kept under it. */
  account: string;
  totalMonthPayment: number;
}

export interface TiramoDetail extends TiramoProduct {
  productType: string;
  /** What was paid out. */
  ammountApprove: number;
  /** Last day to pay, DD/MM/YYYY. */
  lastDatePayment: string;
  /** The monthly instalment. */
  quota: number;
}

export interface TiramoMovement {
  /** DD/MM/YYYY */
  date: string;
  description: string;
  /** Below zero for what the customer has paid back. */
  quantity: number;
}

export interface StatementMonth {
  /** Sent back to ask for the month's statement. */
  id: string;
  description: string;
}

export interface StatementResult {
  /** 0 found; 423, 425 and 426 tell why there is none. */
  code: number;
  /** The PDF. */
  base64String?: string;
}
