import { randomInt, randomUUID } from 'node:crypto';
import { Refusal, type Api } from './api.ts';
import type { Bank } from './bank.ts';
import { publicKeyPem } from './payload.ts';
import type { Customer } from './records.ts';

interface Session {
  customer: Customer;
  accessToken: string;
  refreshToken: string;
  accessDies: number;
  refreshDies: number;
  hash: string;
}

interface HashedPassword {
  keyboardId: string;
  hashCodes: string[];
}

const ACCESS_SECONDS = 300;
const REFRESH_SECONDS = 1800;

/** Keypads, tokens and who holds them. */
export class Sessions {
  private sessions: Session[] = [];
  private readonly keypads = new Map<string, string[]>();

  constructor(bank: Bank) {
    bank.onReset(() => (this.sessions = []));
  }

  findCustomer(accessToken: string): Customer | undefined {
    return this.sessions.find((one) => one.accessToken === accessToken && one.accessDies > Date.now())
      ?.customer;
  }

  issueKeypad(): { id: string; keys: { numericalValue: number; hashCode: string }[] } {
    const id = randomUUID();
    const codes = Array.from({ length: 10 }, () => randomUUID().replaceAll('-', ''));
    this.keypads.set(id, codes);
    const keys = codes.map((hashCode, numericalValue) => ({ numericalValue, hashCode }));
    return { id, keys: keys.sort(() => randomInt(3) - 1) };
  }

  readPassword({ keyboardId, hashCodes }: HashedPassword): string {
    const codes = this.keypads.get(keyboardId) ?? [];
    return hashCodes.map((code) => codes.indexOf(code)).join('');
  }

  open(customer: Customer): object {
    const session = { customer, hash: randomUUID(), ...newTokens() };
    this.sessions.push(session);
    return describe(session);
  }

  /** Each refresh token works once. */
  refresh(refreshToken: string): object {
    const session = this.sessions.find(
      (one) => one.refreshToken === refreshToken && one.refreshDies > Date.now(),
    );
    if (!session)
      throw new Refusal(400, { error: 'invalid_grant', error_description: 'The token is used up' });
    Object.assign(session, newTokens());
    return describe(session);
  }

  revoke(refreshToken: string): void {
    this.sessions = this.sessions.filter((one) => one.refreshToken !== refreshToken);
  }
}

function newTokens(): Pick<Session, 'accessToken' | 'refreshToken' | 'accessDies' | 'refreshDies'> {
  return {
    accessToken: randomUUID(),
    refreshToken: randomUUID(),
    accessDies: Date.now() + ACCESS_SECONDS * 1000,
    refreshDies: Date.now() + REFRESH_SECONDS * 1000,
  };
}

function describe({ customer, accessToken, refreshToken, hash }: Session): object {
  return {
    accessToken,
    refreshToken,
    expiresIn: ACCESS_SECONDS,
    refreshExpiresIn: REFRESH_SECONDS,
    userId: customer.id,
    sessionHash: hash,
    documentNumberEncrypted: Buffer.from(`customer-${customer.id}`).toString('base64'),
  };
}

interface ConnectBody {
  documentType: string;
  documentNumber: string;
  password6: HashedPassword;
}

export function addSessionEndpoints(api: Api, sessions: Sessions): void {
  api.open.get('/config', () => ({ MAINTENANCE: false, MAINTENANCE_MESSAGE: '' }));
  api.open.get('/rsa', () => ({ PUBLIC_KEY: publicKeyPem }));
  api.open.get('/ip', () => ({ ip: '127.0.0.1', country: 'Zora', city: 'Zelmar', isp: 'Sandbox' }));

  api.open.post('/keyboard/deviceidentificator', () => randomInt(1_000_000, 9_999_999));
  api.open.get('/keyboard/get/:identifier', () => sessions.issueKeypad());

  api.open.post<ConnectBody>('/admin/user/connect/token', ({ bank, body }) => {
    const customer = bank.findCustomer(body.documentNumber);
    if (!customer) throw new Refusal(400, { error: '3' });
    if (customer.status === 'blocked') throw new Refusal(400, { error: '15' });
    const known = customer.documentType === body.documentType;
    if (!known || sessions.readPassword(body.password6) !== customer.password)
      throw new Refusal(400, { error: '6' });
    return sessions.open(customer);
  });
  api.open.post<{ refreshToken: string }>('/admin/user/refresh/token', ({ body }) =>
    sessions.refresh(body.refreshToken),
  );
  api.open.post<{ revokeToken: string }>('/admin/user/revoke/token', ({ body }) =>
    sessions.revoke(body.revokeToken),
  );
}
