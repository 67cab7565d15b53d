import { randomUUID } from 'node:crypto';
import { refuse } from './api.ts';
import type { Bank } from './bank.ts';
import type { Customer } from './records.ts';

/**
 * What customers have under way: one call's answer carries an id, by which the next call goes on where that one
 * stopped.
 */
export class Errands<T> {
  private readonly open = new Map<string, { customer: Customer; details: T }>();

  constructor(bank: Bank) {
    bank.onReset(() => this.open.clear());
  }

  start(customer: Customer, details: T): string {
    const id = randomUUID();
    this.open.set(id, { customer, details });
    return id;
  }

  find(customer: Customer, id: string): T {
    const errand = this.open.get(id);
    if (errand?.customer !== customer) throw refuse(3, 'No existe la sesión consultada.');
    return errand.details;
  }

  /** Each errand ends once, however often the call for it arrives. */
  finish(customer: Customer, id: string): T {
    const details = this.find(customer, id);
    this.open.delete(id);
    return details;
  }
}
