import { randomInt, randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import type { Bank } from '../bank.ts';

const PATH = '/widgets/payment-form';

/** The card processor: the bank opens a session with it for each payment, and its form takes the customer's card there. */
export class Processor {
  /** The token of the card that each session has taken, by the session's key. */
  private readonly sessions = new Map<string, string>();

  constructor(server: FastifyInstance, bank: Bank) {
    bank.onReset(() => this.sessions.clear());

    for (const [extension, type] of [
      ['js', 'text/javascript'],
      ['css', 'text/css'],
    ]) {
      const file = readFileSync(join(import.meta.dirname, `form.${extension}`));
      server.get(`${PATH}.${extension}`, (_request, reply) => reply.type(type).send(file));
    }

    server.post<{ Body: { sessionKey: string } }>(`${PATH}/token`, ({ body: { sessionKey } }, reply) => {
      if (!this.sessions.has(sessionKey)) return reply.code(403).send();
      const transactionToken = randomUUID();
      this.sessions.set(sessionKey, transactionToken);
      return { transactionToken };
    });
  }

  open() {
    const sessionKey = randomUUID();
    this.sessions.set(sessionKey, '');
    return { sessionKey, merchantId: '100200300', operationNumber: randomInt(10_000_000) };
  }

  /** Whether the token stands for a card that this session has taken. It does so once. */
  charge({ sessionKey = '' }: { sessionKey?: string }, token?: string): boolean {
    return !!token && this.sessions.get(sessionKey) === token && this.sessions.delete(sessionKey);
  }
}
