import { decryptPayload, publicKeyPem } from '../../../../sandbox/payload';
import { Environment } from '@app/core/environment/environment';
import { encryptPayload } from './request-encryption';

describe('an encrypted request', () => {
  beforeEach(() => (Environment.PUBLIC_KEY_PEM = publicKeyPem));

  it.each([
    ['a record', { name: 'LUCÍA ÑAHUI' }, '{"name":"LUCÍA ÑAHUI"}'],
    ['a text as it is', '{"name":"Ñ"}', '{"name":"Ñ"}'],
    ['no body', undefined, 'null'],
  ])('carries %s to the bank, each time in another form', async (_, body, received) => {
    const payloads = [await encryptPayload(body), await encryptPayload(body)];
    expect(payloads.map(decryptPayload)).toEqual([received, received]);
    expect(payloads[0]).not.toBe(payloads[1]);
  });
});
