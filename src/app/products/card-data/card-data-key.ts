import { PKCS1_KEM, type PrivateKey } from 'micro-rsa-dsa-dh/rsa.js';

/** The RSA key of one reveal, which the bank sends as XML with its numbers in base64. It is never stored. */
export class CardDataKey {
  private readonly key: PrivateKey;

  constructor(xml: string) {
    const numbers = new DOMParser().parseFromString(xml, 'text/xml');
    const read = (name: string) =>
      parseBigInteger(numbers.querySelector(`RSAParameters > ${name}`)?.textContent ?? '');
    this.key = { n: read('Modulus'), d: read('D') };
  }

  decrypt(base64: string): string {
    return String.fromCharCode(...PKCS1_KEM.decrypt(this.key, readBytes(base64)));
  }
}

function parseBigInteger(base64: string): bigint {
  const digits = Array.from(readBytes(base64), (byte) => byte.toString(16).padStart(2, '0'));
  return BigInt(`0x${digits.join('')}`);
}

function readBytes(base64: string): Uint8Array {
  return Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
}
