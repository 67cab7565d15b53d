import type { FastifyInstance } from 'fastify';
import type { Bank } from './bank.ts';
import type { Faults, Rule } from './faults.ts';

/** The sandbox's own calls: what a test or a person sees of the bank, and how they change it. */
export function addConsole(server: FastifyInstance, bank: Bank, faults: Faults): void {
  server.get('/sandbox/state', () => ({
    customers: bank.customers.map(
      ({ names, lastName, documentType, documentNumber, password, status, cards, accounts }) => ({
        name: `${names} ${lastName}`,
        documentType,
        documentNumber,
        password,
        status,
        cards: cards.map(({ number, expires, code }) => ({ number, expires, code })),
        accounts: accounts.map(({ number, cci, currency, balance }) => ({ number, cci, currency, balance })),
      }),
    ),
    entries: bank.entries,
  }));
  server.get('/sandbox/messages', () => bank.messages);
  server.get('/sandbox/calls', () => faults.calls);
  const rule = { type: 'object', required: ['path'], properties: { drop: { enum: ['request', 'answer'] } } };
  server.post<{ Body: Rule }>('/sandbox/rules', { schema: { body: rule } }, ({ body }, reply) => {
    faults.addRule(body);
    return reply.code(204).send();
  });
  server.post('/sandbox/reset', (_request, reply) => {
    bank.reset();
    return reply.code(204).send();
  });
}
