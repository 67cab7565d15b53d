import {
  afterNextRender,
  Component,
  computed,
  inject,
  input,
  type OnInit,
  signal,
  type WritableSignal,
} from '@angular/core';
import { form, FormField, required } from '@angular/forms/signals';
import { Router } from '@angular/router';
import { IonModalToken, NavController } from '@ionic/angular';
import { firstValueFrom, from, timeout } from 'rxjs';
import { paymentEventsOf } from '@app/core/analytics/events/payment-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import type { PaymentExecutionResult } from '@app/core/data/payment-results';
import { UserService } from '@app/core/data/user-service';
import { Environment } from '@app/core/environment/environment';
import { ANSWER_LIMIT_MS } from '@app/core/http/http-service';
import { AuthService } from '@app/core/session/auth-service';
import { AlertService } from '@app/shared/alert/alert-service';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { CountdownComponent } from '@app/shared/countdown/countdown-component';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { FieldComponent } from '@app/shared/fields/field-component';
import type { ModalService } from '@app/shared/modal/modal-service';
import { onPageChange, onWayOut } from '@app/shared/modal/way-out';
import { formatAmount } from '@app/shared/money/format-amount';
import { PaymentAlertService } from '../payment-alert-service';
import { PaymentService } from '../payment-service';
import { AlphaInputDirective } from './alpha-input-directive';
import { type CardPayment, fillPaymentVoucher } from './card-payment';
import { CvvHelperComponent } from './cvv-helper-component';
import { FIELD_STYLE, type FieldError, loadPayform, type Payform, type PayformField } from './payform';

const DEBIT_CARD_REQUIRED_ERROR = 'Debes ingresar una TARJETA DE DÉBITO válida';
const NOT_PAID = '¡Lo sentimos! No pudimos realizar tu pago, intenta nuevamente en unos minutos';
const SECONDS_TO_ANSWER = 30;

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

  private payform?: Payform;
  private fields: Promise<PayformField>[] = [];
  private readonly fieldsReady = signal(false);
  private readonly numberError = signal('');
  private readonly isCreditCard = signal(false);
  protected readonly cardErrorMessage = computed(() =>
    this.isCreditCard() ? DEBIT_CARD_REQUIRED_ERROR : this.numberError(),
  );
  protected readonly expiryErrorMessage = signal('');
  protected readonly cvvErrorMessage = signal('');
  protected readonly complete = computed(
    () =>
      this.fieldsReady() &&
      this.form().valid() &&
      !this.cardErrorMessage() &&
      !this.expiryErrorMessage() &&
      !this.cvvErrorMessage(),
  );

  /** From the customer's tap until they know the outcome. */
  protected readonly loadingPayment = signal(false);
  /** The bank is charging the card: there is no way back. */
  protected readonly atWork = this.execution.atWork;
  /** Time is up. During a payment nobody is asked, and after one that was made there is no question left. */
  protected readonly asksToGoOn = computed(() => this.expired() && !this.loadingPayment());

  private lastBin = '';
  private closed = false;

  constructor() {
    void this.sheet.onWillDismiss().then(() => (this.closed = true));
    onWayOut(() => this.close());
    onPageChange(() => this.close());
    afterNextRender(() => void this.createFields());
  }

  ngOnInit(): void {
    // Fetched now: the connection may be gone once the card is charged.
    void import('@app/shared/receipt/voucher-page');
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
    const token = await this.createToken();
    if (token && !this.closed) {
      await this.execution.carryOut({
        doubt: 'payment',
        call: () => this.payment().execute(token),
        finish: (answer) => this.finish(answer),
      });
    }
    this.loadingPayment.set(false);
  }

  /** The customer's own session is renewed with it: it has to last as long. */
  private async startCountdown(): Promise<void> {
    void this.auth.refreshToken();
    const answer = await this.payments.getNiubizWaitTime().catch(() => undefined);
    this.expirationTime.set(Number(answer?.value) || 0);
  }

  private async createFields(): Promise<void> {
    const { session, amount } = this.payment();
    const { CHANNEL, LANGUAGE, FONT } = Environment.PAYMENTS_CONFIG;
    const create = (kind: string, place: string, placeholder: string) =>
      this.payform!.createElement(kind, { style: FIELD_STYLE, placeholder }, `payment-card-${place}`);
    const showError = (code: string, message: WritableSignal<string>) => (errors: FieldError[]) =>
      message.set(errors[0]?.code === code ? errors[0].message : '');
    try {
      this.payform = await loadPayform();
      if (this.closed) return;
      this.payform.setConfiguration({
        sessionkey: session.sessionKey,
        channel: CHANNEL,
        merchantid: session.merchantId,
        purchasenumber: String(session.operationNumber),
        amount: String(amount),
        language: LANGUAGE,
        font: FONT,
      });
      this.fields = [
        create('card-number', 'number', 'Número de tarjeta de débito'),
        create('card-expiry', 'expiry', 'MM/AA'),
        create('card-cvc', 'cvv', 'CVV'),
      ];
      const [number, expiry, cvv] = await Promise.all(this.fields);
      number.on('change', showError('invalid_number', this.numberError));
      number.on('bin', (bin) => void this.checkBin(bin));
      expiry.on('change', showError('invalid_expiry', this.expiryErrorMessage));
      cvv.on('change', showError('invalid_cvc', this.cvvErrorMessage));
      this.fieldsReady.set(true);
    } catch {
      await this.explain(NOT_PAID);
      this.close();
    }
  }

  private async checkBin(bin: string): Promise<void> {
    if (bin === this.lastBin) return;
    this.lastBin = bin;
    const answer = await this.payments.valitadeBin({ bin }).catch(() => undefined);
    if (bin === this.lastBin) this.isCreditCard.set(answer?.binType === 'C');
  }

  private async createToken(): Promise<string | undefined> {
    const { name, lastName } = this.owner();
    const { email } = this.payment().session;
    const owner = { name, lastName, email, currencyConversion: false, installment: 0, alias: 'KS' };
    try {
      const request = from(this.payform!.createToken(this.fields, owner));
      return (await firstValueFrom(request.pipe(timeout(ANSWER_LIMIT_MS)))).transactionToken;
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
    this.report('ERROR_PAYMENT');
    await this.refusals.explainRefusal(answer.code, NOT_PAID);
  }

  private async showReceipt(answer: PaymentExecutionResult): Promise<void> {
    const payment = this.payment();
    this.report('VOUCHER_PAGE', { pay_selection: answer.cardBrand });
    const key = payment.dues === undefined ? 'identifierId' : 'identifierId-prestamo';
    sessionStorage.setItem(key, answer.transactionId);
    await this.navigation.navigateRoot(`/${HomeRoutes.PAY_CARD}/${RouteConstants.VOUCHER}`, {
      state: fillPaymentVoucher(payment, answer),
      replaceUrl: true,
    });
  }

  private report(event: keyof ReturnType<typeof paymentEventsOf>, others?: object): void {
    const { productType, type } = this.payment();
    void this.analytics.pushEntry(paymentEventsOf(productType)[event], { type, ...others });
  }
}

/** Answers `true` when time has run out on a customer who wants to go on: the payment then needs a new session. */
export function openPaymentModal(modals: ModalService, payment: CardPayment): Promise<boolean | undefined> {
  const frame = { backdropDismiss: false };
  return modals.show<boolean>(PaymentModalComponent, 'Confirma tu pago', { payment }, frame);
}
