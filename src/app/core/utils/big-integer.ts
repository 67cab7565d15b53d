import { fromBase64 } from './bytes';

/** Reads one of the numbers that make an RSA key, in base64 or base64url. */
export function parseBigInteger(base64: string): bigint {
  const bytes = fromBase64(base64.replace(/-/g, '+').replace(/_/g, '/'));
  const digits = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0'));
  return BigInt(`0x${digits.join('')}`);
}
