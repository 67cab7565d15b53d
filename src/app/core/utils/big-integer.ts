/** Of the numbers that make an RSA key, in base64 or base64url. */
export function parseBigInteger(base64: string): bigint {
  const bytes = atob(base64.replace(/-/g, '+').replace(/_/g, '/'));
  const digits = Array.from(bytes, (byte) => byte.charCodeAt(0).toString(16).padStart(2, '0'));
  return BigInt(`0x${digits.join('')}`);
}
