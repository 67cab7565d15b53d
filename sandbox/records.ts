export type Currency = 'PEN' | 'USD';

export interface Account {
  number: string;
  cci: string;
  currency: Currency;
  /** In whole cents; only `Bank.move` changes it. */
  balance: number;
  name: string;
  kind: 'saving' | 'cts';
}

export interface Card {
  number: string;
  /** MM/YY */
  expires: string;
  code: string;
  holder: 'TI' | 'BE';
  fullName: string;
  /** Credit line and used credit, in whole cents. */
  line: number;
  used: number;
  /** Part of the used credit that is to be paid this month. */
  billed: number;
}

/** Paid back in equal monthly instalments; `debts.ts` works out what is owed. */
export interface Loan {
  number: string;
  name: string;
  kind: 'tiramo' | 'personal';
  /** Whether instalments may be paid ahead of time. */
  prepayable: boolean;
  /** Lent, in whole cents. */
  amount: number;
  /** Yearly effective rate, in percent. */
  rate: number;
  months: number;
  firstDue: Date;
  /** Instalments paid so far. */
  paid: number;
}

export interface Customer {
  id: number;
  names: string;
  lastName: string;
  secondLastName: string;
  documentType: 'C' | '2';
  documentNumber: string;
  password: string;
  status: 'active' | 'blocked';
  email: string;
  mobile: string;
  /** Short codes of the features under test that this customer may use. */
  permissions: string[];
  cards: Card[];
  accounts: Account[];
  loans: Loan[];
}

export interface LedgerEntry {
  at: string;
  from: string;
  to: string;
  currency: Currency;
  /** In whole cents. */
  amount: number;
  kind: string;
}

export interface Message {
  id: number;
  kind: 'sms' | 'email' | 'push';
  to: string;
  text: string;
  code?: string;
  at: string;
}
