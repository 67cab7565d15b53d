import { DeviceSdkConstants } from '@app/core/constants/device-sdk-constants';

type Operation =
  | 'getDeviceStatusRequest'
  | 'compareSecureData'
  | 'saveSecureData'
  | 'clearEnrollment'
  | 'getMessage'
  | 'getMAC4Auth'
  | 'generateInitEnrollmentRequest'
  | 'processInitEnrollmentResponse'
  | 'generateFinishEnrollmentRequest'
  | 'processfinishEnrollmentResponse'
  | 'retrieveFrontDniData'
  | 'retrieveBackDniData'
  | 'retrieveZoomData';

type Sdk = Record<Operation, (...args: unknown[]) => void>;

/** Asks the phone's device-security SDK, whose answers are texts, most of them JSON. There is none in a browser. */
export function callDeviceSecurity(operation: Operation, ...args: string[]): Promise<string> {
  return new Promise((resolve, reject) => {
    const sdk = (window as unknown as Record<string, Sdk>)[DeviceSdkConstants.SDK_GLOBAL_NAME];
    sdk[operation](...args, resolve, reject);
  });
}
