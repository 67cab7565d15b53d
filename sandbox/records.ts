import type { LoanTerms } from './instalments.ts';

export type Currency = 'PEN' | 'USD';

export interface Account {
  number: string;
  cci: string;
  currency: Currency;
  /** In whole cents; only `Bank.move` changes it. */
  balance: number;
  name: string;
  kind: 'saving' | 'cts';
  /** The bank's code of this kind of account. */
  product: string;
  /** Held with somebody else: no transfer may start from it. */
  joint: boolean;
  /** Nothing goes out of a blocked account, and nothing reaches one that is not active. */
  status: 'active' | 'inactive' | 'blocked';
}

export interface Card {
  number: string;
  /** MM/YY */
  expires: string;
  code: string;
  /** Proves its holder to the bank, together with the number. */
  pin: string;
  /** The holder's card, or an additional one that spends from the line of the holder's card listed before it. */
  holder: 'TI' | 'BE';
  fullName: string;
  /** The bank's code of this kind of card: "21" is a Mastercard, "12" one for the bank's own shops. */
  product: string;
  /** Credit line and used credit, in whole cents. */
  line: number;
  used: number;
  /** Part of the used credit that is to be paid this month. */
  billed: number;
  /** Switched off by its holder, until they switch it on again. */
  blocked: boolean;
  /** What its holder allows. */
  cashWithdrawals: boolean;
  purchasesAbroad: boolean;
  /** Without them, the card's data may not be seen in the app either. */
  internetPurchases: boolean;
}

/** Paid back in equal monthly instalments; `debts.ts` works out what is owed. */
export interface Loan extends LoanTerms {
  number: string;
  name: string;
  kind: 'tiramo' | 'personal';
  /** Whether instalments may be paid ahead of time. */
  prepayable: boolean;
  /** Instalments paid so far. */
  paid: number;
  /** A month before the first instalment, where left out. */
  paidOut?: Date;
}

/** Money that the bank keeps for a fixed time. */
export interface Deposit {
  number: string;
  currency: Currency;
  /** In whole cents. */
  amount: number;
  /** Yearly effective rate, in percent. */
  rate: number;
  days: number;
  opened: Date;
  kind: 'Tradicional' | 'Digital';
}

/** A cash product that the bank has approved beforehand. Amounts in whole cents. */
export interface Offer {
  /** "CDD" consolidates debts, "REPROGRAMACION" spreads the card's own over several months. */
  product: 'TIRAMO' | 'KWANTA' | 'TIRAMO_REENGANCHE' | 'CDD' | 'REPROGRAMACION';
  minimum: number;
  maximum: number;
  /** Numbers of instalments to choose from. */
  months: number[];
  /** Yearly effective rate, in percent. */
  rate: number;
  /** One loan out of the offer, at a better price. */
  promotion?: LoanTerms;
}

export interface Points {
  available: number;
  pending: number;
  /** Points earned this year: they decide the category. */
  qualifying: number;
  category?: 'Plus' | 'Silver' | 'Gold';
}

export interface Customer {
  id: number;
  names: string;
  lastName: string;
  secondLastName: string;
  documentType: 'C' | '2';
  documentNumber: string;
  /** Empty until the customer has chosen one. */
  password: string;
  status: 'active' | 'blocked';
  email: string;
  /** Empty when the bank knows none. */
  mobile: string;
  address: string;
  /** Known to the bank where it pays the customer's salary itself, or its shops do. */
  employer?: { ruc: string; company: string; riskLevel: string };
  /** Short codes of the features under test that this customer may use. */
  permissions: string[];
  cards: Card[];
  accounts: Account[];
  loans: Loan[];
  deposits: Deposit[];
  offers: Offer[];
  points?: Points;
}

export interface LedgerEntry {
  at: string;
  from: string;
  to: string;
  currency: Currency;
  /** In whole cents. */
  amount: number;
  kind: string;
  /** What statements say; the kind speaks for itself. */
  description?: string;
}

export interface Message {
  id: number;
  kind: 'sms' | 'email' | 'push';
  to: string;
  text: string;
  code?: string;
  at: string;
}
