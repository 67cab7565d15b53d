import { createCatalogue } from './cloud-catalogue.ts';
import { configuration } from './cloud-configuration.ts';
import { createPromotions } from './cloud-promotions.ts';
import { createCustomers } from './customers.ts';
import { Documents } from './documents.ts';
import { createHistory } from './movements.ts';
import type { Account, Card, Customer, LedgerEntry, Message } from './records.ts';

type NewMessage = Omit<Message, 'id' | 'at'>;

/** Everything the sandbox knows. Endpoints read and change these records; none keeps a balance of its own. */
export class Bank {
  customers: Customer[] = [];
  /** What has happened since the last reset, and before it. */
  entries: LedgerEntry[] = [];
  private history: LedgerEntry[] = [];
  messages: Message[] = [];
  readonly documents = new Documents();

  private readonly resetters: (() => void)[] = [];

  constructor() {
    this.reset();
  }

  reset(): void {
    this.customers = createCustomers();
    this.entries = [];
    this.history = createHistory(this.customers);
    this.messages = [];
    this.documents.replaceAll({ ...configuration, ...createCatalogue(), ...createPromotions() });
    this.resetters.forEach((reset) => reset());
  }

  /** For an endpoint's own state: runs now and at every reset. */
  onReset(reset: () => void): void {
    this.resetters.push(reset);
    reset();
  }

  findCustomer(documentNumber: string): Customer | undefined {
    return this.customers.find((customer) => customer.documentNumber === documentNumber);
  }

  findAccount(numberOrCci: string): Account | undefined {
    return this.customers
      .flatMap((customer) => customer.accounts)
      .find(({ number, cci }) => number === numberOrCci || cci === numberOrCci);
  }

  findCard(number: string): Card | undefined {
    return this.customers.flatMap((customer) => customer.cards).find((card) => card.number === number);
  }

  /**
   * The only way a balance changes. Either side may lie outside the bank, or be a credit card: money comes from
   * its line, and pays its debt.
   */
  move(entry: Omit<LedgerEntry, 'at'>): LedgerEntry {
    const from = this.findAccount(entry.from);
    const to = this.findAccount(entry.to);
    if (from && from.balance < entry.amount) throw new Error('The balance does not cover the amount');
    if (from) from.balance -= entry.amount;
    if (to) to.balance += entry.amount;
    const drawn = this.findCard(entry.from);
    if (drawn) drawn.used += entry.amount;
    const paid = this.findCard(entry.to);
    if (paid) {
      paid.used -= entry.amount;
      paid.billed = Math.max(0, paid.billed - entry.amount);
    }
    const written = { ...entry, at: new Date().toISOString() };
    this.entries.push(written);
    return written;
  }

  /** Everything that went in or out under one of the numbers, newest first. */
  movementsOf(...numbers: string[]): LedgerEntry[] {
    return [...this.history, ...this.entries]
      .filter(({ from, to }) => numbers.includes(from) || numbers.includes(to))
      .reverse();
  }

  send(message: NewMessage): Message {
    const sent = { ...message, id: this.messages.length + 1, at: new Date().toISOString() };
    this.messages.push(sent);
    return sent;
  }
}
