import { PKCS1_KEM, type PrivateKey } from 'micro-rsa-dsa-dh/rsa.js';
import { parseBigInteger } from '@app/core/utils/big-integer';
import { fromBase64 } from '@app/core/utils/bytes';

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
    return String.fromCharCode(...PKCS1_KEM.decrypt(this.key, fromBase64(base64)));
  }
}
