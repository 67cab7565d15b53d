import { inject, Service } from '@angular/core';
import { DeviceSdkConstants } from '@app/core/constants/device-sdk-constants';
import { DigitalAuthConstants } from '@app/core/constants/digital-auth-constants';
import { callDeviceSecurity } from '@app/core/phone/device-security';
import { DeviceService } from '@app/core/phone/device-service';
import { getDeviceOS } from '@app/core/phone/platform';
import { completeList } from '@app/core/utils/shapes';
import { KelvoDeviceMarkers } from './activation/enrollment-constants';
import { DigitalAuthService } from './digital-auth-service';
import type { OnboardingRequest } from './onboarding-request';
import type { WidgetTransactionDataRow } from './widget/transaction-data';

/** What the SDK says of this phone, ready for the onboarding service. */
type DeviceRecord = Omit<OnboardingRequest, 'token'> & { deviceFingerprint: string };

const { SDK_APP_NAME, SDK_SECRET_ARGUMENT, SDK_SUCCESS_CODE, DeviceStatusCodes } = DeviceSdkConstants;

/** The phones on which a customer has Kelvo: this one through its security SDK, all of them through the onboarding service. */
@Service()
export class IdnowService {
  private readonly digitalAuth = inject(DigitalAuthService);
  private readonly device = inject(DeviceService);

  /** This phone's id, if Kelvo was activated on it since the app has started. */
  activatedDevice = '';

  /** Whether a phone is enrolled for Kelvo: the given one, or this one, whose id then comes with the answer. */
  async getDeviceStatus(
    documentNumber: string,
    uuidDevice?: string,
  ): Promise<{ isEnrolled: boolean; uuidDeviceReturn: string }> {
    const request = await this.createRequest(documentNumber, uuidDevice);
    const { code, status } = await this.digitalAuth.getDeviceStatusOnBoardingApi(request);
    const isKnown = code === SDK_SUCCESS_CODE && status?.toUpperCase() === DeviceStatusCodes.ENROLLED;
    // An activation that broke off at its very end is known there, but this phone can't approve anything.
    const isComplete = !!uuidDevice || (await this.isActivationComplete());
    // Taken for a removed one, this phone would lose its Kelvo.
    if (!uuidDevice && isComplete && !code) throw new Error('The service says nothing of this phone');
    return { isEnrolled: isKnown && isComplete, uuidDeviceReturn: request.uuidDevice };
  }

  /** Ends Kelvo on a phone. Rejects while the phone could still approve transactions. */
  async blockDevice(documentNumber: string, uuidDevice: string): Promise<void> {
    const request = await this.createRequest(documentNumber, uuidDevice);
    const { code } = await this.digitalAuth.blockDeviceOnBoardingApi(request);
    if (code === SDK_SUCCESS_CODE) return;
    const { isEnrolled } = await this.getDeviceStatus(documentNumber, uuidDevice);
    if (isEnrolled) throw new Error('The device is still enrolled');
  }

  async getDeviceStatusSDK(documentNumber: string): Promise<DeviceRecord> {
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

  private async createRequest(documentNumber: string, uuidDevice?: string): Promise<OnboardingRequest> {
    const device = uuidDevice
      ? await this.describeDevice(documentNumber, uuidDevice)
      : await this.getDeviceStatusSDK(documentNumber);
    return {
      token: await this.digitalAuth.getOAuthToken(documentNumber),
      commonParamsRequest: device.commonParamsRequest,
      commonUserDataRequest: device.commonUserDataRequest,
      uuidDevice: device.uuidDevice,
    };
  }

  private async describeDevice(
    documentNumber: string,
    uuidDevice: string,
  ): Promise<Omit<OnboardingRequest, 'token'>> {
    const { channel, userType, enterpriseCode } = DigitalAuthConstants.IDNOW_SERVICES_DATA;
    const { ip } = await this.device.getIP();
    return {
      commonParamsRequest: { appId: SDK_APP_NAME, channel, forwaredIp: ip, userAgent: navigator.userAgent },
      commonUserDataRequest: { enterpriseCode, userId: documentNumber, userType },
      uuidDevice,
    };
  }
}
