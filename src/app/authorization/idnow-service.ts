import { inject, Service } from '@angular/core';
import { DeviceSdkConstants } from '@app/core/constants/device-sdk-constants';
import { DigitalAuthConstants } from '@app/core/constants/digital-auth-constants';
import { DeviceService } from '@app/core/data/device-service';
import { callDeviceSecurity } from '@app/core/phone/device-security';
import { getDeviceOS } from '@app/core/phone/platform';
import { completeList } from '@app/core/utils/shapes';
import { KelvoDeviceMarkers } from './activation/enrollment-constants';
import { DigitalAuthService } from './digital-auth-service';
import type { OnboardingRequest } from './onboarding-request';
import type { WidgetTransactionDataRow } from './widget/transaction-data';

/** A phone, as the onboarding service asks for it. */
type DeviceFacts = Omit<OnboardingRequest, 'token'>;

const { SDK_APP_NAME, SDK_SECRET_ARGUMENT, SDK_SUCCESS_CODE, DeviceStatusCodes } = DeviceSdkConstants;

/** The only words by which a phone has no Kelvo. */
const GONE: unknown[] = [
  DeviceStatusCodes.BLOCKED,
  DeviceStatusCodes.NOT_FOUND,
  DeviceStatusCodes.INCOMPLETE,
];

/** The phones on which a customer has Kelvo: this one through its security SDK, all of them through the onboarding service. */
@Service()
export class IdnowService {
  private readonly digitalAuth = inject(DigitalAuthService);
  private readonly device = inject(DeviceService);

  /** This phone's id, if Kelvo was activated on it since the app has started. */
  activatedDevice = '';

  /**
   * Whether a phone is enrolled for Kelvo: the given one, or this one, whose id then comes with the answer. Rejects while
   * nobody knows: taken for a removed one, a phone would lose its Kelvo. Callers may have a token already.
   */
  async getDeviceStatus(
    documentNumber: string,
    uuidDevice?: string,
    token?: string,
  ): Promise<{ isEnrolled: boolean; uuidDeviceReturn: string }> {
    const device = await this.describeDevice(documentNumber, uuidDevice);
    const answerWith = (isEnrolled: boolean) => ({ isEnrolled, uuidDeviceReturn: device.uuidDevice });
    // An activation that broke off at its very end is known there, but this phone can't approve anything.
    if (!uuidDevice && !(await this.isActivationComplete())) return answerWith(false);
    token ??= await this.digitalAuth.getOAuthToken(documentNumber);
    const { code, status } = await this.digitalAuth.getDeviceStatusOnBoardingApi({ token, ...device });
    const word = status?.toUpperCase();
    if (code === SDK_SUCCESS_CODE && word === DeviceStatusCodes.ENROLLED) return answerWith(true);
    if (GONE.includes(word)) return answerWith(false);
    throw new Error('The service does not say whether the phone has Kelvo');
  }

  /** Ends Kelvo on a phone. Rejects while the phone could still approve transactions. */
  async blockDevice(documentNumber: string, uuidDevice: string): Promise<void> {
    const [device, token] = await Promise.all([
      this.describeDevice(documentNumber, uuidDevice),
      this.digitalAuth.getOAuthToken(documentNumber),
    ]);
    // A lost answer tells as little as a refusal.
    const answer = await this.digitalAuth
      .blockDeviceOnBoardingApi({ token, ...device })
      .catch(() => undefined);
    if (answer?.['code'] === SDK_SUCCESS_CODE) return;
    const { isEnrolled } = await this.getDeviceStatus(documentNumber, uuidDevice, token);
    if (isEnrolled) throw new Error('The device is still enrolled');
  }

  async getDeviceStatusSDK(documentNumber: string): Promise<DeviceFacts> {
    const answer = await callDeviceSecurity(
      'getDeviceStatusRequest',
      getDeviceOS().toUpperCase(),
      SDK_APP_NAME,
      (await this.device.getIP()).ip,
      navigator.userAgent,
      documentNumber,
      DigitalAuthConstants.DEFAULT_WIDGET_CONFIG_DATA.userType,
      '',
    );
    return JSON.parse(answer);
  }

  /** The rows of a transaction that the customer is asked to approve. Only this phone can read them. */
  async openMessage(message: string): Promise<WidgetTransactionDataRow[]> {
    const { publicParts } = JSON.parse(await callDeviceSecurity('getMessage', message)) ?? {};
    return completeList<WidgetTransactionDataRow>(publicParts, { key: '' });
  }

  /** The proof that an approval comes from this phone. Good for that transaction alone. */
  getChallenge(timeout: string, uuidTransaction: string): Promise<string> {
    return callDeviceSecurity('getMAC4Auth', timeout, uuidTransaction);
  }

  /** Whether the phone's secure store holds this value under the key. The value itself never comes out. */
  async compareSecureData(value: string, key: string): Promise<boolean> {
    return JSON.parse(await callDeviceSecurity('compareSecureData', value, key, SDK_SECRET_ARGUMENT));
  }

  isActivationComplete(): Promise<boolean> {
    return this.compareSecureData(KelvoDeviceMarkers.ACTIVE, KelvoDeviceMarkers.KEY);
  }

  async saveSecureData(value: string, key: string): Promise<void> {
    await callDeviceSecurity('saveSecureData', value, key, SDK_SECRET_ARGUMENT);
  }

  /** Drops Kelvo from this phone's SDK. The onboarding service hears of it only through `blockDevice`. */
  async clearEnrollmentIdNow(): Promise<void> {
    await callDeviceSecurity('clearEnrollment');
  }

  /** This phone speaks for itself. */
  private async describeDevice(documentNumber: string, uuidDevice?: string): Promise<DeviceFacts> {
    if (!uuidDevice) {
      const here = await this.getDeviceStatusSDK(documentNumber);
      const { commonParamsRequest, commonUserDataRequest } = here;
      return { commonParamsRequest, commonUserDataRequest, uuidDevice: here.uuidDevice };
    }
    const { channel, userType, enterpriseCode } = DigitalAuthConstants.IDNOW_SERVICES_DATA;
    const { ip } = await this.device.getIP();
    return {
      commonParamsRequest: { appId: SDK_APP_NAME, channel, forwaredIp: ip, userAgent: navigator.userAgent },
      commonUserDataRequest: { enterpriseCode, userId: documentNumber, userType },
      uuidDevice,
    };
  }
}
