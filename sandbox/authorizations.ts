import type { Bank } from './bank.ts';
import { Errands } from './errands.ts';
import type { Customer } from './records.ts';

/** Tokens with which the authorization widget starts. Each is good for one operation of its customer. */
export class Authorizations {
  private readonly tokens: Errands<null>;

  constructor(bank: Bank) {
    this.tokens = new Errands(bank);
  }

  issue(customer: Customer) {
    return {
      access_token: this.tokens.start(customer, null),
      token_type: 'bearer',
      expires_in: 300,
      consented_on: Math.floor(Date.now() / 1000),
      scope: 'widget',
    };
  }

  /** Refuses a token that was not issued to this customer or has been used up. */
  check(customer: Customer, token: string): void {
    this.tokens.find(customer, token);
  }

  spend(customer: Customer, token: string): void {
    this.tokens.finish(customer, token);
  }
}
