import { afterNextRender, Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { form, FormField, required } from '@angular/forms/signals';
import { Router } from '@angular/router';
import { IonModalToken, NavController } from '@ionic/angular';
import { paymentEventsOf } from '@app/core/analytics/events/payment-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { AuthService } from '@app/core/auth/auth-service';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import type { PaymentExecutionResult } from '@app/core/data/payment-results';
import { UserService } from '@app/core/data/user-service';
import { keepInSession } from '@app/core/session/session-keys';
import { delay } from '@app/core/utils/waiting';
import { AlertService } from '@app/shared/alert/alert-service';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { CountdownComponent } from '@app/shared/countdown/countdown-component';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { FieldComponent } from '@app/shared/fields/field-component';
import type { ModalService } from '@app/shared/modal/modal-service';
import { onPageChange, onWayOut } from '@app/shared/modal/way-out';
import { formatAmount } from '@app/shared/money/format-amount';
import { PaymentAlertService } from '../payment-alert-service';
import { answerPaymentRefusal, PaymentErrorCodes } from '../payment-errors';
import { PaymentService } from '../payment-service';
import { AlphaInputDirective } from './alpha-input-directive';
import { CardFields } from './card-fields';
import { type CardPayment, fillPaymentVoucher } from './card-payment';
import { CvvHelperComponent } from './cvv-helper-component';

const DEBIT_CARD_REQUIRED_ERROR = 'Debes ingresar una TARJETA DE DÉBITO válida';
const NOT_PAID = '¡Lo sentimos! No pudimos realizar tu pago, intenta nuevamente en unos minutos';
const SECONDS_TO_ANSWER = 30;
/** The longest that a payment waits to hear whether the card is a credit card. */
const CHECK_MS = 5000;

/** Takes a debit card by the processor's form, and pays with it. */
@Component({
  selector: 'app-payment-modal',
  imports: [
    AlphaInputDirective,
    BusyDirective,
    CountdownComponent,
    CvvHelperComponent,
    FieldComponent,
    FormField,
  ],
  templateUrl: './payment-modal-component.html',
  styleUrls: ['../../shared/modal/titled-modal.scss', './payment-modal-component.scss'],
})
export class PaymentModalComponent implements OnInit {
  private readonly alerts = inject(AlertService);
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly auth = inject(AuthService);
  private readonly execution = inject(ExecutionService);
  private readonly navigation = inject(NavController);
  private readonly payments = inject(PaymentService);
  private readonly refusals = inject(PaymentAlertService);
  private readonly router = inject(Router);
  private readonly sheet = inject(IonModalToken);

  readonly payment = input.required<CardPayment>();

  protected readonly price = computed(() => formatAmount(this.payment().amount));

  /** How long the processor's session lasts. 0 while nobody knows. */
  protected readonly expirationTime = signal(0);
  private readonly expired = signal(false);
  protected readonly secondsToAnswer = SECONDS_TO_ANSWER;

  private readonly profile = inject(UserService).userInformation();
  private readonly owner = signal({
    name: this.profile?.names ?? '',
    lastName: this.profile?.lastName ?? '',
  });
  protected readonly form = form(this.owner, (path) => {
    required(path.name, { message: 'Ingresa tu nombre' });
    required(path.lastName, { message: 'Ingresa tu apellido' });
  });

  protected readonly card = new CardFields();
  private readonly isCreditCard = signal(false);
  protected readonly cardErrorMessage = computed(() =>
    this.isCreditCard() ? DEBIT_CARD_REQUIRED_ERROR : this.card.numberError(),
  );
  protected readonly complete = computed(
    () =>
      this.card.ready() &&
      this.form().valid() &&
      !this.cardErrorMessage() &&
      !this.card.expiryError() &&
      !this.card.cvvError(),
  );

  /** From the customer's tap until they know the outcome. */
  protected readonly loadingPayment = signal(false);
  /** The bank is charging the card: there is no way back. */
  protected readonly atWork = this.execution.atWork;
  /** Time is up. During a payment nobody is asked, and after one that was made there is no question left. */
  protected readonly asksToGoOn = computed(() => this.expired() && !this.loadingPayment());

  private lastBin = '';
  /** Ends once the bank has looked at the card's first digits. */
  private check?: Promise<void>;
  private closed = false;

  constructor() {
    void this.sheet.onWillDismiss().then(() => (this.closed = true));
    onWayOut(() => this.close());
    onPageChange(() => this.close());
    afterNextRender(() => void this.createFields());
  }

  ngOnInit(): void {
    this.report('NIUBIZ_MODAL');
    void this.startCountdown();
  }

  /** Whoever closes the form before the bank is asked pays nothing, whatever the processor still answers. */
  protected close(renovate = false): void {
    if (this.atWork()) return;
    this.closed = true;
    void this.sheet.dismiss(renovate);
  }

  protected cancel(): void {
    this.report('NIUBIZ_CLICK', { product: 'cancelar' });
    this.close();
  }

  protected endSession(): void {
    this.expired.set(true);
    void this.auth.refreshToken();
  }

  protected async pay(event: Event): Promise<void> {
    event.preventDefault();
    if (!this.complete() || this.loadingPayment()) return;
    this.report('NIUBIZ_CLICK', { product: 'pagar' });
    this.loadingPayment.set(true);
    await Promise.race([this.check, delay(CHECK_MS)]);
    const token = this.mayPay() && (await this.createToken());
    if (token && this.mayPay()) {
      await this.execution.carryOut({
        doubt: this.payment().productType === 'TC' ? 'cardDebt' : 'loanDebt',
        call: () => this.payment().execute(token).catch(answerPaymentRefusal),
        finish: (answer) => this.finish(answer),
      });
    }
    this.loadingPayment.set(false);
  }

  private mayPay(): boolean {
    return !this.closed && !this.isCreditCard();
  }

  /** The customer's own session is renewed with it: it has to last as long. */
  private async startCountdown(): Promise<void> {
    void this.auth.refreshToken();
    const answer = await this.payments.getNiubizWaitTime().catch(() => undefined);
    this.expirationTime.set(Number(answer?.value) || 0);
  }

  private async createFields(): Promise<void> {
    try {
      await this.card.create(this.payment(), (bin) => this.checkBin(bin));
    } catch {
      if (this.closed) return;
      await this.explain(NOT_PAID);
      this.close();
    }
  }

  private checkBin(bin: string): void {
    if (bin === this.lastBin) return;
    this.lastBin = bin;
    this.isCreditCard.set(false);
    const asked = this.payments.valitadeBin({ bin }).catch(() => undefined);
    this.check = asked.then((answer) => {
      if (bin !== this.lastBin) return;
      this.isCreditCard.set(answer?.binType === 'C');
      // A check that failed is made again when the form next reports these digits.
      if (!answer) this.lastBin = '';
    });
  }

  private async createToken(): Promise<string | undefined> {
    try {
      return await this.card.createToken({ ...this.owner(), email: this.payment().session.email });
    } catch (reason) {
      if (!this.closed) await this.explain(typeof reason === 'string' ? reason : NOT_PAID);
      return undefined;
    }
  }

  private async explain(subHeader: string): Promise<void> {
    await this.alerts.openErrorAlert(this.router.url, { subHeader, hideRetry: true });
  }

  private async finish(answer: PaymentExecutionResult): Promise<void> {
    await this.sheet.dismiss();
    if (String(answer.code) === '0') return this.showReceipt(answer);
    this.report('ERROR_PAYMENT', this.isLoan() ? {} : { type: '' });
    const reason = PaymentErrorCodes[answer.code];
    await (reason ? this.refusals.explainRefusal(reason) : this.explain(NOT_PAID));
  }

  private async showReceipt(answer: PaymentExecutionResult): Promise<void> {
    const payment = this.payment();
    this.report('VOUCHER_PAGE', { pay_selection: answer.cardBrand });
    keepInSession(this.isLoan() ? 'identifierId-prestamo' : 'identifierId', answer.transactionId);
    await this.navigation.navigateRoot(`/${HomeRoutes.PAY_CARD}/${RouteConstants.VOUCHER}`, {
      state: fillPaymentVoucher(payment, answer),
      replaceUrl: true,
    });
  }

  private isLoan(): boolean {
    return this.payment().dues !== undefined;
  }

  private report(event: keyof ReturnType<typeof paymentEventsOf>, others?: object): void {
    const { productType, type } = this.payment();
    void this.analytics.pushEntry(paymentEventsOf(productType)[event], { type, ...others });
  }
}

/** Answers `true` when time has run out on a customer who wants to go on: the payment then needs a new session. */
export function openPaymentModal(modals: ModalService, payment: CardPayment): Promise<boolean | undefined> {
  const frame = { cssClass: 'payment-modal', backdropDismiss: false };
  return modals.show<boolean>(PaymentModalComponent, 'Confirma tu pago', { payment }, frame);
}
