import { inject, Service } from '@angular/core';
import { HttpService } from '@app/core/http/http-service';
import { getChannelCode } from '@app/core/phone/platform';
import type { DeviceIdentifier } from '@app/core/session/session-token';
import type { EnrollmentMonitorInput } from './monitor-input-service';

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
    return this.http.post('/enrollment/accountuserhb/SendOTP', body);
  }

  /** 1 right, 711 wrong. */
  validateOTP(body: {
    sessionId: string;
    pin: string;
    monitorInputFront: EnrollmentMonitorInput & { identifier: DeviceIdentifier };
  }): Promise<OtpResult> {
    return this.http.post('/enrollment/accountuserhb/ValidateOTP', body, {
      headers: { Channel: getChannelCode() },
    });
  }

  /** 1 sent. */
  sendOTPIncrementLine(): Promise<OtpResult> {
    return this.http.post('/hbk/promotion/incrementlinehb/sendOTP', {});
  }

  /** 0 sent. */
  sendOTPKwanta(body: { hashCode: string }): Promise<OtpResult> {
    return this.http.post('/financialsoffers/kwanta/send-smsV2', body);
  }
}
