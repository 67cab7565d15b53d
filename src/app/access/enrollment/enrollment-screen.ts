import { DestroyRef, inject } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { AppConstants } from '@app/core/constants/app-constants';
import { OtpConstants } from '@app/core/constants/otp-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
// With the page: whoever loses the connection must still be told so.
import '@app/shared/modal/dialogs';
import {
  ALREADY_ENROLLED_MODAL,
  LEAVE_ENROLLMENT_CONFIRM_MODAL,
  REQUEST_REJECTED_CALL_MODAL,
  SMS_ATTEMPTS_EXCEEDED_MODAL,
} from '@app/shared/modal/messages/enrollment-messages';
import { PROCESS_EXPIRED_MODAL } from '@app/shared/modal/messages/session-messages';
import type { ModalOptions, ModalResultRole } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';
import { EnrollmentEvents } from './enrollment-events';
import { NoMoreCodes } from './enrollment-service';
import { readReason } from './read-reason';

/**
 * One screen on the way to a password, for the component that shows it. Once the customer has left it, it closes its
 * messages, and what it still waited for never arrives: an answer that concerned one person can't reach the next.
 */
export class EnrollmentScreen {
  private readonly events = inject(EnrollmentEvents);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly left = new AbortController();

  constructor() {
    inject(DestroyRef).onDestroy(() => this.left.abort());
  }

  /** The answer, good or bad, as long as the customer is here to get it. */
  wait<T>(answer: Promise<T>): Promise<T> {
    const { signal } = this.left;
    return new Promise((resolve, reject) => {
      answer.then(
        (value) => signal.aborted || resolve(value),
        (failure) => signal.aborted || reject(failure),
      );
    });
  }

  /** Resolves with the button that closed the message. `exit` is the one that leads to the login page. */
  async tell(message: ModalOptions, exit?: ModalResultRole): Promise<ModalResultRole> {
    const frame = { cssClass: 'form-modal enroll-modal small', signal: this.left.signal };
    const answer = await this.wait(this.modals.open(message, frame));
    if (answer && answer === exit) this.goTo(RouteConstants.LOGIN);
    return answer;
  }

  async tellOfFailure(failure: unknown): Promise<void> {
    if (failure instanceof NoMoreCodes) {
      await this.tell(SMS_ATTEMPTS_EXCEEDED_MODAL, AppConstants.MODAL_PRIMARY_PRESSED);
    } else if (readReason(failure).code === OtpConstants.ENROLLMENT_SESSION_ENDED_CODE) {
      await this.tell(PROCESS_EXPIRED_MODAL);
      location.reload();
    } else await this.tell(REQUEST_REJECTED_CALL_MODAL, AppConstants.MODAL_SECONDARY_PRESSED);
  }

  async tellOfExistingPassword(): Promise<void> {
    const answer = await this.tell(ALREADY_ENROLLED_MODAL, AppConstants.MODAL_PRIMARY_PRESSED);
    if (answer === AppConstants.MODAL_SECONDARY_PRESSED) this.goTo(RouteConstants.PASSWORD_RESET);
  }

  async confirmExit(details?: object): Promise<void> {
    this.events.push('CANCEL_POP_RETURN', details);
    const answer = await this.tell(LEAVE_ENROLLMENT_CONFIRM_MODAL, AppConstants.MODAL_SECONDARY_PRESSED);
    if (answer === AppConstants.MODAL_SECONDARY_PRESSED) this.events.push('CANCEL_POP_YES');
  }

  goTo(route: string): void {
    void this.navigation.navigateRoot(`/${route}`, { replaceUrl: true });
  }
}
