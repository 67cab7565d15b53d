import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { Bank } from './bank.ts';
import { decryptPayload } from './payload.ts';
import type { Customer } from './records.ts';

const CLIENT = `Basic ${btoa('appmobile:00000000-0000-4000-8000-000000000000')}`;

/** An answer other than success, with the body that the bank gives it. */
export class Refusal extends Error {
  readonly status: number;
  readonly body: unknown;

  constructor(status: number, body: unknown) {
    super(`Refused with ${status}`);
    this.status = status;
    this.body = body;
  }
}

/** Most endpoints explain a refusal with a code and a text in this form. */
export function refuse(code: number, message: string): Refusal {
  return new Refusal(400, { code, message, messages: [{ Code: code, Message: message }] });
}

/** Older endpoints pack code and text of a refusal into one text. */
export function refusePacked(Code: number, Message: string): Refusal {
  return new Refusal(400, { messages: [JSON.stringify({ Code, Message })] });
}

export interface Call<Body = unknown> {
  bank: Bank;
  body: Body;
  params: Record<string, string>;
  query: Record<string, string>;
  headers: FastifyRequest['headers'];
}

export interface CustomerCall<Body = unknown> extends Call<Body> {
  customer: Customer;
}

type Answer<C> = (call: C) => unknown;

/** Registers the bank's endpoints. Bodies arrive decrypted; what a handler returns is sent as JSON. */
export class Api {
  private readonly server: FastifyInstance;
  private readonly bank: Bank;
  private readonly findCustomer: (accessToken: string) => Customer | undefined;

  constructor(server: FastifyInstance, bank: Bank, findCustomer: (token: string) => Customer | undefined) {
    this.server = server;
    this.bank = bank;
    this.findCustomer = findCustomer;
  }

  get(path: string, answer: Answer<CustomerCall>): void {
    this.register('GET', path, (request) =>
      answer({ ...this.read(request), customer: this.signedIn(request) }),
    );
  }

  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- each endpoint names the body it reads
  post<Body = any>(path: string, answer: Answer<CustomerCall<Body>>): void {
    this.register('POST', path, (request) =>
      answer({ ...this.read<Body>(request), customer: this.signedIn(request) }),
    );
  }

  /** Endpoints that need no session. */
  readonly open = {
    get: (path: string, answer: Answer<Call>): void =>
      this.register('GET', path, (request) => answer(this.read(request))),
    // eslint-disable-next-line @typescript-eslint/no-explicit-any -- each endpoint names the body it reads
    post: <Body = any>(path: string, answer: Answer<Call<Body>>): void =>
      this.register('POST', path, (request) => answer(this.read<Body>(request))),
  };

  private register(method: 'GET' | 'POST', path: string, answer: (request: FastifyRequest) => unknown): void {
    this.server.route({
      method,
      url: `/api${path}`,
      handler: async (request, reply) => {
        try {
          checkClient(request.headers['x-auth-token']);
          sendJson(reply, 200, await answer(request));
        } catch (failure) {
          if (!(failure instanceof Refusal)) throw failure;
          sendJson(reply, failure.status, failure.body);
        }
        return reply;
      },
    });
  }

  private read<Body>(request: FastifyRequest): Call<Body> {
    return {
      bank: this.bank,
      body: request.body as Body,
      params: request.params as Record<string, string>,
      query: request.query as Record<string, string>,
      headers: request.headers,
    };
  }

  private signedIn(request: FastifyRequest): Customer {
    const token = readBearerToken(request.headers.authorization);
    const customer = token && this.findCustomer(token);
    if (!customer)
      throw new Refusal(401, { error: 'invalid_token', error_description: 'The token is not valid' });
    return customer;
  }
}

/** The bank only talks to apps that it knows, signed in or not. */
function checkClient(credentials: unknown): void {
  if (credentials === CLIENT) return;
  throw new Refusal(401, { error: 'invalid_client', error_description: 'The app is not known here' });
}

function readBearerToken(authorization = ''): string | undefined {
  try {
    return /^Bearer (.+)$/.exec(decryptPayload(authorization))?.[1];
  } catch {
    return undefined;
  }
}

function sendJson(reply: FastifyReply, status: number, body: unknown): void {
  void reply
    .code(status)
    .type('application/json')
    .send(JSON.stringify(body ?? null));
}
