import { fromBase64 } from '@app/core/utils/bytes';
import { keep } from './keep';
import type { PhonePlatform, SimulatedPhone } from './phone';

type Operation = (...args: string[]) => unknown;

/**
 * The device-security SDK, which on a real phone keeps the authenticator's factor and speaks for the device.
 * Every operation takes texts, then a callback for its answer and one for its failure.
 */
export function createSecuritySuite(platform: PhonePlatform, phone: SimulatedPhone) {
  const device = keep('security', { uuid: crypto.randomUUID() });
  const secrets = keep<Record<string, string>>('security.secrets', {});

  const describeDevice: Operation = (
    channel,
    appId,
    forwaredIp,
    userAgent,
    userId,
    userType,
    enterpriseCode,
  ) => ({
    uuidDevice: device.uuid,
    os: platform.toUpperCase(),
    commonParamsRequest: { appId, channel, forwaredIp, userAgent },
    commonUserDataRequest: { enterpriseCode, userId, userType },
    deviceFingerprint: `simulated ${platform}`,
  });
  const capture = (picture: unknown) => {
    const end = phone.capture;
    phone.capture = 'ok';
    if (end === 'cancel') throw 'RESULT_CODE_USER_CANCELLED';
    if (end === 'broken') throw 'RESULT_CODE_ERROR';
    return end === 'blank' ? '' : picture;
  };

  const operations: Record<string, Operation> = {
    getDeviceStatusRequest: describeDevice,
    compareSecureData: (value, key) => secrets[key] === value,
    saveSecureData: (value, key) => {
      secrets[key] = value;
      return 'saved';
    },
    clearEnrollment: () => {
      Object.keys(secrets).forEach((key) => delete secrets[key]);
      return 'cleared';
    },

    /** The sandbox writes a message as the base64 of its JSON. */
    getMessage: (message) => decode(message),
    getMAC4Auth: (_timeout, uuidTransaction) => btoa(`${device.uuid} ${uuidTransaction}`),

    generateInitEnrollmentRequest: describeDevice,
    processInitEnrollmentResponse: () => 'begun',
    // iPhones wrap it up once more.
    generateFinishEnrollmentRequest: () =>
      platform === 'ios' ? { body: JSON.stringify({ request: 'finish' }) } : 'finish',
    processfinishEnrollmentResponse: () => 'finished',
    retrieveFrontDniData: () => capture('front'),
    retrieveBackDniData: () => capture('back'),
    retrieveZoomData: () => capture({ faceMap: 'simulated face', sessionId: crypto.randomUUID() }),
  };

  return Object.fromEntries(
    Object.entries(operations).map(([name, operation]) => [
      name,
      (...args: [...string[], (answer: string) => void, (failure: string) => void]) => {
        const [succeed, fail] = args.slice(-2) as ((answer: string) => void)[];
        setTimeout(() => {
          try {
            const answer = operation(...(args.slice(0, -2) as string[]));
            succeed(typeof answer === 'string' ? answer : JSON.stringify(answer));
          } catch (code) {
            fail(code as string);
          }
        });
      },
    ]),
  );
}

function decode(message: string): unknown {
  try {
    return JSON.parse(new TextDecoder().decode(fromBase64(message)));
  } catch {
    return null;
  }
}
