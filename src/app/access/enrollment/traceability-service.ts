import { inject, Service } from '@angular/core';
import { AppConstants } from '@app/core/constants/app-constants';
import { HttpService } from '@app/core/http/http-service';
import { getChannelCode } from '@app/core/phone/platform';
import type { Person } from '@app/core/session/person';
import type { Applicant } from './applicant';
import { readReason } from './read-reason';

type Step =
  | 'STEP_SEARCH_DOCUMENT'
  | 'STEP_VALIDATE_CODE'
  | 'STEP_VALIDATE_PIN'
  | 'STEP_REGISTER_PASSWORD'
  | 'STEP_CHANGE_PASSWORD';

interface Outcome {
  product?: string;
  productStatus?: string;
  errorCode?: number;
  errorMessage?: string;
}

/** The bank's own record of how far applicants get. Nobody waits for it, and a lost entry changes nothing. */
@Service()
export class TraceabilityService {
  private readonly http = inject(HttpService);

  traceablityEnrollment(person: Person & Partial<Applicant>, step: Step, outcome: Outcome = {}): void {
    const { documentType, documentNumber, contact } = person;
    const { product = null, productStatus = null, errorCode = null, errorMessage = null } = outcome;
    const record = {
      traceId: crypto.randomUUID(),
      channelType: AppConstants.CHANNEL_NAME,
      channelCode: getChannelCode(),
      documentType,
      documentNumber,
      cellPhoneNumber: contact?.mobileNumber ?? '',
      email: contact?.mail ?? '',
      product,
      productStatus,
      errorCode,
      errorMessage,
      step,
      registerDate: new Date(),
    };
    this.http.post('/enrollment/accountuserhb/Traceability', record).catch(() => undefined);
  }

  /** Answers what the work does, and records why it failed. */
  async recordFailure<T>(person: Person, step: Step, work: () => Promise<T>): Promise<T> {
    try {
      return await work();
    } catch (failure) {
      const { code: errorCode, message: errorMessage } = readReason(failure);
      this.traceablityEnrollment(person, step, { errorCode, errorMessage });
      throw failure;
    }
  }
}
