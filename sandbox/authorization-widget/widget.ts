import { createHmac, randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import type { Authorizations, Row } from '../authorizations.ts';
import type { Bank } from '../bank.ts';
import { sendCode } from '../codes.ts';
import type { KelvoRequests } from '../kelvo-requests.ts';
import { maskMobile } from '../profile.ts';

interface WidgetStart {
  authToken: string;
  userId: string;
  transactionName: string;
  /** Empty in a browser. */
  os: string;
  hasActiveKelvoPhone: boolean;
  /** Signed, or plain. */
  transactionData: string | Row[];
}

const PATH = '/widgets/authorization';
/** The app signs the rows with it. */
const SECRET = 'sandbox-sandbox-sandbox-sandbox-';

/** The authorization provider: its widget's script, and the service behind it. */
export function addAuthorizationWidget(
  server: FastifyInstance,
  bank: Bank,
  authorizations: Authorizations,
  kelvo: KelvoRequests,
): void {
  const script = readFileSync(join(import.meta.dirname, 'bundle.js'));
  server.get(`${PATH}/bundle.js`, (_request, reply) => reply.type('text/javascript').send(script));

  const find = (token: string) => {
    const authorization = authorizations.find(token);
    if (!authorization) throw failure(403, 'invalid_token');
    return authorization;
  };

  server.post<{ Body: { data: string } }>(`${PATH}/start`, ({ body }) => {
    const start = readStart(body.data);
    const { authToken, userId, transactionName, transactionData } = start;
    const authorization = find(authToken);
    const { customer, operation, uuidTransaction } = authorization;
    if (uuidTransaction || operation !== transactionName || customer.documentNumber !== userId)
      throw failure(403, 'invalid_token');
    const rows = typeof transactionData === 'string' ? verify(transactionData) : transactionData;
    authorization.rows = rows;
    const offersKelvo = !!start.os && !start.hasActiveKelvoPhone;
    return { token: authToken, mobile: maskMobile(customer.mobile), rows, offersKelvo };
  });

  server.post<{ Body: { token: string } }>(`${PATH}/code`, ({ body }) => {
    const authorization = find(body.token);
    authorization.code = sendCode(bank, authorization.customer);
    return {};
  });

  /**
   * Without a code, the customer approves with Kelvo: the answer waits for their phone. Where none is open, it is as if they
   * had said yes there.
   */
  server.post<{ Body: { token: string; code?: string } }>(`${PATH}/approve`, async ({ body }) => {
    const authorization = find(body.token);
    if (body.code === undefined) {
      const decision = await kelvo.ask(authorization);
      if (decision === 'rejected') {
        authorizations.drop(body.token);
        throw failure(409, 'rejected');
      }
      if (decision === 'expired') throw failure(410, 'expired');
    } else if (body.code !== authorization.code) throw failure(422, 'wrong_code');
    authorization.uuidTransaction ??= randomUUID();
    return { uuidTransaction: authorization.uuidTransaction, uuid: authorization.uuidTransaction };
  });

  server.post<{ Body: { token: string } }>(`${PATH}/end`, ({ body }) => {
    const authorization = authorizations.find(body.token);
    if (authorization) kelvo.withdraw(authorization);
    authorizations.drop(body.token);
    return {};
  });
}

function failure(statusCode: number, message: string): Error {
  return Object.assign(new Error(message), { statusCode });
}

function readStart(data: string): WidgetStart {
  return JSON.parse(Buffer.from(data, 'base64').toString('latin1')).widgetConfig.data;
}

function verify(token: string): Row[] {
  const [header, payload, signature] = token.split('.');
  const expected = createHmac('sha256', SECRET).update(`${header}.${payload}`).digest('base64url');
  if (signature !== expected) throw failure(400, 'wrong_signature');
  return JSON.parse(Buffer.from(payload, 'base64url').toString('utf8'));
}
