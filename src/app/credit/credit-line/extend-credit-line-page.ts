import { Component, computed, inject, resource, signal } from '@angular/core';
import { form, FormField, validate } from '@angular/forms/signals';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { OtpConstants } from '@app/core/constants/otp-constants';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { TermsCodes } from '@app/core/constants/terms-codes';
import { UserService } from '@app/core/data/user-service';
import { ValidationService } from '@app/core/data/validation-service';
import { answerRefusal, type Refusal } from '@app/core/http/refusal';
import { bankClock } from '@app/core/utils/dates';
import { navigationState } from '@app/core/utils/navigation-state';
import { watchPresence } from '@app/core/utils/presence';
import { AlertService } from '@app/shared/alert/alert-service';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { type CodeDelivery, CodeEntryComponent } from '@app/shared/fields/code-entry-component';
import { FieldComponent } from '@app/shared/fields/field-component';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import {
  CREDIT_LINE_FAQ,
  IncreaseLineFaq,
  LEAVE_CREDIT_LINE_CONFIRM_MODAL,
} from '@app/shared/modal/messages/credit-messages';
import { UPDATE_PHONE_CONTACT_MODAL } from '@app/shared/modal/messages/enrollment-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { AmountComponent } from '@app/shared/money/amount-component';
import { formatAmount } from '@app/shared/money/format-amount';
import { MoneyInputDirective } from '@app/shared/money/money-input-directive';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import type { VoucherTemplate } from '@app/shared/receipt/voucher-template';
import { VoucherTemplates } from '@app/shared/receipt/voucher-templates';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import { StepAsideComponent } from '@app/shared/step-flow/step-aside-component';
import { StepDirective } from '@app/shared/step-flow/step-directive';
import { HideTextPipe } from '@app/shared/text/hide-text-pipe';
import { ConditionsCheckComponent } from '../conditions-check-component';
import {
  type CreditLineExtensionRequest,
  type CreditLineOffer,
  CreditLineService,
} from './credit-line-service';

const { EMAIL_PATTERN, LOCALE, MIN_LINE_INCREASE, MODAL_SECONDARY_PRESSED } = AppConstants;
const { MASKED_PHONE_DIGITS, OTP_LENGTH, OTP_REFUSALS, OTP_SEND_OK_CODE } = OtpConstants;
const PAGE = `/${HomeRoutes.EXTEND_CREDIT_LINE}`;

/** An answer need not have a code. */
const isRaised = (answer: Refusal | null) => [0, 1].includes(answer?.code ?? 0);

const nothingEntered = { amountIncrement: null as number | null, email: '' };

const hideText = (text: string, visible?: number) => new HideTextPipe().transform(text, visible).trim();

/** Raises the credit line to what the customer chooses of the bank's offer, confirmed with a code by SMS. */
@Component({
  selector: 'app-extend-credit-line',
  imports: [
    AmountComponent,
    BusyDirective,
    CodeEntryComponent,
    ConditionsCheckComponent,
    FieldComponent,
    FormField,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
    MoneyInputDirective,
    PeruvianCurrencyPipe,
    PrivateDirective,
    ProgressBarControlComponent,
    RetryComponent,
    StepAsideComponent,
    StepDirective,
    ZelmarLoaderComponent,
  ],
  templateUrl: './extend-credit-line-page.html',
  styleUrls: ['../../shared/step-flow/step-form.scss', './extend-credit-line-page.scss'],
})
export class ExtendCreditLinePage {
  private readonly alerts = inject(AlertService);
  private readonly creditLine = inject(CreditLineService);
  private readonly execution = inject(ExecutionService);
  /** Whoever has gone to another page is not told there what this one can't do. */
  private readonly isShown = watchPresence();
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly router = inject(Router);
  private readonly user = inject(UserService);
  private readonly validation = inject(ValidationService);

  protected readonly offer = navigationState<CreditLineOffer>()!;
  protected readonly cardNumber = computed(() => hideText(this.offer.numberCard));
  protected readonly faqs = IncreaseLineFaq;
  protected readonly terms = TermsCodes.CREDIT_LINE;
  protected readonly atWork = this.execution.atWork;

  /** 1 asks for the new line, 2 for the address of the receipt, 3 for the code. */
  protected readonly step = signal(1);

  private readonly entries = signal(nothingEntered);
  protected readonly termsAndConditions = signal(false);
  protected readonly otpCode = signal('');
  protected readonly fields = form(this.entries, (path) => {
    validate(path.amountIncrement, () => (this.isOffered(this.newLine()) ? undefined : { kind: 'amount' }));
    validate(path.email, ({ value }) =>
      EMAIL_PATTERN.test(value()) ? undefined : { kind: 'email', message: 'Debes ingresar un email válido.' },
    );
  });
  /** All that is offered, until the customer enters something else. */
  private readonly newLine = computed(() =>
    this.fields.amountIncrement().dirty() ? this.entries().amountIncrement : this.offer.promotionLine,
  );
  protected readonly amountError = computed(() => {
    const state = this.fields.amountIncrement();
    return state.invalid() && (state.dirty() || state.touched()) ? 'Debes ingresar un monto válido.' : '';
  });
  protected readonly canContinue = computed(() => {
    const { amountIncrement, email } = this.fields;
    const isAddressReady = email().valid() && this.termsAndConditions();
    const isCodeComplete = this.otpCode().length === OTP_LENGTH;
    const step = this.step();
    return amountIncrement().valid() && (step < 2 || isAddressReady) && (step < 3 || isCodeComplete);
  });

