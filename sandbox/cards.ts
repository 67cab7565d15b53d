import { refuse, type Api } from './api.ts';
import type { Bank } from './bank.ts';
import { billCard, billLoan, writeDay, type Bill } from './debts.ts';
import { addMonths } from './instalments.ts';
import { toDecimal } from './money.ts';
import { describeEntry } from './movements.ts';
import { createPdf } from './pdf.ts';
import { customerIdOf, writeName } from './profile.ts';
import type { Card, Customer, LedgerEntry } from './records.ts';

const DAY_MS = 86_400_000;
const DAYS_IN_PROCESS = 2;
const STATEMENT_MONTHS = 6;
const NO_MOVEMENTS = 425;

export function addCardEndpoints(api: Api): void {
  api.post<{ customerId: string }>('/productshbk/product/active/v2/consolidate', ({ customer, body }) => {
    const isOwn = body.customerId === customerIdOf(customer);
    const holders = customer.cards.filter(({ holder }) => isOwn && holder === 'TI');
    return {
      reasonCode: holders.length ? 1 : 0,
      accounts: holders.map((holder) => ({
        productType: 'TC',
        subProductCode: holder.product,
        currencySymbol: 'S/',
        currencyCode: 'PEN',
        products: customer.cards
          .filter((card) => holderOf(customer, card) === holder)
          .map((card) => describeCard(card, holder)),
      })),
    };
  });

  api.post<{ KeyCard: string }>('/productshbk/product/active/detail/tc', ({ customer, body }) => {
    const card = findCard(customer, body.KeyCard);
    const holder = holderOf(customer, card);
    const bill = billCard(holder);
    return {
      creditLine: toDecimal(holder.line),
      availableLine: toDecimal(holder.line - holder.used),
      creditUsed: toDecimal(holder.used),
      totalDebt: toDecimal(bill.debt),
      totalMonthPayment: toDecimal(bill.month),
      minimunMonthPayment: toDecimal(bill.minimum),
      lastDatePayment: writeDay(bill.lastDay),
      numberDaysLeft: Math.ceil((bill.lastDay.getTime() - Date.now()) / DAY_MS),
      account: holder.number,
      cardPayment: card.number,
      card: card.number,
      quota: 1,
    };
  });

  api.post<{ cardNumber: string }>(
    '/productshbk/product/active/movements',
    ({ bank, customer, body: { cardNumber } }) =>
      movementsOf(bank, customer, cardNumber).map((entry) => {
        const inProcess = Date.now() - Date.parse(entry.at) < DAYS_IN_PROCESS * DAY_MS;
        return {
          date: writeDay(new Date(entry.at)),
          description: describeEntry(entry) + (inProcess ? ' (P)' : ''),
          amount: toDecimal(entry.amount),
          movementType: isCharge(customer, entry) ? '-' : '+',
          numberOfBeneficiaries: [entry.from, entry.to].includes(cardNumber) ? '1' : '2',
        };
      }),
  );

  api.post('/hbk/managementapp/parameter/listmonthpayment', () =>
    Array.from({ length: STATEMENT_MONTHS }, (_, index) => {
      const month = addMonths(new Date(), -1 - index);
      return { id: monthOf(month), description: nameMonth(month) };
    }),
  );

  api.post<{ dateSearch: string; account: string }>(
    '/hbk/products/accountstate/bymonth',
    ({ bank, customer, body }) => {
      const entries = movementsOf(bank, customer, body.account).filter(
        ({ at }) => monthOf(new Date(at)) === body.dateSearch,
      );
      if (!entries.length) return { code: NO_MOVEMENTS };
      return { code: 0, base64String: writeStatement(customer, body.account, entries).toString('base64') };
    },
  );

  api.post('/productshbk/product/payment/get-products', ({ customer: { cards, loans } }) => [
    ...cards
      .filter(({ holder }) => holder === 'TI')
      .map((card) => describeDebt('TC', card.number, billCard(card))),
    ...loans
      .filter(({ kind }) => kind === 'tiramo')
      .map((loan) => describeDebt('TIRAMO', loan.number, billLoan(loan))),
  ]);
}

/** Whoever holds a card sees the additional cards' movements among the own ones. */
function movementsOf(bank: Bank, customer: Customer, number: string): LedgerEntry[] {
  if (customer.loans.some((loan) => loan.number === number)) return bank.movementsOf(number);
  const card = findCard(customer, number);
  const cards = customer.cards.filter((one) => one === card || holderOf(customer, one) === card);
  return bank.movementsOf(...cards.map((one) => one.number));
}

function isCharge({ cards }: Customer, { from }: LedgerEntry): boolean {
  return cards.some(({ number }) => number === from);
}

function writeStatement(customer: Customer, number: string, entries: LedgerEntry[]): Buffer {
  const rows = [...entries].reverse().map((entry) => {
    const amount = (isCharge(customer, entry) ? 1 : -1) * entry.amount;
    return { day: writeDay(new Date(entry.at)), text: describeEntry(entry), amount };
  });
  const total = rows.reduce((sum, { amount }) => sum + amount, 0);
  return createPdf([
    'RIRAZ ZELMAR',
    'Estado de cuenta',
    '',
    writeName(customer),
    `Producto terminado en ${number.slice(-4)}`,
    nameMonth(new Date(entries[0].at)),
    '',
    ...rows.map(({ day, text, amount }) => `${day}   ${text.padEnd(36)} ${writeAmount(amount)}`),
    '',
    `${'Movimientos del mes'.padEnd(49)} ${writeAmount(total)}`,
  ]);
}

function writeAmount(cents: number): string {
  const amount = toDecimal(cents).toLocaleString('en-US', { minimumFractionDigits: 2 });
  return `S/ ${amount}`.padStart(14);
}

/** YYYYMM */
function monthOf(date: Date): string {
  return `${date.getFullYear()}${String(date.getMonth() + 1).padStart(2, '0')}`;
}

function nameMonth(date: Date): string {
  const name = date.toLocaleDateString('es', { month: 'long' });
  return `${name[0].toUpperCase()}${name.slice(1)} ${date.getFullYear()}`;
}

function describeDebt(productType: string, card: string, { month, debt }: Bill): object {
  return {
    productType,
    totalMonthPayment: toDecimal(month),
    totalDebt: toDecimal(debt),
    currencySymbol: 'S/',
    card,
  };
}

function findCard({ cards }: Customer, number: string): Card {
  const card = cards.find((one) => one.number === number);
  if (!card) throw refuse(3, 'La tarjeta no existe');
  return card;
}

/** An additional card spends from the line of the holder's card that is listed before it. */
function holderOf({ cards }: Customer, card: Card): Card {
  return cards.slice(0, cards.indexOf(card) + 1).findLast(({ holder }) => holder === 'TI')!;
}

function describeCard({ number, holder, fullName }: Card, { line, used }: Card): object {
  return {
    partyRelationshipType: holder,
    cardNumber: number,
    cardNumberPayment: number,
    keyCard: number,
    identityCardNumber: number.slice(-8),
    fullName,
    amountAvailable: toDecimal(line - used),
    amountUsed: toDecimal(used),
    productType: 'TC',
  };
}
