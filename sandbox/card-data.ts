import { constants, generateKeyPair, type KeyObject, publicEncrypt } from 'node:crypto';
import { promisify } from 'node:util';
import type { Api } from './api.ts';
import type { Authorizations } from './authorizations.ts';
import type { Bank } from './bank.ts';
import { Errands } from './errands.ts';
import type { Card, Customer } from './records.ts';

interface RevealBody {
  sessionId: string;
  keyCard: string;
  authToken: string;
}

const PATH = '/card/credit-card/visualization';
/** What the authorization widget calls the view of a card's data. */
const OPERATION = 'VISUALIZACION_DATOS_TARJETA_01';
const SECONDS_TO_READ = 60;
const INTERNET_PURCHASES_OFF = 26;

const createKeys = promisify(generateKeyPair);

/** A card's number, expiry date and code, encrypted with a key that serves for one reveal. */
export function addCardDataEndpoints(api: Api, bank: Bank, authorizations: Authorizations): void {
  const sessions = new Errands<{ key?: KeyObject }>(bank);

  api.post<RevealBody>(`${PATH}/activate`, ({ customer, body }) =>
    findCard(customer, body)?.internetPurchases
      ? { code: 0, sessionId: sessions.start(customer, {}) }
      : { code: INTERNET_PURCHASES_OFF },
  );

  api.post<RevealBody>(`${PATH}/widget-token`, async ({ customer, body }) => {
    const session = sessions.find(customer, body.sessionId);
    if (!findCard(customer, body)?.internetPurchases) return { code: INTERNET_PURCHASES_OFF };
    const { publicKey, privateKey } = await createKeys('rsa', { modulusLength: 2048 });
    session.key = publicKey;
    const { access_token } = authorizations.issue(customer, OPERATION);
    return { code: 0, access_token, privateKey: writeKey(privateKey) };
  });

  api.post<RevealBody>(`${PATH}/widget-validate`, ({ customer, body }) => {
    const { key } = sessions.find(customer, body.sessionId);
    authorizations.spend(customer, OPERATION, body.authToken);
    const { number, expires, code } = findCard(customer, body)!;
    const encrypt = (text: string) =>
      publicEncrypt({ key: key!, padding: constants.RSA_PKCS1_PADDING }, Buffer.from(text)).toString(
        'base64',
      );
    return {
      code: 0,
      cardNumber: encrypt(number),
      expirationDate: encrypt(expires.replace('/', '')),
      cvv2: encrypt(code),
      maximumViewTime: SECONDS_TO_READ,
    };
  });

  // Whoever rejects it with Kelvo need not be signed in on that phone.
  api.open.post(`${PATH}/monitor-viewcard-failure`, () => ({ code: 0 }));
}

function findCard({ cards }: Customer, { keyCard }: RevealBody): Card | undefined {
  return cards.find(({ number }) => number === keyCard);
}

function writeKey(key: KeyObject): string {
  const { n, e, p, q, dp, dq, qi, d } = key.export({ format: 'jwk' });
  const numbers = { Modulus: n, Exponent: e, P: p, Q: q, DP: dp, DQ: dq, InverseQ: qi, D: d };
  const elements = Object.entries(numbers).map(
    ([name, value]) => `<${name}>${Buffer.from(value!, 'base64url').toString('base64')}</${name}>`,
  );
  return `<?xml version="1.0" encoding="utf-8"?><RSAParameters>${elements.join('')}</RSAParameters>`;
}
