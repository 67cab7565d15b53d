import {
  afterNextRender,
  Component,
  computed,
  effect,
  inject,
  Injector,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { OtpConstants } from '@app/core/constants/otp-constants';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { CountdownComponent } from '@app/shared/countdown/countdown-component';
import { CodeBoxesComponent } from '@app/shared/fields/code-boxes-component';
import { FieldComponent } from '@app/shared/fields/field-component';
import {
  PASSWORD_OTP_TIMEOUT_MODAL,
  WRONG_CONTACT_DATA_MODAL,
} from '@app/shared/modal/messages/enrollment-messages';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import type { Applicant } from './applicant';
import { EnrollmentEvents } from './enrollment-events';
import { EnrollmentScreen } from './enrollment-screen';
import { EnrollmentService } from './enrollment-service';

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
  readonly passed = output<void>();
  readonly otherMethod = output<void>();

  protected readonly seconds = OTP_RESEND_SECONDS;
  protected readonly mobileNumber = computed(
    () => `*** *** ${this.applicant().contact.mobileNumber.slice(-MASKED_PHONE_DIGITS)}`,
  );
  protected readonly code = signal('');
  protected readonly smsInvalid = signal(false);
  protected readonly expired = signal(false);
  protected readonly validatingOtp = signal(false);
  protected readonly resending = signal(false);
  protected readonly complete = computed(() => this.code().length === OTP_LENGTH);

  private readonly boxes = viewChild.required(CodeBoxesComponent);

  constructor() {
    this.events.push('CREATE_SMS_PAGE');
    afterNextRender(() => this.boxes().focus());
    effect(() => {
      // A code that came in time may still be judged.
      if (this.expired() && !this.validatingOtp()) void this.showTimeInvalidModal();
    });
  }

  protected async validateOtp(): Promise<void> {
    this.events.push('CREATE_BOTTON_CONT_SMS');
    this.smsInvalid.set(false);
    this.validatingOtp.set(true);
    try {
      if (await this.screen.wait(this.enrollment.validateOTP(this.applicant(), this.code()))) {
        this.passed.emit();
      } else this.smsInvalid.set(true);
    } catch (failure) {
      void this.screen.tellOfFailure(failure);
    } finally {
      this.validatingOtp.set(false);
    }
  }

  protected async resendOtp(): Promise<void> {
    this.events.push('CREATE_BOTTON_RESEND_SMS');
    this.resending.set(true);
    try {
      await this.screen.wait(this.enrollment.sendOTP(this.applicant()));
      this.events.push('CREATE_SMS_PAGE');
      this.code.set('');
      this.smsInvalid.set(false);
      this.expired.set(false);
      afterNextRender(() => this.boxes().focus(), { injector: this.injector });
    } catch (failure) {
      void this.screen.tellOfFailure(failure);
    } finally {
      this.resending.set(false);
    }
  }

  protected async noNumber(): Promise<void> {
    this.events.push('CREATE_BOTTON_NONUMB_SMS');
    this.events.push('CREATE_POP_NO_NUMBER');
    if (!(await this.screen.tell(WRONG_CONTACT_DATA_MODAL))) return;
    this.events.push('CREATE_POP_NO_NUMBER_METHOD');
    this.otherMethod.emit();
  }

  protected otroMetodo(): void {
    this.events.push('CREATE_BOTTON_METHOD_SMS');
    this.otherMethod.emit();
  }

  private async showTimeInvalidModal(): Promise<void> {
    this.events.push('CREATE_POP_SMS_TIME_HERE');
    const answer = await this.screen.tell(PASSWORD_OTP_TIMEOUT_MODAL);
    if (answer === 'primaryButtonPressed') this.events.push('CREATE_POP_SMS_TIME_CONT');
    if (answer !== 'secondaryButtonPressed') return;
    this.events.push('CREATE_POP_SMS_TIME_METHOD');
    this.otherMethod.emit();
  }
}
