import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { Bank } from './bank.ts';

export interface Rule {
  method?: string;
  path: string;
  times?: number;
  delayMs?: number;
  /** Until `release`, however long that takes. */
  held?: boolean;
  status?: number;
  body?: unknown;
  /** "line" breaks before the answer begins: the browser then silently sends the request again. */
  drop?: 'request' | 'answer' | 'line';
}

type ActiveRule = Rule & { id: number; times: number };

export interface ReceivedCall {
  id: number;
  method: string;
  path: string;
  /** 0 while no answer has gone out, and for good when it was cut off. */
  status: number;
  body: unknown;
  at: string;
}

/** Records every call to the bank, its cloud and its widgets, and lets a test or a person disturb the next ones. */
export class Faults {
  rules: ActiveRule[] = [];
  calls: ReceivedCall[] = [];

  private added = 0;
  private readonly records = new WeakMap<FastifyRequest, ReceivedCall>();
  private readonly releases = new Set<() => void>();
  private readonly answersToLose = new WeakMap<FastifyRequest, (reply: FastifyReply) => void>();

  constructor(server: FastifyInstance, bank: Bank) {
    bank.onReset(() => {
      this.calls = [];
      this.recover();
    });
    server.addHook('preHandler', (request, reply) => this.disturb(request, reply));
    server.addHook('onSend', (request, reply, payload, done) => {
      const lose = this.answersToLose.get(request);
      if (lose) lose(reply);
      else done(null, payload);
    });
    server.addHook('onResponse', async (request, reply) => {
      // A request whose body can't be read gets its answer before any handler.
      const call = this.records.get(request) ?? this.record(request);
      if (call) call.status = reply.statusCode;
    });
  }

  addRule(rule: Rule): void {
    this.rules.push({ ...rule, id: ++this.added, times: rule.times ?? 1 });
  }

  removeRule(id: number): void {
    this.rules = this.rules.filter((rule) => rule.id !== id);
  }

  /** Lets go of every held call, also of those that are still on their way. */
  release(): void {
    this.rules.forEach((rule) => (rule.held = false));
    this.releases.forEach((release) => release());
    this.releases.clear();
  }

  /** Ends every rule: what comes from now on is left alone. */
  recover(): void {
    this.release();
    this.rules = [];
  }

  private async disturb(request: FastifyRequest, reply: FastifyReply): Promise<void> {
    // A request that no file answers passes here a second time.
    if (this.records.has(request)) return;
    const call = this.record(request);
    const rule = call && this.rules.find((one) => one.times > 0 && matches(one, call));
    if (!rule) return;
    rule.times -= 1;
    if (rule.delayMs) await new Promise((resolve) => setTimeout(resolve, rule.delayMs!));
    if (rule.held) await new Promise<void>((resolve) => this.releases.add(resolve));
    // What was asked before a reset does nothing after it.
    const isOver = !this.calls.includes(call);
    if (isOver || rule.drop === 'request') return cut(reply);
    if (rule.drop) this.answersToLose.set(request, rule.drop === 'line' ? breakLine : cut);
    if (rule.status || rule.body !== undefined) {
      await reply
        .code(rule.status ?? 200)
        .type('application/json')
        .send(JSON.stringify(rule.body ?? null));
    }
  }

  private record(request: FastifyRequest): ReceivedCall | undefined {
    const path = bankPath(request.url);
    if (path === undefined) return undefined;
    const { method, body = null } = request;
    const call = { id: this.calls.length + 1, method, path, status: 0, body, at: new Date().toISOString() };
    this.calls.push(call);
    this.records.set(request, call);
    return call;
  }
}

function matches({ method, path }: Rule, call: ReceivedCall): boolean {
  return call.path.startsWith(path) && (!method || method.toUpperCase() === call.method);
}

/**
 * Cuts the connection in the middle of an answer, so that the request is not sent again. An event stream connects anew
 * only after one of its own kind.
 */
function cut(reply: FastifyReply): void {
  reply.hijack();
  reply.raw.writeHead(200, { 'Content-Type': 'text/event-stream', 'Content-Length': 1 }).flushHeaders();
  reply.raw.socket?.destroySoon();
}

function breakLine(reply: FastifyReply): void {
  reply.hijack();
  reply.raw.socket?.destroy();
}

/** The path by which calls and rules are named, or nothing for what is no call to the bank. */
function bankPath(url: string): string | undefined {
  if (url.startsWith('/api/')) return url.slice('/api'.length);
  return /^\/(cloud|widgets)\//.test(url) ? url : undefined;
}
