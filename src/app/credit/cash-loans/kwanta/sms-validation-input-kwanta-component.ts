import { Component, computed, inject, input, type OnInit, output, signal } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { LoanAnalyticsEvents } from '@app/core/analytics/events/loan-analytics-events';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { CashLoanConstants } from '@app/core/constants/cash-loan-constants';
import { OtpConstants } from '@app/core/constants/otp-constants';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import type { LoanOffer } from '@app/core/data/loan-offer';
import { countAttemptsLeft, ValidationService } from '@app/core/data/validation-service';
import type { MappedHttpError } from '@app/core/http/error-interceptor';
import { answerRefusal } from '@app/core/http/refusal';
import { watchPresence } from '@app/core/utils/presence';
import { AlertService } from '@app/shared/alert/alert-service';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { type CodeDelivery, CodeEntryComponent } from '@app/shared/fields/code-entry-component';
import {
  KWANTA_OTHER_NUMBER_MODAL,
  KWANTA_SMS_DISBURSEMENT_ERROR_MODAL,
} from '@app/shared/modal/messages/cash-loan-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { HideTextPipe } from '@app/shared/text/hide-text-pipe';
import {
  type KwantaPromotional,
  type KwantaRequisitionRequest,
  type KwantaRequisitionResult,
  KwantaService,
} from '../kwanta-service';
import { LoanAmountComponent } from '../loan-amount-component';
import { LoanExitService } from '../loan-exit-service';
import type { KwantaConsent } from './authorization-kwanta-component';
import { KwantaBarComponent, type KwantaWay } from './kwanta-bar-component';
import { KwantaEventsService } from './kwanta-events-service';

const { MASKED_PHONE_DIGITS, OTP_LENGTH } = OtpConstants;

/** What the receipt shows. */
export interface KwantaSuccessNavState {
  amount: number;
  months: number;
  email: string;
}

/** Sends the customer a code. With the right one, the bank takes the Kwanta down. */
@Component({
  selector: 'app-sms-validation-input-kwanta',
  imports: [
    BusyDirective,
    CodeEntryComponent,
    HideTextPipe,
    KwantaBarComponent,
    LoanAmountComponent,
    PrivateDirective,
  ],
  templateUrl: './sms-validation-input-kwanta-component.html',
  styleUrl: './kwanta-step.scss',
})
export class SmsValidationInputKwantaComponent implements OnInit {
  private readonly alerts = inject(AlertService);
  private readonly events = inject(KwantaEventsService);
  private readonly execution = inject(ExecutionService);
  private readonly exit = inject(LoanExitService);
  private readonly kwanta = inject(KwantaService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly router = inject(Router);
  private readonly validation = inject(ValidationService);
  private readonly isPresent = watchPresence();

  readonly offer = input.required<LoanOffer>();
  readonly promotional = input.required<KwantaPromotional>();
  readonly consent = input.required<KwantaConsent>();
  readonly left = output<KwantaWay>();

  protected readonly atWork = this.execution.atWork;
  protected readonly visibleDigits = MASKED_PHONE_DIGITS;
  protected readonly otpCode = signal('');
  protected readonly canPayKwanta = computed(() => this.otpCode().length === OTP_LENGTH);
  /** Why the last code was refused. */
  protected readonly smsCheckMessage = signal('');
  protected readonly delivery = signal<CodeDelivery>('none');

  ngOnInit(): void {
    void this.sendOTP();
  }

  /** Whoever closes the alert without another try finds the link for a new code in the page. */
  protected async sendOTP(): Promise<void> {
    this.otpCode.set('');
    this.smsCheckMessage.set('');
    this.delivery.set('sending');
    const { hashCode } = this.consent().contact;
    let reason: string | undefined;
    const answer = await this.validation
      .sendOTPKwanta({ hashCode })
      .catch(({ error }: MappedHttpError) => void (reason = error?.errorMessage));
    if (!this.isPresent()) return;
    const isSent = answer?.code === 0;
    this.delivery.set(isSent ? 'fresh' : 'none');
    if (isSent) return;
    const again = await this.alerts.openErrorAlert(this.router.url, { subHeader: reason, hideExit: true });
    if (again && this.isPresent()) void this.sendOTP();
  }

  protected async showItIsNotMyNumberModal(): Promise<void> {
    const answer = await this.modals.open(KWANTA_OTHER_NUMBER_MODAL);
    if (answer === AppConstants.MODAL_PRIMARY_PRESSED) await this.exit.leave();
  }

  protected async sendRequest(event: Event): Promise<void> {
    event.preventDefault();
    if (!this.canPayKwanta()) return;
    this.events.reportEverywhere(LoanAnalyticsEvents.BTN_CLICK_EVENT, 4, this.promotional(), 'abonar kwanta');
    const { amount, months } = this.promotional();
    const requisition = this.fillRequisition();
    await this.execution.carryOut({
      doubt: 'loanByTomorrow',
      call: () =>
        this.kwanta
          .RegisterRequisition(requisition)
          .catch((failure) =>
            answerRefusal<KwantaRequisitionResult>(failure, [CashLoanConstants.CODE_WRONG_SMS]),
          ),
      finish: (answer) =>
        answer.code === 0
          ? this.openReceipt({ amount, months, email: requisition.email })
          : this.validateRequistion(answer),
    });
  }

  private fillRequisition(): KwantaRequisitionRequest {
    const { codeCampaign, dateEnd } = this.offer();
    const { contact, email, privacyPolicy, accountOpening } = this.consent();
    return {
      codeCampaign,
      email,
      hashCode: contact.hashCode,
      pinSms: this.otpCode(),
      // The names suggest it the other way round. Only the bank can tell which is meant.
      indicatorCreateAccountBank: privacyPolicy ? 1 : 0,
      indicatorTreatmentData: accountOpening ? 1 : 0,
      toDateTime: dateEnd,
    };
  }

  private validateRequistion(answer: KwantaRequisitionResult): void {
    const isLast = countAttemptsLeft(answer) <= 0;
    if (answer.code !== CashLoanConstants.CODE_WRONG_SMS || isLast || !this.isPresent()) {
      void this.exit.tellRefusal(KWANTA_SMS_DISBURSEMENT_ERROR_MODAL);
      return;
    }
    this.otpCode.set('');
    if (this.delivery() === 'fresh') this.delivery.set('old');
    this.smsCheckMessage.set(answer.message || 'El código ingresado es incorrecto.');
  }

  private openReceipt(state: KwantaSuccessNavState): Promise<boolean> {
    const page = `/${HomeRoutes.KWANTA}/${RouteConstants.VOUCHER}`;
    return this.navigation.navigateRoot(page, { state, replaceUrl: true });
  }
}
