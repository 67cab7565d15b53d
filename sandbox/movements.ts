import { scheduleInstalments } from './instalments.ts';
import type { Account, Card, Customer, LedgerEntry, Loan } from './records.ts';

const MONTHS = 6;

/** Day of the month, text, and whole cents: money in, or out when below zero. */
type Movement = [day: number, description: string, amount: number];

/** What comes in covers what goes out. */
const salaryMonth: Movement[] = [
  [1, 'ABONO DE HABERES', 234_000],
  [2, 'ALQUILER', -120_000],
  [4, 'SUPERMERCADO QUENDARA', -24_635],
  [9, 'LUZ Y AGUA DE ZELMAR', -13_250],
  [12, 'RETIRO EN CAJERO', -40_000],
  [17, 'FARMACIA LOS ÁLAMOS', -4_870],
  [22, 'SUPERMERCADO QUENDARA', -31_245],
];

const cardMonth: Movement[] = [
  [3, 'TIENDAS ZELMAR', -18_990],
  [8, 'GRIFO RUTA SUR', -9_500],
  [14, 'RESTAURANTE EL FAROL', -7_640],
  [21, 'CINE PLAZA NORTE', -4_200],
  [27, 'PAGO DE TARJETA', 40_330],
];

/** The customers' last half year. With what was there before it, it adds up to what they have and owe. */
export function createHistory(customers: Customer[]): LedgerEntry[] {
  return customers
    .flatMap(({ accounts, cards, loans }) => [
      ...accounts.flatMap(accountHistory),
      ...cards.flatMap(cardHistory),
      ...loans.flatMap(loanHistory),
    ])
    .sort((one, other) => one.at.localeCompare(other.at));
}

function accountHistory(account: Account): LedgerEntry[] {
  const { balance, name } = account;
  const saved = Math.round(balance / 2_000) * 100;
  const savingsMonth: Movement[] = [
    [15, 'DEPÓSITO EN AGENCIA', saved],
    [28, 'INTERESES', Math.round(balance / 480)],
  ];
  const movements = everyMonth(name === 'Cuenta Sueldo' ? salaryMonth : savingsMonth);
  const opening = balance - movements.reduce((sum, [, , amount]) => sum + amount, 0);
  return [[monthsAgo(MONTHS + 1, 20), 'APERTURA DE CUENTA', opening] as const, ...movements].map((movement) =>
    enter(account, movement),
  );
}

/** Every month was paid in full, so that what is owed now was bought in the last days. */
function cardHistory({ number, used }: Card): LedgerEntry[] {
  const television = Math.round(used * 0.6);
  const recent = [
    [daysAgo(8), 'ELECTRO QUENDARA', -television],
    [daysAgo(1), 'TIENDAS ZELMAR', television - used],
  ] as const;
  return [...everyMonth(cardMonth), ...(used ? recent : [])].map((movement) =>
    enter({ number, currency: 'PEN' }, movement),
  );
}

function loanHistory(loan: Loan): LedgerEntry[] {
  return scheduleInstalments(loan)
    .slice(0, loan.paid)
    .map(({ due, number, total }) =>
      enter({ number: loan.number, currency: 'PEN' }, [due, `PAGO DE CUOTA ${number}`, total]),
    );
}

type DatedMovement = readonly [at: Date, description: string, amount: number];

function everyMonth(movements: Movement[]): DatedMovement[] {
  return Array.from({ length: MONTHS }, (_, index) =>
    movements.map(([day, ...rest]) => [monthsAgo(MONTHS - index, day), ...rest] as const),
  ).flat();
}

function enter(
  { number, currency }: Pick<Account, 'number' | 'currency'>,
  [at, description, amount]: DatedMovement,
): LedgerEntry {
  const [from, to] = amount > 0 ? [description, number] : [number, description];
  return { at: at.toISOString(), from, to, currency, amount: Math.abs(amount), kind: 'history', description };
}

function monthsAgo(months: number, day: number): Date {
  const today = new Date();
  return new Date(today.getFullYear(), today.getMonth() - months, day, 11, 20);
}

function daysAgo(days: number): Date {
  const today = new Date();
  return new Date(today.getFullYear(), today.getMonth(), today.getDate() - days, 17, 45);
}

const texts: Partial<Record<string, string>> = {
  loan: 'DESEMBOLSO DE PRÉSTAMO',
  rescheduling: 'REPROGRAMACIÓN DE DEUDA',
  transfer: 'TRANSFERENCIA',
  payment: 'PAGO',
  tax: 'ITF',
  fee: 'COMISIÓN',
};

/** What a list of movements says of an entry. */
export function describeEntry({ description, kind }: LedgerEntry): string {
  return description ?? texts[kind] ?? kind.toUpperCase();
}
