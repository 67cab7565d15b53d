import { inject, Service } from '@angular/core';
import { SERVER_TIME } from '@app/core/cloud/cloud-backend';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { AppConstants } from '@app/core/constants/app-constants';
import type { MappedHttpError } from '@app/core/http/error-interceptor';
import { findUserId } from '@app/core/session/session-values';

interface LoggedCall {
  /** Where the cloud keeps the record. */
  collection: string;
  request: object;
  /** What else the record says. */
  fields?: object;
  /** Whether a call that failed is noted too. A text stands in place of the failure's own. */
  failures?: boolean | string;
}

/** Notes what the bank answered to requests about loans. No caller waits for it or hears of its faults. */
@Service()
export class ResponseLog {
  private readonly cloud = inject(FirebaseService);

  /** Hands the outcome of the call on as it is. */
  async follow<T extends object>(call: Promise<T>, options: LoggedCall): Promise<T> {
    const { collection, request, fields, failures = true } = options;
    // Asked now: when the answer comes, the customer may have left.
    const userId = findUserId();
    const note = (outcome: object) =>
      this.write(collection, userId, { ...fields, requestBody: request, ...outcome });
    try {
      const answer = await call;
      note(answer);
      return answer;
    } catch (failure) {
      const { message = AppConstants.GENERIC_ERROR_TEXT } = failure as MappedHttpError;
      if (failures) note({ failed: true, error: failures === true ? message : failures });
      throw failure;
    }
  }

  add(collection: string, record: object): void {
    this.write(collection, findUserId(), record);
  }

  private write(collection: string, userId: string | undefined, record: object): void {
    if (!userId) return;
    const entry = { userId, createdAt: SERVER_TIME, ...withoutSecrets(record) };
    this.cloud.addTiramoKwantaServiceResponse(entry, collection);
  }
}

const SECRETS = ['pinSms', 'pinSMS', 'authToken'];
const CARD_NUMBER = /^\d{13,19}$/;

/** A copy without codes and tokens, and with no more of a card's number than its last four digits. */
function withoutSecrets(record: object): object {
  return JSON.parse(
    JSON.stringify(record, (key, value) => {
      if (SECRETS.includes(key)) return undefined;
      return typeof value === 'string' && CARD_NUMBER.test(value) ? value.slice(-4) : value;
    }),
  );
}
