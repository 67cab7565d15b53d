import { DestroyRef, inject, Injectable } from '@angular/core';
import { PasswordEvents } from '@app/core/analytics/events/password-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { DocumentTypes } from '@app/core/environment/document-types';
import { StorageService } from '@app/core/phone/storage-service';
import type { Person } from '@app/core/session/person';
import { StorageKeys } from '@app/core/session/session-keys';

type EventName = keyof typeof PasswordEvents;

/** Reported under the entry's own category; all others share one. */
const ownCategory: EventName[] = [
  'CREATE_PAGE',
  'CREATE_SMS_PAGE',
  'CREATE_BOTTON_RESEND_SMS',
  'CREATE_BOTTON_CONT_SMS',
  'CREATE_BOTTON_NONUMB_SMS',
  'CREATE_BOTTON_METHOD_SMS',
];

/** Events that say nothing of how the customer proves who they are, though it may be known. */
const withoutMethod: EventName[] = [
  'CREATE_PAGE',
  'CREATE_INPUT',
  'CREATE_BOTTON_CONT',
  'CREATE_BOTTON_CANC',
  'CREATE_POP_NO_USER',
  'CREATE_SELECC_PAGE',
  'CREATE_BOTTON_PINPAN',
  'CREATE_POP_NO_NUMBER',
  'CREATE_POP_PIN_INCORRECT',
  'CREATE_POP_PIN_TIME_HERE',
  'CREATE_POP_PIN_BLOCK',
  'CREATE_POP_PIN_SERVER',
  'CANCEL_POP_RETURN',
  'CANCEL_POP_YES',
];

/** Reports how far a visit to the page gets, and by which method. The page provides it. */
@Injectable()
export class EnrollmentEvents {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly storage = inject(StorageService);

  /** The title of what the customer is at. */
  subcategory?: string;
  authMethod?: 'codigo sms' | 'face id';

  constructor() {
    // Later events are other people's.
    inject(DestroyRef).onDestroy(() => void this.storage.remove(StorageKeys.ENROLL_DOCUMENT));
  }

  /** From here on the events count as this person's. */
  identify(documentNumber: string): Promise<void> {
    return this.storage.set(StorageKeys.ENROLL_DOCUMENT, documentNumber);
  }

  push(name: EventName, others?: object): void {
    void this.analytics.pushEntry(PasswordEvents[name], {
      ...(!ownCategory.includes(name) && { category: 'enrolamiento' }),
      ...(this.subcategory && { subcategory: this.subcategory }),
      ...(this.authMethod && !withoutMethod.includes(name) && { auth_method: this.authMethod }),
      ...others,
    });
  }

  /** Who goes back to the choice of a method is only reported with a foreign resident card. */
  pushReturn({ documentType }: Person): void {
    if (documentType === DocumentTypes.FOREIGN_CARD.value) this.push('CREATE_SELECC_PAGE');
  }
}
