import { inject, Service } from '@angular/core';
import { Environment } from '@app/core/environment/environment';
import { HttpService } from '@app/core/http/http-service';
import type { EnrollmentMonitorInput } from '@app/core/phone/monitor-input';
import { getChannelCode } from '@app/core/phone/platform';
import type { DeviceIdentifier } from '@app/core/session/session-token';

/** What a code means is each call's own; see there. */
export interface OtpResult {
  code?: number | string;
  message?: string;
  errorMessage?: string;
  /** Codes sent so far, and how many may be sent. */
  countNumber?: number;
  maxNumberAttemps?: number;
}

/** Sends and checks the six-digit codes that confirm an operation by SMS. */
@Service()
export class ValidationService {
  private readonly http = inject(HttpService);

  /** 1 sent. `processType`: "0" for a first password, "1" for a forgotten one. */
  sendOTPEnrollment(body: { sessionId: string; processType: '0' | '1' }): Promise<OtpResult> {
    return this.post('/enrollment/accountuserhb/SendOTP', body);
  }

  /** 1 right, 711 wrong. */
  validateOTP(body: {
    sessionId: string;
    pin: string;
    monitorInputFront: EnrollmentMonitorInput & { identifier: DeviceIdentifier };
  }): Promise<OtpResult> {
    return this.post('/enrollment/accountuserhb/ValidateOTP', body, channelHeader());
  }

  /** 1 sent. */
  sendOTPIncrementLine(): Promise<OtpResult> {
    return this.post('/hbk/promotion/incrementlinehb/sendOTP', {});
  }

  /** 0 sent. */
  sendOTPKwanta(body: { hashCode: string }): Promise<OtpResult> {
    return this.post('/financialsoffers/kwanta/send-smsV2', body);
  }

  private post(path: string, body: object, headers?: Record<string, string>): Promise<OtpResult> {
    return this.http.post(Environment.BASE_BACKEND_WORKER + path, body, { headers });
  }
}

function channelHeader(): { Channel: string } {
  return { Channel: getChannelCode() };
}
