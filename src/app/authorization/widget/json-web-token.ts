import { toBase64, utf8 } from '@app/core/utils/bytes';

/** Signs what a provider's widget is told, with HMAC-SHA256. */
export async function signToken(
  payload: unknown,
  secret: string,
  encodeSignature: (signature: ArrayBuffer) => string = toBase64Url,
): Promise<string> {
  const content = [{ alg: 'HS256', typ: 'JWT' }, payload]
    .map((part) => toBase64Url(utf8(JSON.stringify(part))))
    .join('.');
  const key = await crypto.subtle.importKey('raw', utf8(secret), { name: 'HMAC', hash: 'SHA-256' }, false, [
    'sign',
  ]);
  return `${content}.${encodeSignature(await crypto.subtle.sign('HMAC', key, utf8(content)))}`;
}

export function toBase64Url(bytes: ArrayBuffer | Uint8Array<ArrayBuffer>): string {
  return toBase64(bytes).replace(/\+/g, '-').replace(/\//g, '_').replace(/=+$/, '');
}