  protected readonly contact = resource({ loader: () => this.loadContactData() });
  protected readonly mobileNumber = computed(
    () =>
      (this.contact.hasValue() && hideText(this.contact.value().mobileNumber, MASKED_PHONE_DIGITS)) ||
      'número registrado',
  );
  protected readonly delivery = signal<CodeDelivery>('none');

  protected next(event: Event): void {
    event.preventDefault();
    if (!this.canContinue()) return;
    if (this.step() === 3) {
      void this.extendCreditLine();
      return;
    }
    this.step.update((step) => step + 1);
    if (this.step() === 3) void this.sendOTP();
  }

  /** Whoever closes the alert without another try finds the link for a new code in the page. */
  protected async sendOTP(): Promise<void> {
    this.delivery.set('sending');
    const answer = await this.validation.sendOTPIncrementLine().catch(() => undefined);
    const isSent = answer?.code === OTP_SEND_OK_CODE;
    this.delivery.set(isSent ? 'fresh' : 'none');
    if (isSent || !this.isShown()) return;
    if (await this.alerts.openErrorAlert(this.router.url, { hideExit: true })) void this.sendOTP();
  }

  protected showFaq(): void {
    const { title, information } = CREDIT_LINE_FAQ;
    const message = information.map(({ label, value }) => `<p><b>${label}</b><br>${value}</p>`).join('');
    void this.modals.open({ title, message, icon: '' });
  }

  protected showItIsNotMyNumberModal(): void {
    const title = `El ${this.mobileNumber()} no es tu número?`;
    void this.modals.open({ ...UPDATE_PHONE_CONTACT_MODAL, title });
  }

  protected async leave(): Promise<void> {
    const answer = await this.modals.open(LEAVE_CREDIT_LINE_CONFIRM_MODAL);
    if (answer === MODAL_SECONDARY_PRESSED)
      void this.navigation.navigateRoot(`/${RouteConstants.HOME}`, { replaceUrl: true });
  }

  private isOffered(line: number | null): boolean {
    const { initialLine, promotionLine } = this.offer;
    return (
      !!line &&
      line >= initialLine + MIN_LINE_INCREASE &&
      line <= promotionLine &&
      line % MIN_LINE_INCREASE === 0
    );
  }

  private async loadContactData() {
    try {
      const contact = await this.user.getContactData();
      this.fields.email().value.set(contact.email);
      // One that won't do says so at once.
      if (contact.email) this.fields.email().markAsTouched();
      return contact;
    } catch (failure) {
      if (this.isShown()) void this.alerts.openErrorAlert(this.router.url, { hideRetry: true });
      throw failure;
    }
  }

  private async extendCreditLine(): Promise<void> {
    const request = { Pin: this.otpCode(), AmountIncrement: this.newLine()!, Email: this.entries().email };
    const state = this.fillVoucher(request);
    await this.execution.carryOut<Refusal | null>({
      doubt: 'creditLine',
      call: () =>
        this.creditLine
          .createCreditLineExtension(request)
          .catch((failure) => answerRefusal(failure, OTP_REFUSALS)),
      // Any other code leaves open what became of the line.
      isAnswer: (answer) => isRaised(answer) || OTP_REFUSALS.some((code) => code === answer?.code),
      finish: (answer) => {
        if (isRaised(answer))
          return this.navigation.navigateRoot(`${PAGE}/${RouteConstants.VOUCHER}`, {
            state,
            replaceUrl: true,
          });
        void this.alerts.openErrorAlert(this.router.url, { hideRetry: true });
        return undefined;
      },
    });
  }

  private fillVoucher({ AmountIncrement, Email }: CreditLineExtensionRequest): VoucherTemplate {
    const newLine = formatAmount(AmountIncrement);
    const voucher = VoucherTemplates.CREDIT_LINE_VOUCHER({
      'N° Tarjeta Zelmar Mastercard ': this.cardNumber(),
      'Línea de crédito anterior': formatAmount(this.offer.initialLine),
      'Línea de crédito nueva': newLine,
      Fecha: bankClock().toLocaleDateString(LOCALE),
    });
    const { header, subHeader } = voucher.card;
    header.dynamicText = newLine;
    subHeader.dynamicText = Email;
    voucher.rightButton.customState = { card: this.offer.numberCard };
    return voucher;
  }
}
