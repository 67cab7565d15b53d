import { createDecipheriv, generateKeyPairSync, privateDecrypt, constants } from 'node:crypto';

const { privateKey, publicKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });

/** Base64 of 256 bytes: the encrypted AES key that every payload begins with. */
const KEY_PART = 344;

export const publicKeyPem = publicKey.export({ type: 'spki', format: 'pem' }).toString();

/** Throws when the payload was not made for this bank. */
export function decryptPayload(payload: string): string {
  const key = privateDecrypt(
    { key: privateKey, padding: constants.RSA_PKCS1_OAEP_PADDING, oaepHash: 'sha1' },
    Buffer.from(payload.slice(0, KEY_PART), 'base64'),
  );
  const decipher = createDecipheriv('aes-128-cbc', key, Buffer.alloc(16));
  const content = Buffer.from(payload.slice(KEY_PART), 'base64');
  return Buffer.concat([decipher.update(content), decipher.final()]).toString('utf8');
}
