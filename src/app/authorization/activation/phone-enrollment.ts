import { DeviceSdkConstants } from '@app/core/constants/device-sdk-constants';
import { callDeviceSecurity } from '@app/core/phone/device-security';
import { getDeviceOS, isNativePlatform } from '@app/core/phone/platform';
import { FACE_BACKEND, RESULT_CODE_USER_CANCELLED } from './enrollment-constants';
import { findKey, type OnboardingStepEvent } from './onboarding-step';
import type { EnrollmentState } from './onboarding-token';

const { SDK_APP_NAME, SDK_COUNTRY } = DeviceSdkConstants;

/** The customer has closed the SDK's camera. */
export class CaptureCancelled extends Error {}

/** What the phone's security SDK does for an activation. Its answers go to the onboarding provider as they are. */
export class PhoneEnrollment {
  private readonly channel = getDeviceOS().toUpperCase();

  constructor(private readonly state: EnrollmentState) {}

  /** Tells who this phone is. */
  async getDeviceStatus(): Promise<string> {
    const answer = await callDeviceSecurity('getDeviceStatusRequest', ...this.describe(SDK_APP_NAME), '');
    const { uuidDevice, deviceFingerprint } = JSON.parse(answer) ?? {};
    Object.assign(this.state, { uuidDevice, deviceFingerprint: deviceFingerprint ?? '-' });
    return answer;
  }

  async begin(): Promise<string> {
    const { appId = '', enrollmentType = '' } = this.state;
    const answer: { uuidDevice: string; os: string } = JSON.parse(
      await callDeviceSecurity(
        'generateInitEnrollmentRequest',
        ...this.describe(appId),
        '',
        '',
        enrollmentType,
      ),
    );
    Object.assign(this.state, { uuidDevice: answer.uuidDevice, os: answer.os });
    return JSON.stringify({ ...answer, faceBackend: FACE_BACKEND });
  }

  processBeginning(event: OnboardingStepEvent): Promise<string> {
    const parameters = event.contextData?.find(({ nombreKey }) => nombreKey === 'enviromentsParams');
    return callDeviceSecurity(
      'processInitEnrollmentResponse',
      ...readContext(event, 'code', 'description', 'serverEnrollmentKey', 'uuidTransaction'),
      JSON.stringify(parameters?.enviromentsParams ?? null),
    );
  }

  /** Opens the SDK's camera. An empty answer is a picture on which nothing can be read. */
  photographDni(side: 'front' | 'back'): Promise<string> {
    const { stepId = '', uuidDevice } = this.state;
    const operation = side === 'front' ? 'retrieveFrontDniData' : 'retrieveBackDniData';
    return capture(operation, SDK_COUNTRY, stepId, uuidDevice, 'true', SDK_COUNTRY);
  }

  async filmFace(): Promise<string> {
    const { stepId = '', uuidDevice, ip } = this.state;
    const device = [uuidDevice, navigator.userAgent.toLowerCase(), '', stepId, 'location', ip, this.channel];
    const answer = await capture('retrieveZoomData', '', '', '', ...device, '', SDK_APP_NAME, '');
    const { faceMap, sessionId } = JSON.parse(answer);
    this.state.face = { faceMap, sessionId };
    return answer;
  }

  async requestFinish(): Promise<string> {
    const answer = await callDeviceSecurity(
      'generateFinishEnrollmentRequest',
      ...this.describe(SDK_APP_NAME),
      '',
    );
    // iPhones wrap it up once more.
    return isNativePlatform('ios') ? JSON.stringify(JSON.parse(JSON.parse(answer).body)) : answer;
  }

  async finish(event: OnboardingStepEvent): Promise<void> {
    const keys = ['code', 'description', 'finalScoring', 'seed', 'serverEnrollmentoKey2'];
    await callDeviceSecurity('processfinishEnrollmentResponse', ...readContext(event, ...keys));
  }

  private describe(appId: string): string[] {
    const { ip, rut, documentType = 'CPA' } = this.state;
    return [this.channel, appId, ip, navigator.userAgent.toLowerCase(), rut, documentType];
  }
}

function readContext(event: OnboardingStepEvent, ...keys: string[]): string[] {
  return keys.map((key) => findKey(event, key) ?? '');
}

async function capture(...call: Parameters<typeof callDeviceSecurity>): Promise<string> {
  try {
    return await callDeviceSecurity(...call);
  } catch (code) {
    throw code === RESULT_CODE_USER_CANCELLED ? new CaptureCancelled() : code;
  }
}
