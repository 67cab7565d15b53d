import { Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavController, type ViewWillEnter, type ViewWillLeave } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { paymentEventsOf, PaymentsAnalyticsTags } from '@app/core/analytics/events/payment-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { LoanPaymentService } from '@app/core/data/loan-payment-service';
import { MenuOptionsService } from '@app/core/data/menu-options-service';
import { ObserverService } from '@app/core/data/observer-service';
import { CardPaymentService } from '@app/shared/billing/card-payment-service';
import { FooterHomeComponent } from '@app/shared/footer/footer-home-component';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { SERVICE_ERROR_RETRY_MODAL } from '@app/shared/modal/messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { AmountComponent } from '@app/shared/money/amount-component';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { HideTextPipe } from '@app/shared/text/hide-text-pipe';
import { PaymentService } from '../payment-service';
import {
  type Debt,
  explainPaidLoan,
  isLoan,
  NOT_PAYABLE_HERE,
  type PayableLoan,
  toDebts,
  toLoanDebt,
} from './debt';

/** The function of paying the bank's loans. */
const LOAN_PAYMENT = '6.3';
/** Product code of a loan that may be paid ahead of time. */
const PREPAYABLE = 'LD011010';

/** Where every payment begins: what the customer owes, to choose from. */
@Component({
  selector: 'app-payments',
  imports: [
    AmountComponent,
    FooterHomeComponent,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    HideTextPipe,
    IonContent,
    PrivateDirective,
    RetryComponent,
    ZelmarLoaderComponent,
  ],
  templateUrl: './payments-page.html',
  styleUrl: './payments-page.scss',
})
export class PaymentsPage implements ViewWillEnter, ViewWillLeave {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly cardPayment = inject(CardPaymentService);
  private readonly loans = inject(LoanPaymentService);
  private readonly menuOptions = inject(MenuOptionsService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly payments = inject(PaymentService);

  /** Absent while the bank is asked. */
  protected readonly debts = signal<Debt[] | undefined>(undefined);
  /** Some debts could not be read. */
  protected readonly hasErrors = signal(false);
  protected readonly chosen = signal('');
  protected readonly selected = computed(() => this.debts()?.find(({ number }) => number === this.chosen()));

  /** The customer's stay here, if they are here: answers to an earlier one come too late. */
  private visit?: symbol;

  constructor() {
    // The bank may still be carrying out a payment when the customer comes to look.
    inject(ObserverService)
      .raised.pipe(takeUntilDestroyed())
      .subscribe(() => void this.renew());
  }

  ionViewWillEnter(): void {
    void this.analytics.pushEntry(PaymentsAnalyticsTags.INIT_PAGE);
    void this.getProductsToPay();
  }

  ionViewWillLeave(): void {
    this.visit = undefined;
  }

  protected redirectPayment(event: Event): void {
    event.preventDefault();
    const source = this.selected()?.source;
    if (!source) return;
    if (isLoan(source)) {
      this.goToLoan(source);
    } else if (source.productType === 'PRES') {
      void this.modals.open(NOT_PAYABLE_HERE);
    } else {
      void this.analytics.pushEntry(paymentEventsOf(source.productType).PAY_CLICK);
      void this.cardPayment.goToPayment(source);
    }
  }

  protected async getProductsToPay(): Promise<void> {
    const visit = (this.visit = Symbol());
    this.chosen.set('');
    this.debts.set(undefined);
    const lists = await this.askForDebts();
    if (visit !== this.visit) return;
    this.debts.set(lists.flatMap((list) => list ?? []));
    this.hasErrors.set(!lists.every(Boolean));
    if (!this.hasErrors()) return;
    const answer = await this.modals.open(SERVICE_ERROR_RETRY_MODAL);
    if (answer === AppConstants.MODAL_SECONDARY_PRESSED && visit === this.visit)
      await this.getProductsToPay();
  }

  private goToLoan(loan: PayableLoan): void {
    const type = loan.description.toLowerCase();
    void this.analytics.pushEntry(paymentEventsOf(loan.loansType).PAY_CLICK, { type });
    const isPrepayable = loan.productCode === PREPAYABLE;
    const notice = isPrepayable ? undefined : explainPaidLoan(loan);
    if (notice) {
      void this.modals.open(notice);
    } else {
      const route = isPrepayable ? HomeRoutes.PREPAY_LOAN : HomeRoutes.PAY_LOAN;
      void this.navigation.navigateForward(`/${route}`, { state: loan });
    }
  }

  private async renew(): Promise<void> {
    const { visit } = this;
    if (!visit) return;
    const lists = await this.askForDebts();
    if (visit === this.visit && this.debts() && lists.every(Boolean)) this.debts.set(lists.flat() as Debt[]);
  }

  /** What can't be read is absent. */
  private askForDebts(): Promise<(Debt[] | undefined)[]> {
    const lists = [this.payments.getProducts().then(toDebts), this.getLoans()];
    return Promise.all(lists.map((list) => list.catch(() => undefined)));
  }

  private async getLoans(): Promise<Debt[]> {
    if (!(await this.menuOptions.isEnabled(LOAN_PAYMENT))) return [];
    const { loansList, sessionId } = await this.loans.getLoanPaymentInformation();
    return loansList.map((loan) => toLoanDebt({ ...loan, sessionId }));
  }
}
