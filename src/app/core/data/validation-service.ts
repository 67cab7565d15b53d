import { inject, Service } from '@angular/core';
import { HttpService } from '@app/core/http/http-service';
import { getChannelCode } from '@app/core/phone/platform';
import type { DeviceIdentifier } from '@app/core/session/session-token';
import type { EnrollmentMonitorInput } from './monitor-input-service';

/** How often something was tried, and how often it may be. */
export interface AttemptCount {
  countNumber?: number | null;
  /** Without one there is no limit. */
  maxNumberAttemps?: number | null;
}

/** Below 0 once there was one too many. */
export function countAttemptsLeft({ countNumber, maxNumberAttemps }: AttemptCount): number {
  return (maxNumberAttemps ?? Infinity) - (countNumber ?? 0);
}

/** What a code means is each call's own; see there. The attempts are the codes sent so far. */
export interface OtpResult extends AttemptCount {
  code?: number | string;
  message?: string;
  errorMessage?: string;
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
