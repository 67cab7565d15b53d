import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Bank } from './bank.ts';
import type { Data, Query } from './documents.ts';
import { streamEvents } from './event-stream.ts';
import type { Customer } from './records.ts';

/**
 * Collections in which each document belongs to one customer. What a phone needs before anybody signs in is not among
 * them: where messages go, and the inbox.
 */
const privateCollections = [
  'activeSessions',
  'productTransactions',
  'promotionCodes',
  'promotionDnis',
  'promotionSubscriptions',
  'promotionTransaction',
  'pushUserConfig',
  'tiramoKwantaUsersOnOffV2',
];

/** What only the bank writes. */
const readOnlyCollections = [
  'activeSessions',
  'alertMessages',
  'appData',
  'config',
  'tiramoKwantaUsersOnOffV2',
];

/** The cloud beside the bank: its document store with live changes, and who may read and write what. */
export function addCloudEndpoints(
  server: FastifyInstance,
  { documents }: Bank,
  findCustomer: (cloudToken: string) => Customer | undefined,
): void {
  const readerOf = ({ headers }: FastifyRequest) =>
    findCustomer(headers.authorization?.replace('Bearer ', '') ?? '');

  server.post<{ Body: { customToken: string } }>('/cloud/sign-in', ({ body }, reply) => {
    allow(!!findCustomer(body.customToken));
    return reply.code(204).send();
  });

  server.get('/cloud/documents/*', (request, reply) => {
    const { path, collection, id } = locate(request);
    const data = documents.find(path);
    allow(isOpenTo(readerOf(request), collection, id, data));
    return reply.send(data);
  });

  server.post('/cloud/query', (request) => {
    const query = revive(request.body as Query);
    const reader = readerOf(request);
    const found = documents.select(query);
    allow(found.every(({ id, data }) => isOpenTo(reader, query.collection, id, data)));
    return found;
  });

  server.route({
    method: ['PUT', 'PATCH', 'DELETE'],
    url: '/cloud/documents/*',
    handler: (request, reply) => {
      const { path, collection, id } = locate(request);
      const held = documents.find(path);
      const written = revive(request.body as Data | undefined);
      allow(!readOnlyCollections.includes(collection.split('/')[0]));
      allow(isOpenTo(readerOf(request), collection, id, held ?? written));
      if (held && request.headers['if-none-match']) return reply.code(204).send();
      if (request.method === 'PUT') documents.set(path, written!);
      else if (request.method === 'DELETE') documents.remove(path);
      else if (held) documents.update(path, written!);
      else throw Object.assign(new Error('There is no such document'), { statusCode: 404 });
      return reply.code(204).send();
    },
  });

  /** Names each collection in which something changed. */
  server.get('/cloud/changes', (_request, reply) => streamEvents(reply, (send) => documents.watch(send)));

  server.post('/cloud/events', (_request, reply) => reply.code(204).send());

  /** For tests and people: changes fields of a document, creates it, or removes it when `data` is null. */
  server.post<{ Body: { path: string; data: Data | null } }>('/sandbox/documents', ({ body }, reply) => {
    const { path, data } = revive(body);
    if (data) documents.update(path, data);
    else documents.remove(path);
    return reply.code(204).send();
  });
}

function isOpenTo(reader: Customer | undefined, collection: string, id: string, data?: Data): boolean {
  if (!privateCollections.includes(collection)) return true;
  if (!reader) return false;
  const { documentType, documentNumber } = reader;
  return [documentNumber, `${documentType}-${documentNumber}`].some(
    (name) => name === id || name === data?.['userId'],
  );
}

function allow(allowed: boolean): void {
  if (allowed) return;
  throw Object.assign(new Error('The document is not open to this caller'), { statusCode: 403 });
}

function locate({ params }: FastifyRequest): { path: string; collection: string; id: string } {
  const path = (params as { '*': string })['*'];
  const end = path.lastIndexOf('/');
  return { path, collection: path.slice(0, end), id: path.slice(end + 1) };
}

/** Moments travel as texts; a written marker stands for the present one. */
function revive<T>(body: T): T {
  if (body === undefined) return body;
  return JSON.parse(JSON.stringify(body), (_key, value) => {
    if (value === '$serverTime') return new Date();
    return typeof value === 'string' && /^\d{4}-\d\d-\d\dT[\d:.]+Z$/.test(value) ? new Date(value) : value;
  });
}
