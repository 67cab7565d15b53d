import type { FastifyInstance } from 'fastify';
import type { Bank } from './bank.ts';
import { billLoan } from './debts.ts';
import type { Faults, Rule } from './faults.ts';
import type { Customer } from './records.ts';

/** The sandbox's own calls: what a test or a person sees of the bank, and how they change it. */
export function addConsole(server: FastifyInstance, bank: Bank, faults: Faults): void {
  server.get('/sandbox/state', () => ({
    customers: bank.customers.map(describeCustomer),
    entries: bank.entries,
  }));
  server.get('/sandbox/messages', () => bank.messages);
  server.get('/sandbox/calls', () => faults.calls);
  const rule = {
    type: 'object',
    required: ['path'],
    properties: { drop: { enum: ['request', 'answer', 'line'] } },
  };
  server.post<{ Body: Rule }>('/sandbox/rules', { schema: { body: rule } }, ({ body }, reply) => {
    faults.addRule(body);
    return reply.code(204).send();
  });
  server.delete<{ Params: { id: string } }>('/sandbox/rules/:id', ({ params }, reply) => {
    faults.removeRule(Number(params.id));
    return reply.code(204).send();
  });
  server.post('/sandbox/release', (_request, reply) => {
    faults.release();
    return reply.code(204).send();
  });
  server.post('/sandbox/recover', (_request, reply) => {
    faults.recover();
    return reply.code(204).send();
  });
  server.post('/sandbox/reset', (_request, reply) => {
    bank.reset();
    return reply.code(204).send();
  });
}

function describeCustomer(customer: Customer): object {
  const { names, lastName, points, cards, loans, accounts } = customer;
  return {
    name: `${names} ${lastName}`,
    ...pick(customer, 'documentType', 'documentNumber', 'password', 'status'),
    points: points?.available ?? 0,
    cards: cards.map((card) =>
      pick(card, 'number', 'expires', 'code', 'pin', 'line', 'used', 'blocked', 'internetPurchases'),
    ),
    loans: loans.map((loan) => ({ number: loan.number, debt: billLoan(loan).debt })),
    accounts: accounts.map((account) => pick(account, 'number', 'cci', 'currency', 'balance')),
  };
}

function pick<T>(record: T, ...names: (keyof T)[]): Partial<T> {
  return Object.fromEntries(names.map((name) => [name, record[name]])) as Partial<T>;
}
