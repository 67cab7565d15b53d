import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import type { ReceivedCall, Rule } from '../../sandbox/faults.ts';
import type { LedgerEntry, Message } from '../../sandbox/records.ts';

interface State {
  customers: {
    name: string;
    documentType: string;
    documentNumber: string;
    password: string;
    points: number;
    cards: {
      number: string;
      expires: string;
      code: string;
      pin: string;
      line: number;
      used: number;
      blocked: boolean;
      internetPurchases: boolean;
    }[];
    loans: { number: string; debt: number }[];
    accounts: { number: string; cci: string; currency: string; balance: number }[];
  }[];
  entries: LedgerEntry[];
}

/** A bank of the test worker's own, spoken to as a person would through its console. */
export class Sandbox {
  readonly url: string;
  readonly stop: () => void;

  private constructor(url: string, stop: () => void) {
    this.url = url;
    this.stop = stop;
  }

  static async start(): Promise<Sandbox> {
    const main = join(import.meta.dirname, '../../sandbox/main.ts');
    const server = spawn(process.execPath, [main], { env: { ...process.env, PORT: '0' } });
    server.stderr.pipe(process.stderr);
    const [text] = await once(server.stdout, 'data');
    const url = /http:\/\/localhost:\d+/.exec(String(text))?.[0];
    if (!url) throw new Error(`The sandbox did not start: ${text}`);
    return new Sandbox(url, () => server.kill());
  }

  state = () => this.get<State>('state');
  messages = () => this.get<Message[]>('messages');
  calls = () => this.get<ReceivedCall[]>('calls');
  reset = () => this.post('reset');
  /** Disturbs the next calls whose path begins with `rule.path`. */
  rule = (rule: Rule) => this.post('rules', rule);
  /** Answers the calls that a rule holds: until then a journey sees the app wait. */
  release = () => this.post('release');
  /** Ends all rules. How many calls a page sends until then may depend on the machine. */
  recover = () => this.post('recover');

  /** Waits for so many calls to the path: a page that is left before can take one back unsent. */
  async receive(path: string, times = 1): Promise<void> {
    const isTo = (call: ReceivedCall) => call.path.startsWith(path);
    while ((await this.calls()).filter(isTo).length < times) await setTimeout(50);
  }

  /** Changes fields of a cloud document, or creates it; `null` removes it. */
  document = (path: string, data: object | null) => this.post('documents', { path, data });
  /** Answers whether a phone on which the customer has signed in has got the message; `tap` opens it there. */
  reach = (documentNumber: string, message: object) =>
    this.post('push', { documentNumber, message }).then(
      () => true,
      () => false,
    );

  /** Waits for the phone: the app makes it known a moment after the sign-in. */
  async push(documentNumber: string, message: object): Promise<void> {
    while (!(await this.reach(documentNumber, message))) await setTimeout(100);
  }

  /** Lets a phone approve the customer's transactions, as an activation of Kelvo does. */
  enrollPhone = (phone: { documentNumber: string; uuidDevice: string; fcmToken: string }) =>
    this.post('kelvo', phone);

  private async get<T>(call: string): Promise<T> {
    return (await fetch(`${this.url}/sandbox/${call}`)).json() as Promise<T>;
  }

  private async post(call: string, body: object = {}): Promise<void> {
    const answer = await fetch(`${this.url}/sandbox/${call}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    });
    if (!answer.ok) throw new Error(`/sandbox/${call} answered ${answer.status}`);
  }
}
