/*
 * Takes a code from an SMS to the bank, asks for another on demand, and emits `passed` or
 * `otherMethod` when this step is over. Its signals hold the entry, the two running requests and
 * the reasons why a code can't be used. Expiry opens a message through an effect, which holds back
 * while a validation is running. A successful resend clears the entry, the error and the expiry
 * together.
 */
import {
  afterNextRender,
  Component,
  computed,
  effect,
  inject,
  Injector,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { AppConstants } from '@app/core/constants/app-constants';
import { OtpConstants } from '@app/core/constants/otp-constants';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { CountdownComponent } from '@app/shared/countdown/countdown-component';
import { CodeBoxesComponent } from '@app/shared/fields/code-boxes-component';
import { FieldComponent } from '@app/shared/fields/field-component';
import {
  PASSWORD_OTP_TIMEOUT_MODAL,
  SMS_ATTEMPTS_EXCEEDED_MODAL,
  WRONG_CONTACT_DATA_MODAL,
} from '@app/shared/modal/messages/enrollment-messages';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import type { Applicant } from './applicant';
import { EnrollmentEvents } from './enrollment-events';
import { EnrollmentScreen } from './enrollment-screen';
import { EnrollmentService, NoMoreCodes } from './enrollment-service';

const { MASKED_PHONE_DIGITS, OTP_LENGTH, OTP_RESEND_SECONDS } = OtpConstants;

/** Takes the code that the bank has just sent to the applicant's phone. */
@Component({
  selector: 'app-enrollment-sms',
  imports: [
    BusyDirective,
    CodeBoxesComponent,
    CountdownComponent,
    FieldComponent,
    GenericBottomSheetControlComponent,
  ],
  templateUrl: './enrollment-sms-component.html',
  styleUrl: './enrollment-check.scss',
})
export class EnrollmentSmsComponent {
  private readonly enrollment = inject(EnrollmentService);
  private readonly events = inject(EnrollmentEvents);
  private readonly injector = inject(Injector);
  private readonly screen = new EnrollmentScreen();

  readonly applicant = input.required<Applicant>();
  /** On the page for forgotten passwords. */
  readonly isReset = input.required<boolean>();
  readonly passed = output<void>();
  readonly otherMethod = output<void>();

  protected readonly seconds = OTP_RESEND_SECONDS;
  /**
   * Shows the last digits only: with three of them, 987654321 becomes '*** *** 321'. `slice` needs
   * a string, which `findApplicant` ensures.
   */
  protected readonly mobileNumber = computed(
    () => `*** *** ${this.applicant().contact.mobileNumber.slice(-MASKED_PHONE_DIGITS)}`,
  );
  protected readonly code = signal('');
  protected readonly smsInvalid = signal(false);
  protected readonly expired = signal(false);
  /** The boxes take no digits. */
  protected readonly closed = linkedSignal(() => this.expired());
  /** The bank sends no more codes. */
  protected readonly exhausted = signal(false);
  /**
   * Exhausted codes take precedence over a wrong one, since another try at typing would not help
   * then.
   */
  protected readonly error = computed(() => {
    if (this.exhausted()) return SMS_ATTEMPTS_EXCEEDED_MODAL.message;
    return this.smsInvalid() ? 'El código de seguridad no coincide con el enviado' : '';
  });
  protected readonly validatingOtp = signal(false);
  protected readonly resending = signal(false);
  protected readonly complete = computed(() => this.code().length === OTP_LENGTH);

  /**
   * Can't be read before the first render, because a required query throws until it has a result.
   */
  private readonly boxes = viewChild.required(CodeBoxesComponent);

  constructor() {
    this.events.push('CREATE_SMS_PAGE');
    afterNextRender(() => this.boxes().focus());
    // Runs again when either signal changes. If time runs out during a validation, the message
    // waits until `validatingOtp` is false again. As `expired` stays true until a resend, a later
    // validation that ends here brings the message back.
    effect(() => {
      // A code that came in time may still be judged.
      if (this.expired() && !this.validatingOtp()) void this.showTimeInvalidModal();
    });
  }

  protected take(code: string): void {
    // Of all digits, the bank counts who deletes the fifth.
    if (!this.isReset() && this.code().length === 5 && code.length === 4)
      this.events.push('CREATE_INPUT_SMS');
    // Comes after the comparison, which needs the previous entry: 12345 to 1234 is reported,
    // 123456 to 1234 is not.
    this.code.set(code);
  }

  protected async validateOtp(): Promise<void> {
    this.events.push('CREATE_BOTTON_CONT_SMS');
    // Removes the error of the previous attempt while the new one is judged.
    this.smsInvalid.set(false);
    this.validatingOtp.set(true);
    try {
      // False means a wrong code and keeps the customer here to correct it; other failures reject
      // and get a message.
      if (await this.screen.wait(this.enrollment.validateOTP(this.applicant(), this.code()))) {
        this.passed.emit();
      } else {
        this.smsInvalid.set(true);
        this.boxes().focus();
      }
    } catch (failure) {
      void this.screen.tellOfFailure(failure);
    } finally {
      // Also releases the effect that may be holding back the expiry message.
      this.validatingOtp.set(false);
    }
  }

  protected async resendOtp(): Promise<void> {
    this.events.push('CREATE_BOTTON_RESEND_SMS');
    this.resending.set(true);
    try {
      await this.screen.wait(this.enrollment.sendOTP(this.applicant()));
      this.events.push('CREATE_SMS_PAGE');
      // Reached only once the bank has sent a code. After a failed resend, the old entry and its
      // expiry stay as they were.
      this.code.set('');
      this.smsInvalid.set(false);
      // Changes the source of `closed`, which thereby returns to false as well.
      this.expired.set(false);
      // Needs the injector by hand, because there is no injection context left after an `await`.
      afterNextRender(() => this.boxes().focus(), { injector: this.injector });
    } catch (failure) {
      // Any other failure leaves this false, so another resend may still succeed.
      this.exhausted.set(failure instanceof NoMoreCodes);
      void this.screen.tellOfFailure(failure);
    } finally {
      this.resending.set(false);
    }
  }

  protected async noNumber(): Promise<void> {
    this.events.push('CREATE_BOTTON_NONUMB_SMS');
    this.events.push('CREATE_POP_NO_NUMBER');
    // An empty answer means that no button was chosen, and the customer stays on this screen.
    if (!(await this.screen.tell(WRONG_CONTACT_DATA_MODAL))) return;
    this.events.push('CREATE_POP_NO_NUMBER_METHOD');
    this.otherMethod.emit();
  }

  protected otroMetodo(): void {
    this.events.push('CREATE_BOTTON_METHOD_SMS');
    this.events.pushReturn(this.applicant());
    this.otherMethod.emit();
  }

  private async showTimeInvalidModal(): Promise<void> {
    this.events.push('CREATE_POP_SMS_TIME_HERE');
    const answer = await this.screen.tell(PASSWORD_OTP_TIMEOUT_MODAL);
    // The primary button stays here for a new code, the secondary one leaves for another check,
    // and any other answer changes nothing.
    if (answer === AppConstants.MODAL_PRIMARY_PRESSED) this.awaitNewCode();
    if (answer !== AppConstants.MODAL_SECONDARY_PRESSED) return;
    this.events.push('CREATE_POP_SMS_TIME_METHOD');
    this.otherMethod.emit();
  }

  private awaitNewCode(): void {
    this.events.push('CREATE_POP_SMS_TIME_CONT');
    this.smsInvalid.set(false);
    // During enrollment the boxes stay closed, with the old entry in them, until a resend
    // succeeds.
    if (!this.isReset()) return;
    this.code.set('');
    // Overrides the linked value while `expired` is still true; the next change of `expired`
    // replaces it.
    this.closed.set(false);
  }
}
