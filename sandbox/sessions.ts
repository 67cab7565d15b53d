import { createHash, randomInt, randomUUID } from 'node:crypto';
import { Refusal, type Api } from './api.ts';
import type { Bank } from './bank.ts';
import { publicKeyPem } from './payload.ts';
import type { Customer } from './records.ts';

interface Session {
  customer: Customer;
  /** Older access tokens stay good until they run out: requests may still be on their way with them. */
  access: { token: string; dies: number }[];
  refreshToken: string;
  refreshDies: number;
  hash: string;
}

export interface HashedPassword {
  keyboardId: string;
  hashCodes: string[];
}

const ACCESS_SECONDS = 300;
const REFRESH_SECONDS = 1800;

/** Who is signed in, with which tokens. A customer has one session at a time. */
export class Sessions {
  private sessions: Session[] = [];
  private readonly cloudTokens = new Map<string, Customer>();
  private readonly bank: Bank;

  constructor(bank: Bank) {
    this.bank = bank;
    bank.onReset(() => (this.sessions = []));
  }

  findCustomer(accessToken: string): Customer | undefined {
    const now = Date.now();
    return this.sessions.find(({ access }) =>
      access.some(({ token, dies }) => token === accessToken && dies > now),
    )?.customer;
  }

  /** The cloud's tokens outlive the session: a device learns from the cloud that another one took over. */
  findCloudCustomer(cloudToken: string): Customer | undefined {
    return this.cloudTokens.get(cloudToken);
  }

  open(customer: Customer): object {
    const other = this.sessions.find((one) => one.customer === customer && one.refreshDies > Date.now());
    if (other) {
      const { refreshToken } = other;
      throw new Refusal(400, { error: '20', error_description: JSON.stringify({ refreshToken }) });
    }
    const session = { customer, hash: randomUUID(), access: [], refreshToken: '', refreshDies: 0 };
    this.sessions.push(session);
    this.bank.documents.set(`activeSessions/${customer.documentNumber}`, { hash: session.hash });
    const fbSession = randomUUID();
    this.cloudTokens.set(fbSession, customer);
    return { ...renew(session), fbSession };
  }

  /** Each refresh token works once. */
  refresh(refreshToken: string): object {
    const session = this.sessions.find(
      (one) => one.refreshToken === refreshToken && one.refreshDies > Date.now(),
    );
    if (!session) {
      throw new Refusal(400, { error: 'invalid_grant', error_description: 'The token is used up' });
    }
    return renew(session);
  }

  revoke(refreshToken: string): void {
    this.sessions = this.sessions.filter((one) => one.refreshToken !== refreshToken);
  }
}

/** Gives the session new tokens, and answers what the app learns of them. */
function renew(session: Session): object {
  const now = Date.now();
  const accessToken = randomUUID();
  session.access.push({ token: accessToken, dies: now + ACCESS_SECONDS * 1000 });
  session.refreshToken = randomUUID();
  session.refreshDies = now + REFRESH_SECONDS * 1000;
  return {
    accessToken,
    refreshToken: session.refreshToken,
    expiresIn: ACCESS_SECONDS,
    refreshExpiresIn: REFRESH_SECONDS,
    userId: session.customer.id,
    sessionHash: session.hash,
    documentNumberEncrypted: Buffer.from(`customer-${session.customer.id}`).toString('base64'),
  };
}

/**
 * The code that stands for a digit on a keypad. It follows from the keypad's id, so that codes which a phone keeps for
 * its next sign-in outlive a restart of the sandbox.
 */
function keypadCode(keyboardId: string, digit: number): string {
  return createHash('sha256').update(`${keyboardId} ${digit}`).digest('hex').slice(0, 32);
}

function issueKeypad(identifier: string): object {
  const id = `${identifier}-${randomInt(1_000_000, 9_999_999)}`;
  const keys = Array.from({ length: 10 }, (_, digit) => ({
    numericalValue: digit,
    hashCode: keypadCode(id, digit),
  }));
  return { id, keys: keys.sort((one, other) => one.hashCode.localeCompare(other.hashCode)) };
}

/** Codes of another keypad come out as what is no digit. */
export function readPassword({ keyboardId, hashCodes }: HashedPassword): string {
  const codes = Array.from({ length: 10 }, (_, digit) => keypadCode(keyboardId, digit));
  return hashCodes.map((code) => codes.indexOf(code)).join('');
}

interface ConnectBody {
  documentType: string;
  documentNumber: string;
  password6: HashedPassword;
}

export function addSessionEndpoints(api: Api, sessions: Sessions): void {
  api.open.get('/config', () => ({ MAINTENANCE: false, MAINTENANCE_MESSAGE: '' }));
  api.open.get('/rsa', () => ({ PUBLIC_KEY: publicKeyPem }));
  api.open.get('/user/health', () => 'OK');
  api.open.get('/ip', () => ({ ip: '127.0.0.1', country: 'Zora', city: 'Zelmar', isp: 'Sandbox' }));

  api.open.post('/keyboard/deviceidentificator', () => randomInt(2 ** 31, 2 ** 32));
  api.open.get('/keyboard/get/:identifier', ({ params }) => issueKeypad(params['identifier']));

  api.open.post<ConnectBody>('/admin/user/connect/token', ({ bank, body }) => {
    const customer = bank.findCustomer(body.documentNumber);
    if (!customer?.password) throw new Refusal(400, { error: '3' });
    if (customer.status === 'blocked') throw new Refusal(400, { error: '15' });
    const known = customer.documentType === body.documentType;
    if (!known || readPassword(body.password6) !== customer.password) throw new Refusal(400, { error: '6' });
    return sessions.open(customer);
  });
  api.open.post<{ refreshToken: string }>('/admin/user/refresh/token', ({ body }) =>
    sessions.refresh(body.refreshToken),
  );
  api.open.post<{ revokeToken: string }>('/admin/user/revoke/token', ({ body }) =>
    sessions.revoke(body.revokeToken),
  );
}
