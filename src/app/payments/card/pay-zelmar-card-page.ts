import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { NavController, type ViewWillEnter, type ViewWillLeave } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { paymentEventsOf } from '@app/core/analytics/events/payment-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { TermsCodes } from '@app/core/constants/terms-codes';
import type { PaymentValidationResult } from '@app/core/data/payment-results';
import type { MappedHttpError } from '@app/core/http/error-interceptor';
import { keepInSession } from '@app/core/session/session-keys';
import { navigationState } from '@app/core/utils/navigation-state';
import { hideRecaptchaBadge, showRecaptchaBadge } from '@app/core/utils/recaptcha-badge';
import { AlertService } from '@app/shared/alert/alert-service';
import { isSettled } from '@app/shared/billing/card-payment-service';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { CertificateEmailComponent } from '@app/shared/fields/certificate-email-component';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { SOMETHING_WENT_WRONG_MODAL } from '@app/shared/modal/messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { AmountComponent } from '@app/shared/money/amount-component';
import { formatAmount } from '@app/shared/money/format-amount';
import { MoneyInputDirective } from '@app/shared/money/money-input-directive';
import { toCents } from '@app/shared/money/to-cents';
import { noDebtNotice } from '@app/shared/notices/no-debt-notice';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { StepAsideComponent } from '@app/shared/step-flow/step-aside-component';
import { TermsCheckComponent } from '@app/shared/terms/terms-check-component';
import { type CardPayment, isProcessorSession } from '../card-form/card-payment';
import { loadPayform } from '../card-form/payform';
import { openPaymentModal } from '../card-form/payment-modal-component';
import { PaymentAlertService } from '../payment-alert-service';
import { PendingAnswer } from '../pending-answer';
import {
  type CardPaymentInformation,
  type PayableProductId,
  PaymentService,
  type PaymentValidationRequest,
} from '../payment-service';
import { productNames } from './product-names';

/** Names the debt, as the page before has it. */
interface CardPaymentNavState {
  productType: string;
  keyCard?: string;
  /** May be masked. */
  card?: string;
  cardPayment?: string;
}

type AmountOption = 'bill' | 'min' | 'custom';

/** How analytics call the amount that the customer chooses. */
const paymentTypes: Record<AmountOption, string> = {
  bill: 'pago total',
  min: 'pago minimo',
  custom: 'otro monto',
};

const MIN_AMOUNT = 1;
const NO_DEBT = 'No tiene deuda pendiente';
const NO_SESSION = 'Ocurrió un error al obtener validación de pago. Intente en unos minutos';
/** Refusals after which the debt has to be chosen anew. */
const DEAD_END_CODES = ['2', '3', '8'];

/** How much of the credit card's debt to pay, or the instalment of Tiramo. A debit card of any bank then pays it. */
@Component({
  selector: 'app-pay-zelmar-card',
  imports: [
    AmountComponent,
    BusyDirective,
    CertificateEmailComponent,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
    MoneyInputDirective,
    NgTemplateOutlet,
    PrivateDirective,
    StepAsideComponent,
    TermsCheckComponent,
    ZelmarLoaderComponent,
  ],
  templateUrl: './pay-zelmar-card-page.html',
  styleUrls: ['../../shared/step-flow/step-form.scss', '../payment-form.scss', './pay-zelmar-card-page.scss'],
})
export class PayZelmarCardPage implements ViewWillEnter, ViewWillLeave {
  private readonly alerts = inject(AlertService);
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly modals = inject(ModalService);
  protected readonly navigation = inject(NavController);
  private readonly payments = inject(PaymentService);
  private readonly refusals = inject(PaymentAlertService);
  private readonly router = inject(Router);
  protected readonly pending = new PendingAnswer();

  private readonly product = navigationState<CardPaymentNavState>()!;
  private readonly events = paymentEventsOf(this.product.productType);
  protected readonly isCard = this.product.productType === 'TC';
  protected readonly productName = productNames[this.product.productType];
  protected readonly terms = this.isCard ? TermsCodes.CREDIT_CARD_PAYMENT : TermsCodes.TIRAMO_PAYMENT;
  protected readonly format = formatAmount;

  /** Absent while the bank is asked. */
  protected readonly information = signal<CardPaymentInformation | undefined>(undefined);
  protected readonly dueDate = computed(() => {
    const { lastDatePayment } = this.information() ?? {};
    return lastDatePayment ? `(Vence ${lastDatePayment})` : '';
  });
  /** What the card's bill asks for. */
  protected readonly fixedAmounts = computed(() => {
    const { totalMonthPayment = 0, minimunMonthPayment = 0 } = this.information() ?? {};
    return [
      {
        option: 'bill',
        name: 'Pago total del mes',
        note: this.dueDate(),
        amount: Math.max(0, totalMonthPayment),
      },
      { option: 'min', name: 'Pago mínimo del mes', note: '', amount: Math.max(0, minimunMonthPayment) },
    ] as const;
  });
  protected readonly option = signal<AmountOption | undefined>(undefined);
  protected readonly otherAmount = signal<number | null>(null);
  protected readonly amount = computed(() => {
    const { totalMonthPayment, minimunMonthPayment } = this.information() ?? {};
    if (this.option() === 'custom') return this.otherAmount() ?? 0;
    return (this.option() === 'min' ? minimunMonthPayment : totalMonthPayment) ?? 0;
  });
  protected readonly isTooLittle = computed(() => {
    const amount = this.otherAmount();
    return amount !== null && toCents(amount) < toCents(MIN_AMOUNT);
  });
  protected readonly isTooMuch = computed(
    () => toCents(this.otherAmount() ?? 0) > toCents(this.information()?.totalDebt ?? 0),
  );

