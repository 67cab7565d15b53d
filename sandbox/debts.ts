import { scheduleInstalments, type Instalment } from './instalments.ts';
import type { Card, Loan } from './records.ts';

/** What a customer is asked to pay of a product, in whole cents. */
export interface Bill {
  month: number;
  minimum: number;
  /** All that is owed. */
  debt: number;
  lastDay: Date;
}

const LEAST_CARD_PAYMENT = 3000;
const LATE_INTEREST = 0.02;

export function billCard({ billed, used }: Card): Bill {
  const minimum = Math.min(billed, Math.max(LEAST_CARD_PAYMENT, Math.round(billed / 10)));
  return { month: billed, minimum, debt: used, lastDay: inDays(9) };
}

export interface LoanBill extends Bill {
  /** Instalments still to be paid, oldest first. */
  open: Instalment[];
  /** How many instalments are past their day. */
  overdue: number;
  /** The oldest open instalment, once its month has begun. */
  current?: Instalment;
  lateInterest: number;
  capital: number;
}

export function billLoan(loan: Loan): LoanBill {
  const open = scheduleInstalments(loan).slice(loan.paid);
  const overdue = open.filter(({ due }) => due < inDays(0)).length;
  const current = open.find(({ due }) => due < inDays(30));
  const lateInterest = current ? Math.round(current.capital * LATE_INTEREST * overdue) : 0;
  const capital = open.reduce((sum, instalment) => sum + instalment.capital, 0);
  const month = (current?.total ?? 0) + lateInterest;
  return {
    month,
    minimum: month,
    debt: capital + (current ? month - current.capital : 0),
    lastDay: open[0]?.due ?? inDays(0),
    open,
    overdue,
    current,
    lateInterest,
    capital,
  };
}

/** DD/MM/YYYY */
export function writeDay(date: Date): string {
  return [date.getDate(), date.getMonth() + 1, date.getFullYear()]
    .map((part) => String(part).padStart(2, '0'))
    .join('/');
}

/** DD/MM/YYYY HH:MM */
export function writeMoment(date: Date): string {
  return `${writeDay(date)} ${date.toTimeString().slice(0, 5)}`;
}

function inDays(days: number): Date {
  const now = new Date();
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() + days);
}
