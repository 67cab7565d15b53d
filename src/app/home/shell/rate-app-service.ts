import { inject, Service } from '@angular/core';
import { AuthService } from '@app/core/auth/auth-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { openAppStore } from '@app/core/phone/app-store';
import { isNative, isNativePlatform } from '@app/core/phone/platform';
import { RATE_APP_MODAL } from '@app/shared/modal/messages/session-messages';
import { ModalService } from '@app/shared/modal/modal-service';

const DAY_MS = 86_400_000;

/** For how many days the customer is left alone after an answer. */
const restDays: Partial<Record<string, number>> = {
  [AppConstants.MODAL_PRIMARY_PRESSED]: 60,
  [AppConstants.MODAL_SECONDARY_PRESSED]: 15,
};

/** Kept in local storage under the customer's user id. */
interface RatingRecord {
  user: string;
  ratyng: true;
  date: string;
}

/** Invites a phone's customer to rate the app as they leave. */
@Service()
export class RateAppService {
  private readonly auth = inject(AuthService);
  private readonly modals = inject(ModalService);

  /** Resolves when the customer has answered, or at once when they did so lately. */
  async rateAppAlert(): Promise<void> {
    const user = this.auth.getUserIdToken();
    if (!isNative() || !user || isResting(user)) return;
    const answer = await this.modals.open({
      ...RATE_APP_MODAL,
      message: RATE_APP_MODAL.message(isNativePlatform('ios') ? 'App Store' : 'Play Store'),
    });
    const days = answer && restDays[answer];
    if (!days) return;
    const record: RatingRecord = {
      user,
      ratyng: true,
      date: new Date(Date.now() + days * DAY_MS).toISOString(),
    };
    localStorage.setItem(user, JSON.stringify(record));
    if (answer === AppConstants.MODAL_PRIMARY_PRESSED) void openAppStore();
  }
}

function isResting(user: string): boolean {
  const record = JSON.parse(localStorage.getItem(user) ?? 'null') as RatingRecord | null;
  return record?.user === user && new Date(record.date) > new Date();
}
