import { inject, Service } from '@angular/core';
import { DigitalAuthConstants } from '@app/core/constants/digital-auth-constants';
import { DeviceService, getWildField1 } from '@app/core/data/device-service';
import { Environment } from '@app/core/environment/environment';
import { HttpService } from '@app/core/http/http-service';
import { getDeviceOS } from '@app/core/phone/platform';
import type { OnboardingRequest } from './onboarding-request';

/** A transaction that waits for the customer's approval, as this phone answers it. */
export interface TransactionAnswer {
  uuidTransaction: string;
  authId: string;
  /** The SDK's proof that the answer comes from this phone. */
  challengeData: string;
  uuidDevice: string;
  userId: string;
  userType: string;
  appId: string;
  channel: string;
  country: string;
  forwardedIp: string;
  userAgent: string;
}

/** Both codes tell of success: 200, and "00" inside. */
export interface AuthorizationResult {
  code: number;
  message: string;
  data: { code: string; description: string };
}

interface OnboardingResult {
  contextData?: { nombreKey: string; valorKey: string }[];
}

/** The client of the services behind Kelvo: authorization, onboarding, and the bank's own monitor. */
@Service()
export class DigitalAuthService {
  private readonly http = inject(HttpService);
  private readonly device = inject(DeviceService);

  /** The token that the authorization and onboarding services ask for. `operation` names the flow it serves. */
  async getOAuthToken(documentNumber: string, operation = 'ZELMARPIN2', userType = 'CPA'): Promise<string> {
    const { country, channel } = DigitalAuthConstants.DEFAULT_WIDGET_CONFIG_DATA;
    const answer = await this.http.query<{ access_token: string }>('/enrollment/biometrics/token', {
      userId: Number(documentNumber),
      ip: (await this.device.getIP()).ip,
      deviceType: getWildField1(),
      userType,
      event1: 'InitPoliticas',
      localizacion: '00.00,00.00',
      userAgent: navigator.userAgent.toLowerCase(),
      country,
      channel,
      operation,
      os: getDeviceOS().toUpperCase(),
      contextData: '',
    });
    return answer.access_token;
  }

  authorizeTransaction(answer: TransactionAnswer, token: string): Promise<AuthorizationResult> {
    return this.http.post(`${Environment.WIDGET_AUTH}/api/v1/autorizar-transaccion`, {
      ...describe(answer, token),
      country: answer.country,
      challengeData: answer.challengeData,
      authId: answer.authId,
      additionalAuthValues: null,
      additionalChallengeData: null,
      externalSessionId: null,
      signData: null,
      riskEngineData: null,
    });
  }

  rejectTransaction(answer: TransactionAnswer, token: string): Promise<AuthorizationResult> {
    const request = describe(answer, token);
    return this.http.post(`${Environment.WIDGET_AUTH}/api/v1/rechazar-transaccion`, {
      ...request,
      country: 'CHILE',
      commonUserDataRequest: { ...request.commonUserDataRequest, enterpriseCode: 'ZELMAR' },
    });
  }

  /** Tells the bank how an approval ended: a value of `KelvoAuthResults`. */
  saveKelvoData(record: { authResult: string; kelvoFactor: string; userId: string }): Promise<void> {
    return this.http.post('/kelvo/save-auth-data', record);
  }

  getDeviceStatusOnBoardingApi(request: OnboardingRequest): Promise<Record<string, string>> {
    return readContext(this.http.query(`${Environment.WIDGET_ONB_API}/get-device-status`, request));
  }

  blockDeviceOnBoardingApi(request: OnboardingRequest): Promise<Record<string, string>> {
    return readContext(this.http.post(`${Environment.WIDGET_ONB_API}/block-device`, request));
  }
}

async function readContext(answer: Promise<OnboardingResult | null>): Promise<Record<string, string>> {
  const { contextData } = (await answer) ?? {};
  return Object.fromEntries((contextData ?? []).map((entry) => [entry.nombreKey, entry.valorKey]));
}

function describe(answer: TransactionAnswer, token: string) {
  const { uuidDevice, uuidTransaction, channel, appId, forwardedIp, userAgent, userId, userType } = answer;
  return {
    token,
    uuidDevice,
    uuidTransaction,
    commonParamsRequest: { channel, appId, forwaredIp: forwardedIp, userAgent },
    commonUserDataRequest: { userId, userType },
  };
}
