import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { Bank } from './bank.ts';

declare module 'fastify' {
  interface FastifyRequest {
    /** The body as it travelled. The app encrypts each request anew, so only a resent one has the same. */
    sentBody?: string;
  }
}

export interface Rule {
  method?: string;
  path: string;
  times?: number;
  delayMs?: number;
  status?: number;
  body?: unknown;
  drop?: 'request' | 'answer';
}

type ActiveRule = Rule & { times: number };

export interface ReceivedCall {
  id: number;
  method: string;
  path: string;
  status: number;
  body: unknown;
  at: string;
}

const RESEND_WINDOW_MS = 300;

/** Records every call to the bank, its cloud and its widgets, and lets a test or a person disturb the next ones. */
export class Faults {
  rules: ActiveRule[] = [];
  calls: ReceivedCall[] = [];

  private readonly applied = new WeakMap<FastifyRequest, Rule>();
  /** When each cut request was last cut. */
  private readonly cuts = new Map<string, number>();
  private readonly recorded = new WeakSet<FastifyRequest>();

  constructor(server: FastifyInstance, bank: Bank) {
    bank.onReset(() => {
      this.rules = [];
      this.calls = [];
    });
    server.addHook('preHandler', (request, reply) => this.disturb(request, reply));
    server.addHook('onSend', async (request, _reply, payload) => {
      if (this.applied.get(request)?.drop === 'answer') this.cut(request);
      return payload;
    });
    server.addHook('onResponse', async (request, reply) => this.record(request, reply.statusCode));
    server.addHook('onRequestAbort', async (request) => this.record(request, 0));
  }

  addRule(rule: Rule): void {
    this.rules.push({ times: 1, ...rule });
  }

  private async disturb(request: FastifyRequest, reply: FastifyReply): Promise<void> {
    const path = bankPath(request.url);
    if (path === undefined) return;
    if (this.isResent(request)) {
      this.cut(request);
      return void reply.hijack();
    }
    const rule = this.rules.find(
      (one) => one.times > 0 && path.startsWith(one.path) && (!one.method || one.method === request.method),
    );
    if (!rule) return;
    rule.times -= 1;
    this.applied.set(request, rule);
    if (rule.delayMs) await new Promise((resolve) => setTimeout(resolve, rule.delayMs));
    if (rule.drop === 'request') {
      this.record(request, 0);
      this.cut(request);
      reply.hijack();
    } else if (rule.status !== undefined || rule.body !== undefined) {
      await reply
        .code(rule.status ?? 200)
        .type('application/json')
        .send(JSON.stringify(rule.body ?? null));
    }
  }

  private cut(request: FastifyRequest): void {
    this.cuts.set(fingerprint(request), Date.now());
    request.raw.socket.destroy();
  }

  /** Browsers silently send a request again when a connection dies under it. To the app it is the same request. */
  private isResent(request: FastifyRequest): boolean {
    return Date.now() - (this.cuts.get(fingerprint(request)) ?? 0) < RESEND_WINDOW_MS;
  }

  private record(request: FastifyRequest, status: number): void {
    const path = bankPath(request.url);
    if (path === undefined || this.recorded.has(request)) return;
    this.recorded.add(request);
    const { method, body = null } = request;
    this.calls.push({ id: this.calls.length + 1, method, path, status, body, at: new Date().toISOString() });
  }
}

function fingerprint({ method, url, headers, sentBody }: FastifyRequest): string {
  return [method, url, headers.authorization, sentBody].join(' ');
}

/** The path by which calls and rules are named, or nothing for what is no call to the bank. */
function bankPath(url: string): string | undefined {
  if (url.startsWith('/api/')) return url.slice('/api'.length);
  return /^\/(cloud|widgets)\//.test(url) ? url : undefined;
}
