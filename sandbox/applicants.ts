import { randomUUID } from 'node:crypto';
import type { Bank } from './bank.ts';
import type { Customer } from './records.ts';

/** By what somebody has proved who they are, under the bank's names. */
export type Proof = 'SMS' | 'PIN+PAN' | 'BIOMETRIA';

/** Somebody who wants an internet password. */
interface Applicant {
  customer: Customer;
  code?: { text: string; dies: number };
  proofs: Set<Proof>;
}

/** Who asks for a password without having one, and how far they have proved who they are. */
export class Applicants {
  private readonly open = new Map<string, Applicant>();

  constructor(bank: Bank) {
    bank.onReset(() => this.open.clear());
  }

  start(customer: Customer): string {
    const id = randomUUID();
    this.open.set(id, { customer, proofs: new Set() });
    return id;
  }

  find(id: string): Applicant | undefined {
    return this.open.get(id);
  }

  /** An applicant sets one password. */
  finish(id: string): void {
    this.open.delete(id);
  }

  /** For checks that know their customer by the document alone. */
  prove(documentNumber: string, proof: Proof): void {
    for (const { customer, proofs } of this.open.values()) {
      if (customer.documentNumber === documentNumber) proofs.add(proof);
    }
  }
}
