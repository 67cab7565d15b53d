import { Component, computed, inject } from '@angular/core';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular/common';
import { paymentEventsOf } from '@app/core/analytics/events/payment-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { LoanPaymentService } from '@app/core/data/loan-payment-service';
import { MenuOptionsService } from '@app/core/data/menu-options-service';
import type { PassiveAccount } from '@app/core/data/passive-account';
import type { PaymentValidationResult } from '@app/core/data/payment-results';
import { HttpErrorConstants } from '@app/core/http/http-error-constants';
import { hideRecaptchaBadge, showRecaptchaBadge } from '@app/core/utils/recaptcha-badge';
import { TakeOffAccentMark } from '@app/core/utils/texts';
import { ModalService } from '@app/shared/modal/modal-service';
import { AmountComponent } from '@app/shared/money/amount-component';
import { formatAmount } from '@app/shared/money/format-amount';
import { SimpleTooltipComponent } from '@app/shared/tooltip/simple-tooltip-component';
import { type CardPayment, isProcessorSession } from '../card-form/card-payment';
import { openPaymentModal } from '../card-form/payment-modal-component';
import { PaymentAlertService } from '../payment-alert-service';
import { PaymentErrorCodes, type PaymentErrorModalContent, preparationRefusals } from '../payment-errors';
import { LoanPayment } from './loan-payment';
import { LoanPaymentFrameComponent } from './loan-payment-frame-component';

/** The function of paying a loan from a savings account. */
const ACCOUNT_PAYMENT = '6.3.1';

const LATE_INTEREST_TERMS = `Tasa de interés moratorio nominal anual, que se cobra por los días de atraso y se calcula sobre el capital de la deuda vencida. Consulta las tasas en nuestros tarifarios:<br>${AppConstants.RATES_PAGE_TEXT}`;
const OLDEST_INSTALMENT_DISCLAIMER =
  'La cuota a pagar corresponde a la más antigua registrada en tu cronograma, si tienes cuotas posteriores acumuladas por pagar, repite el proceso de pago para cancelar una a una.';
const INSTALMENT_AMOUNT_DISCLAIMER = 'Este es el monto de tu cuota por pagar.';
const UNEXPLAINED: PaymentErrorModalContent = {
  title: '',
  message: HttpErrorConstants.UNEXPECTED_ERROR_TEXT,
  primaryButton: 'Aceptar',
};

/** Pays the oldest instalment of a loan, from a savings account or with a debit card of any bank. */
@Component({
  selector: 'app-pay-loans',
  imports: [AmountComponent, LoanPaymentFrameComponent, PrivateDirective, SimpleTooltipComponent],
  templateUrl: './pay-loans-page.html',
  styleUrl: './pay-loans-page.scss',
})
export class PayLoansPage implements ViewWillEnter, ViewWillLeave {
  private readonly alerts = inject(PaymentAlertService);
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly loans = inject(LoanPaymentService);
  private readonly menuOptions = inject(MenuOptionsService);
  private readonly modals = inject(ModalService);

  protected readonly payment = new LoanPayment();
  private readonly loan = this.payment.loan;
  private readonly events = paymentEventsOf(this.loan.loansType);
  private readonly type = this.loan.description.toLowerCase();

  protected readonly disclaimer = computed(() =>
    this.payment.instalment()?.numberOfDuesPending === 0
      ? INSTALMENT_AMOUNT_DISCLAIMER
      : OLDEST_INSTALMENT_DISCLAIMER,
  );
  protected readonly lateInterestTerms = LATE_INTEREST_TERMS;

  constructor() {
    this.report('DETAILS_PAGE');
  }

  ionViewWillEnter(): void {
    showRecaptchaBadge();
    void this.payment.begin();
  }

  ionViewWillLeave(): void {
    hideRecaptchaBadge();
  }

  protected format(amount?: number): string {
    return formatAmount(amount ?? 0);
  }

  protected explainLateInterest(): void {
    void this.modals.open({ message: LATE_INTEREST_TERMS, icon: '' }, { cssClass: 'small' });
  }

  protected async nextStep(): Promise<void> {
    this.report('NEXT_STEP_VP');
    await this.payment.pending.wait(this.loadSources());
    this.payment.step.set(2);
  }

  protected async confirmSelectedPayment(): Promise<void> {
    const source = this.payment.source()!;
    const pay_selection = source === 'niubiz' ? 'tarjeta de debito' : 'cuenta ahorro';
    this.report('NEXT_STEP_CLICK', { pay_selection });
    if (source !== 'niubiz') return this.payWithSavingAccount(source);
    while (await this.payByCard()) {
      this.report('NEXT_STEP_CLICK', { pay_selection });
      this.report('CONTINUE_CLICK');
    }
  }

  private async loadSources(): Promise<void> {
    const takesAccounts = await this.menuOptions.isEnabled(ACCOUNT_PAYMENT).catch(() => false);
    if (takesAccounts) await this.payment.loadAccounts();
  }

  private validate(entityIdentification: 'AHR' | 'NBZ'): Promise<PaymentValidationResult> {
    const { sessionId, email } = this.payment.instalment()!;
    const request = { sessionId, email, isTermsConditionAccepted: 1, entityIdentification } as const;
    return this.payment.pending.wait(this.loans.validateNiubizProcess(request));
  }

  private async payWithSavingAccount({ account, productName }: PassiveAccount): Promise<void> {
    const amountDebt = formatAmount(this.payment.instalment()!.totalAmount);
    const confirmed = await this.payment.confirm('Resumen de pago', [
      { label: 'Método de pago:', value: productName },
      { label: 'Producto a pagar:', value: this.loan.description },
      { label: 'Monto a pagar:', value: amountDebt },
    ]);
    if (!confirmed) return;
    const { code = '', sessionId, email = '' } = (await this.validate('AHR').catch(() => undefined)) ?? {};
    if (!sessionId)
      return preparationRefusals[Number(code)] ? this.alerts.explainFailure(code) : this.explain(code);
    await this.payment.execute({
      call: () => this.loans.executionLoanPayments({ entityIdentification: 'AHR', account, sessionId }),
      refused: ({ code }) => this.explain(code),
      describe: () => ({ product: TakeOffAccentMark(this.type), amountDebt, email }),
    });
  }

  /** True when time has run out on a customer who wants to go on. */
  private async payByCard(): Promise<boolean | undefined> {
    const { totalAmount, numberOfDuesPending } = this.payment.instalment()!;
    const session = await this.validate('NBZ').catch(() => undefined);
    if (!session) {
      await this.explain();
    } else if (!isProcessorSession(session)) {
      await this.alerts.explainFailure(session.code);
    } else {
      const payment: CardPayment = {
        session,
        amount: totalAmount,
        productType: this.loan.loansType,
        productName: this.loan.description,
        type: this.type,
        dues: numberOfDuesPending,
        execute: (tokenId) =>
          this.loans.executionLoanPayments({
            entityIdentification: 'NBZ',
            sessionId: session.sessionId!,
            tokenId,
          }),
      };
      return openPaymentModal(this.modals, payment);
    }
    return false;
  }

  private explain(code: number | string = ''): Promise<void> {
    return this.alerts.explainRefusal(PaymentErrorCodes[code] ?? UNEXPLAINED);
  }

  private report(event: keyof typeof this.events, others?: object): void {
    void this.analytics.pushEntry(this.events[event], { type: this.type, ...others });
  }
}
