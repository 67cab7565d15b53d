import { settings } from '@settings';

/** How the app speaks to the device-security SDK and to the onboarding service behind it. */
export const DeviceSdkConstants = {
  /** The phone shell publishes the SDK under this name. */
  SDK_GLOBAL_NAME: 'idNowSecuritySuite',
  SDK_APP_NAME: 'ZELMAR ZORA',
  SDK_COUNTRY: 'ZORA',
  SDK_SECRET_ARGUMENT: settings.SDK_SECRET_ARGUMENT,
  SDK_SUCCESS_CODE: '00',
  DeviceStatusCodes: { ENROLLED: 'R', BLOCKED: 'B', NOT_FOUND: 'NF', INCOMPLETE: 'I' },
} as const;
