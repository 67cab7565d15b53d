import { createHmac } from 'node:crypto';
import { createStepToken, type EnrollmentState } from './onboarding-token';

const state: EnrollmentState = {
  rut: '45871236',
  tokenIntrospect: 'session',
  token: 'onboarding',
  ip: '127.0.0.1',
  os: 'ANDROID',
  uuidDevice: 'device',
  deviceFingerprint: 'print',
};

async function read(step: string, changes: Partial<EnrollmentState> = {}) {
  const token = await createStepToken({ ...state, ...changes }, step, 'payload', 'mobile', 'clave-ñ');
  const [header, claims, signature] = token.split('.');
  const digest = createHmac('sha256', 'clave-ñ').update(`${header}.${claims}`).digest('base64');
  expect(signature).toBe(Buffer.from(digest).toString('base64url'));
  return JSON.parse(Buffer.from(claims, 'base64url').toString());
}

it.each([
  ['ENROLLMENTBYCONTEXT', 'print'],
  ['OTP', ''],
  ['SISTEMA', undefined],
])(
  'tells the fingerprint of the device at the step that asks for it: %s',
  async (step, deviceFingerprint) => {
    expect((await read(step)).deviceFingerprint).toBe(deviceFingerprint);
  },
);

it('tells of a face only when all of it is known', async () => {
  const keys = [{ key: 'sessionId' }, { key: 'facemap' }];
  expect((await read('OTP', { face: { sessionId: 'a' } })).additionalsParams).toEqual(keys);
  const { additionalsParams } = await read('OTP', { face: { sessionId: 'a', faceMap: 'b' } });
  expect(additionalsParams).toEqual([
    { key: 'sessionId', value: 'a' },
    { key: 'facemap', value: 'b' },
  ]);
});
