import { randomUUID } from 'node:crypto';
import type { Authorization } from './authorizations.ts';
import type { Bank } from './bank.ts';
import type { KelvoPhones } from './kelvo-phones.ts';
import type { OpenPhones } from './push.ts';

export type Decision = 'approved' | 'rejected' | 'expired';

interface KelvoRequest {
  authorization: Authorization;
  authId: string;
  decision: Promise<Decision>;
  decide: (decision: Decision) => void;
}

/** After this the customer has to begin anew. */
const LIMIT_MS = 300_000;

/** Transactions that wait for their customer's word on the phone that has Kelvo. */
export class KelvoRequests {
  /** By the id that the transaction has on the phone. */
  private readonly open = new Map<string, KelvoRequest>();
  private readonly bank: Bank;
  private readonly phones: KelvoPhones;
  private readonly openPhones: OpenPhones;

  constructor(bank: Bank, phones: KelvoPhones, openPhones: OpenPhones) {
    this.bank = bank;
    this.phones = phones;
    this.openPhones = openPhones;
    bank.onReset(() => this.open.forEach((_request, id) => this.close(id, 'expired')));
  }

  /** Sends the transaction to the customer's phone, once. Answers nothing when no phone of theirs is open that could decide. */
  ask(authorization: Authorization): Promise<Decision> | undefined {
    const asked = [...this.open.values()].find((one) => one.authorization === authorization);
    if (asked) return asked.decision;
    const { documentNumber } = authorization.customer;
    const address = this.phones.findAddress(documentNumber);
    if (!address) return undefined;

    const uuidTransaction = randomUUID();
    const authId = randomUUID();
    const message = {
      isIdNowSDKMsg: true,
      dataSdk: Buffer.from(JSON.stringify({ publicParts: authorization.rows })).toString('base64'),
      uuidTrx: uuidTransaction,
      authId,
    };
    if (!this.openPhones.send(address, message)) return undefined;
    this.bank.send({ kind: 'push', to: documentNumber, text: 'Autoriza tu operación con Kelvo' });

    let decide!: KelvoRequest['decide'];
    const decision = new Promise<Decision>((resolve) => (decide = resolve));
    this.open.set(uuidTransaction, { authorization, authId, decision, decide });
    setTimeout(() => this.close(uuidTransaction, 'expired'), LIMIT_MS).unref();
    return decision;
  }

  /** Answers false when nothing of that customer waits there any more. */
  decide(
    {
      documentNumber,
      uuidTransaction,
      authId,
    }: Record<'documentNumber' | 'uuidTransaction', string> & { authId?: string },
    decision: Decision,
  ): boolean {
    const request = this.open.get(uuidTransaction);
    if (request?.authorization.customer.documentNumber !== documentNumber) return false;
    if (decision === 'approved' && request.authId !== authId) return false;
    if (decision === 'approved') request.authorization.uuidTransaction = uuidTransaction;
    return this.close(uuidTransaction, decision);
  }

  /** The customer no longer wants it, where they began it. */
  withdraw(authorization: Authorization): void {
    this.open.forEach((request, id) => request.authorization === authorization && this.close(id, 'rejected'));
  }

  private close(uuidTransaction: string, decision: Decision): boolean {
    this.open.get(uuidTransaction)?.decide(decision);
    return this.open.delete(uuidTransaction);
  }
}
