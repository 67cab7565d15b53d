import { Environment } from '@app/core/environment/environment';
import { fromBase64, toBase64, utf8 } from '@app/core/utils/bytes';

const CryptoSizes = {
  /** Characters of the pass text and of the key text, PBKDF2 rounds, and bytes of its output. */
  KEY: 16,
  SALT: 128,
  PASS_ALPHABET: 36,
};

/**
 * The text that travels in place of a request body or an Authorization value: the AES key, encrypted for the
 * bank, followed by the content encrypted with that key, both in base64.
 */
type EncryptedPayload = string;

export async function encryptPayload(content: unknown): Promise<EncryptedPayload> {
  const publicKeyPem = Environment.PUBLIC_KEY_PEM;
  const keyText = await createKeyText();
  const [key, text] = await Promise.all([
    encryptKey(publicKeyPem, keyText),
    encryptContent(content, keyText),
  ]);
  return key + text;
}

async function encryptContent(content: unknown, keyText: string): Promise<string> {
  const text = typeof content === 'string' ? content : JSON.stringify(content ?? null);
  const key = await crypto.subtle.importKey('raw', utf8(keyText), 'AES-CBC', false, ['encrypt']);
  // The bank expects an IV of zeros; the key is never used twice.
  return toBase64(await crypto.subtle.encrypt({ name: 'AES-CBC', iv: new Uint8Array(16) }, key, utf8(text)));
}

export async function encryptKey(publicKeyPem: string, keyText: string): Promise<string> {
  const key = await crypto.subtle.importKey(
    'spki',
    pemToBytes(publicKeyPem),
    { name: 'RSA-OAEP', hash: 'SHA-1' },
    false,
    ['encrypt'],
  );
  return toBase64(await crypto.subtle.encrypt({ name: 'RSA-OAEP' }, key, utf8(keyText)));
}

export function getBasicCredentials(): string {
  return btoa(`${Environment.CLIENT_ID}:${Environment.CLIENT_SECRET}`);
}

export function selectAuthorizationType(token?: string): string {
  return token ? `Bearer ${token}` : `Basic ${getBasicCredentials()}`;
}

async function createKeyText(): Promise<string> {
  const salt = crypto.getRandomValues(new Uint8Array(CryptoSizes.SALT));
  const pass = await crypto.subtle.importKey('raw', utf8(randomText(CryptoSizes.KEY)), 'PBKDF2', false, [
    'deriveBits',
  ]);
  const bits = await crypto.subtle.deriveBits(
    { name: 'PBKDF2', hash: 'SHA-1', salt, iterations: CryptoSizes.KEY },
    pass,
    CryptoSizes.KEY * 8,
  );
  return toBase64(bits).slice(0, CryptoSizes.KEY);
}

/** Base-36 digits, each equally likely: bytes above the last whole multiple of 36 are drawn again. */
function randomText(length: number): string {
  const limit = 256 - (256 % CryptoSizes.PASS_ALPHABET);
  let text = '';
  while (text.length < length) {
    const [byte] = crypto.getRandomValues(new Uint8Array(1));
    if (byte < limit) text += (byte % CryptoSizes.PASS_ALPHABET).toString(CryptoSizes.PASS_ALPHABET);
  }
  return text;
}

export function pemToBytes(pem: string): Uint8Array<ArrayBuffer> {
  return fromBase64(pem.replace(/-----(BEGIN|END) PUBLIC KEY-----|\s/g, ''));
}
