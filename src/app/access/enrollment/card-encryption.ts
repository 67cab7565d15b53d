import { PKCS1_KEM, type PublicKey } from 'micro-rsa-dsa-dh/rsa.js';
import { pemToBytes } from '@app/core/http/request-encryption';
import type { HashedPassword } from '@app/core/session/session-token';
import { parseBigInteger } from '@app/core/utils/big-integer';
import { toBase64, utf8 } from '@app/core/utils/bytes';

export type CardKey = PublicKey;

/** The key with which one person's card travels. Rejects for what is no RSA key. */
export async function readCardKey(pem: string): Promise<CardKey> {
  const algorithm = { name: 'RSA-OAEP', hash: 'SHA-1' };
  const key = await crypto.subtle.importKey('spki', pemToBytes(pem), algorithm, true, ['encrypt']);
  const { n, e } = await crypto.subtle.exportKey('jwk', key);
  return { n: parseBigInteger(n!), e: parseBigInteger(e!) };
}

/** The bank expects PKCS #1 v1.5 here, which browsers don't offer. */
export function encryptCard(pan: string, { keyboardId, hashCodes }: HashedPassword, key: CardKey): string {
  const pin = { KeyboardId: keyboardId, HashCodes: hashCodes };
  return toBase64(Uint8Array.from(PKCS1_KEM.encrypt(key, utf8(JSON.stringify({ pan, pin })))));
}