  protected readonly email = signal('');
  /** The address that the bank has is fine, masked as it may be. */
  protected readonly isEmailValid = computed(() => {
    const email = this.email();
    const isKnown = !!email && email === this.information()?.email;
    return isKnown || AppConstants.EMAIL_PATTERN.test(email.toLowerCase());
  });
  protected readonly termsAccepted = signal(false);

  protected readonly canContinue = computed(() => {
    const isChosen = !this.isCard || !!this.option();
    const isAmountRight = this.amount() > 0 && !this.isTooLittle() && !this.isTooMuch();
    return isChosen && isAmountRight && this.isEmailValid() && this.termsAccepted();
  });

  constructor() {
    void this.analytics.pushEntry(this.events.DETAILS_PAGE);
    // Fetched ahead of the form, which tries again.
    loadPayform().catch(() => undefined);
  }

  ionViewWillEnter(): void {
    showRecaptchaBadge();
    void this.loadPaymentInfo();
  }

  ionViewWillLeave(): void {
    hideRecaptchaBadge();
  }

  protected choose(option: AmountOption): void {
    this.option.set(option);
    if (option !== 'custom') this.otherAmount.set(null);
  }

  protected enterAmount(amount: number | null): void {
    this.otherAmount.set(amount);
    this.option.set('custom');
  }

  protected async showNiubizModal(event: Event): Promise<void> {
    event.preventDefault();
    if (!this.canContinue() || this.pending.busy()) return;
    const type = this.isCard ? paymentTypes[this.option()!] : undefined;
    void this.analytics.pushEntry(this.events.CONTINUE_CLICK, { type });
    const request: PaymentValidationRequest = {
      amount: this.amount(),
      identifierId: this.information()!.identifierId,
      email: this.email(),
      isTermsConditionAccepted: 1,
    };
    while (await this.payByCard(request, type));
  }

  private async loadPaymentInfo(): Promise<void> {
    this.information.set(undefined);
    this.option.set(undefined);
    this.otherAmount.set(null);
    this.termsAccepted.set(false);
    try {
      const information = await this.pending.wait(this.payments.getPaymentInformation(this.identifyDebt()));
      this.information.set(information);
      this.email.set(information.email ?? '');
      const { productType } = this.product;
      if (isSettled({ ...information, productType })) await this.leaveWithoutDebt(information.totalDebt);
    } catch (failure) {
      const { error } = failure as MappedHttpError;
      if (error?.message === NO_DEBT) return this.leaveWithoutDebt(0);
      const answer = await this.pending.hear(this.modals.open(SOMETHING_WENT_WRONG_MODAL));
      if (answer === AppConstants.MODAL_PRIMARY_PRESSED) await this.loadPaymentInfo();
      else await this.refusals.leaveFor(HomeRoutes.PAYMENTS);
    }
  }

  private identifyDebt(): PayableProductId {
    const { keyCard, card = '', cardPayment = '', productType } = this.product;
    return keyCard ? { keyCard } : { cardNumber: card.startsWith('*') ? cardPayment : card, productType };
  }

  private async leaveWithoutDebt(totalDebt?: number): Promise<void> {
    const { productType } = this.product;
    await this.pending.hear(this.modals.open(noDebtNotice({ productType, totalDebt })));
    await this.refusals.leaveFor(RouteConstants.HOME);
  }

  /** True when time has run out on a customer who wants to go on. */
  private async payByCard(request: PaymentValidationRequest, type?: string): Promise<boolean | undefined> {
    const session = await this.openSession(request);
    if (!session) return false;
    const amount = session.paymentAmount || request.amount;
    keepInSession('amount', formatAmount(amount));
    const payment: CardPayment = {
      session,
      amount,
      productType: this.product.productType,
      productName: this.productName,
      type,
      execute: (tokenId) => this.payments.executePayment({ identifierId: session.identifierId!, tokenId }),
    };
    return openPaymentModal(this.modals, payment);
  }

  /** Without one, the customer has heard why. */
  private async openSession(request: PaymentValidationRequest): Promise<PaymentValidationResult | undefined> {
    let refusal: Partial<PaymentValidationResult> | null;
    let isDeadEnd: boolean;
    try {
      const answer = await this.pending.wait(this.payments.validatePaymentProcess(request));
      if (isProcessorSession(answer)) return answer;
      // What is no refusal, but opens no session either, explains nothing.
      refusal = String(answer?.code) === '0' ? null : answer;
      isDeadEnd = !!refusal?.code;
    } catch (failure) {
      refusal = (failure as MappedHttpError).error;
      isDeadEnd = DEAD_END_CODES.includes(String(refusal?.code));
    }
    const subHeader = refusal?.code ? refusal.message : NO_SESSION;
    await this.pending.hear(this.alerts.openErrorAlert(this.router.url, { subHeader, hideRetry: true }));
    if (isDeadEnd) await this.refusals.leaveFor(HomeRoutes.PAYMENTS);
    return undefined;
  }
}
