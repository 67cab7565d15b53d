import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { NavController, type ViewWillEnter, type ViewWillLeave } from '@ionic/angular/common';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { HomeRoutes } from '@app/core/constants/route-constants';
import {
  LoanPaymentService,
  type ProductDebtFlow,
  type TotalDebtValidation,
} from '@app/core/data/loan-payment-service';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { hideRecaptchaBadge, showRecaptchaBadge } from '@app/core/utils/recaptcha-badge';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';
import { AmountComponent } from '@app/shared/money/amount-component';
import { formatAmount } from '@app/shared/money/format-amount';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import { toCents } from '@app/shared/money/to-cents';
import { SimpleTooltipComponent } from '@app/shared/tooltip/simple-tooltip-component';
import { countDues, explainPaidLoan } from '../hub/debt';
import { PaymentAlertService } from '../payment-alert-service';
import { LoanPayment } from './loan-payment';
import { LoanPaymentFrameComponent } from './loan-payment-frame-component';
import {
  accountNeeded,
  ADVANCE_INFORMATION,
  BALANCE_NEEDED,
  pendingInstalments,
} from './prepayment-messages';

/** The month's instalment is paid on a page of its own. */
type PrepaymentOption = 'month' | ProductDebtFlow;

const MIN_DUES = 2;
const SMALL = { cssClass: 'form-modal small' };
const titles = { AC: 'Adelanto de Cuota', PT: 'Pago Total' };

/** Pays a loan ahead of time from a savings account: some instalments, or all that is owed. */
@Component({
  selector: 'app-advance-payment',
  imports: [
    AmountComponent,
    LoanPaymentFrameComponent,
    PeruvianCurrencyPipe,
    PrivateDirective,
    SimpleTooltipComponent,
  ],
  templateUrl: './advance-payment-page.html',
  styleUrls: ['../payment-form.scss', './advance-payment-page.scss'],
})
export class AdvancePaymentPage implements ViewWillEnter, ViewWillLeave {
  private readonly alerts = inject(PaymentAlertService);
  private readonly loans = inject(LoanPaymentService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);

  protected readonly payment = new LoanPayment();
  protected readonly loan = this.payment.loan;
  protected readonly paidDues = countDues(this.loan);

  protected readonly offered = signal<ProductDebtFlow[]>([]);
  /** Whoever comes back from the second step chooses anew. */
  protected readonly chosen = linkedSignal<number, PrepaymentOption | undefined>({
    source: this.payment.step,
    computation: (step, previous) => (step === 1 ? undefined : previous?.value),
  });
  /** What the bank asks for all of the debt, and for the next instalments. */
  private readonly total = signal<TotalDebtValidation | undefined>(undefined);
  private readonly advance = signal<TotalDebtValidation | undefined>(undefined);
  /** What one instalment costs, the first two, and so on. */
  private readonly sums = computed(() => {
    let sum = 0;
    const instalments = this.advance()?.listQuotaData ?? [];
    return instalments.map(({ totalAmount }) => toCents((sum += totalAmount)) / 100);
  });

  protected readonly minDues = MIN_DUES;
  protected readonly maxDues = computed(() => this.sums().length);
  /** How many instalments to pay ahead. */
  protected readonly dues = signal(0);
  protected readonly amount = computed(() => {
    if (this.chosen() === 'AC') return this.sums()[this.dues() - 1];
    return this.chosen() === 'PT' ? this.total()?.totalTiramoDebt : undefined;
  });
  protected readonly ready = computed(() => (this.chosen() === 'AC' ? !!this.amount() : !!this.chosen()));

  constructor() {
    this.loans.getEnabledAdvancePayment().then(this.offered.set, () => undefined);
  }

  ionViewWillEnter(): void {
    showRecaptchaBadge();
    this.chosen.set(undefined);
    this.dues.set(0);
    this.advance.set(undefined);
    void this.payment.begin();
  }

  ionViewWillLeave(): void {
    hideRecaptchaBadge();
  }

  protected async selectProduct(event: Event, option: PrepaymentOption): Promise<void> {
    // Only what is allowed becomes the choice.
    event.preventDefault();
    const notice = explainPaidLoan(this.loan);
    // Whoever has paid this month can still pay ahead, as long as they owe anything.
    if (notice && (option === 'month' || this.loan.totalDebtAmount === 0)) {
      void this.modals.open(notice);
    } else if (option !== 'month' && this.payment.instalment()!.hasLateFee) {
      void this.modals.open(pendingInstalments(option), SMALL);
    } else {
      this.chosen.set(option);
      this.dues.set(option === 'AC' ? MIN_DUES : 0);
      if (option === 'AC') await this.prepareAdvance();
    }
  }

  protected async nextStep(): Promise<void> {
    const option = this.chosen()!;
    if (option === 'month') {
      void this.navigation.navigateForward(`/${HomeRoutes.PAY_LOAN}`, { state: this.loan });
      return;
    }
    const total = option === 'PT' ? this.validate(option).catch(() => undefined) : undefined;
    const [validation] = await this.payment.pending.wait(Promise.all([total, this.payment.loadAccounts()]));
    this.total.set(validation);
    const amount = this.amount();
    if (!amount) return this.alerts.explainFailure(undefined, true);
    if (this.payment.accountsFailed()) return this.alerts.explainFailure();

    const accounts = this.payment.accounts();
    if (!accounts.length) await this.turnAway(accountNeeded(option), HomeRoutes.AHORRO);
    else if (accounts.every(({ availableAmount }) => toCents(availableAmount) <= toCents(amount)))
      await this.turnAway(BALANCE_NEEDED, HomeRoutes.PAYMENTS);
    else this.payment.step.set(2);
  }

  protected async pay(): Promise<void> {
    const flow = this.chosen() as ProductDebtFlow;
    const { account } = this.payment.source() as PassiveAccount;
    const numberOfDues = this.dues();
    const amount = this.amount();
    const { email } = (flow === 'AC' ? this.advance() : this.total())!;
    const confirmed = await this.payment.confirm(titles[flow], [
      ...(numberOfDues ? [{ label: 'Nº de cuotas', value: String(numberOfDues) }] : []),
      { label: 'Total a pagar', value: formatAmount(amount) },
    ]);
    if (!confirmed) return;
    const { sessionId, description } = this.loan;
    const request = { sessionId, account, productDebtFlow: flow, numberOfDues };
    await this.payment.execute({
      call: () => this.loans.executionTotalDebt(request),
      refused: () => this.alerts.explainFailure(undefined, true),
      describe: ({ totalTiramoDebt = amount }) => ({
        product: description,
        amountDebt: formatAmount(flow === 'AC' ? totalTiramoDebt : amount),
        email,
        productType: flow,
        feePaid: numberOfDues ? `${numberOfDues} Cuotas` : undefined,
      }),
    });
  }

  private async prepareAdvance(): Promise<void> {
    void this.modals.open(ADVANCE_INFORMATION, SMALL);
    if (this.advance()) return;
    try {
      this.advance.set(await this.payment.pending.wait(this.validate('AC')));
    } catch {
      await this.alerts.explainFailure(undefined, true);
    }
  }

  private validate(productDebtFlow: ProductDebtFlow): Promise<TotalDebtValidation> {
    const { sessionId, accountNumber, identification } = this.loan;
    const { email } = this.payment.instalment()!;
    return this.loans.validateTotalDebt({ sessionId, email, accountNumber, productDebtFlow, identification });
  }

  private async turnAway(reason: ModalOptions, route: string): Promise<void> {
    await this.payment.pending.hear(this.modals.open(reason, SMALL));
    await this.alerts.leaveFor(route);
  }
}
