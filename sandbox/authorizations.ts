import { randomUUID } from 'node:crypto';
import { refuse } from './api.ts';
import type { Bank } from './bank.ts';
import type { Customer } from './records.ts';

export interface Row {
  key: string;
  value: unknown;
}

export interface Authorization {
  customer: Customer;
  /** `transactionName` of the one operation that the token is good for. */
  operation: string;
  /** What the customer reads before they approve it. */
  rows?: Row[];
  /** The code that the customer got by SMS. */
  code?: string;
  /** Given with the customer's approval. */
  uuidTransaction?: string;
}

/**
 * Tokens with which the authorization widget starts. A flow issues one, the customer approves it in the widget, and the
 * flow spends it, once, when it carries out the operation.
 */
export class Authorizations {
  private readonly open = new Map<string, Authorization>();

  constructor(bank: Bank) {
    bank.onReset(() => this.open.clear());
  }

  issue(customer: Customer, operation: string) {
    const access_token = randomUUID();
    this.open.set(access_token, { customer, operation });
    return {
      access_token,
      token_type: 'bearer',
      expires_in: 300,
      consented_on: Math.floor(Date.now() / 1000),
      scope: 'widget',
    };
  }

  /** For the widget: the authorization that waits for its customer. */
  find(token: string): Authorization | undefined {
    return this.open.get(token);
  }

  /** The customer did not want it. */
  drop(token: string): void {
    this.open.delete(token);
  }

  /** Refuses what this customer has not approved for this operation, or what has been spent. */
  check(customer: Customer, operation: string, proof: string): void {
    this.findApproved(customer, operation, proof);
  }

  spend(customer: Customer, operation: string, proof: string): void {
    this.open.delete(this.findApproved(customer, operation, proof));
  }

  /** Answers the token. The proof is that token, or the id that came with the approval. */
  private findApproved(customer: Customer, operation: string, proof: string): string {
    const approved = [...this.open].find(
      ([token, one]) =>
        one.uuidTransaction &&
        [token, one.uuidTransaction].includes(proof) &&
        one.customer === customer &&
        one.operation === operation,
    );
    if (!approved) throw refuse(3, 'La operación no está autorizada.');
    return approved[0];
  }
}
