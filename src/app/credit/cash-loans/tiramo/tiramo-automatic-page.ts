import {
  Component,
  computed,
  effect,
  inject,
  linkedSignal,
  resource,
  signal,
  untracked,
} from '@angular/core';
import { FormField } from '@angular/forms/signals';
import type { ViewDidLeave, ViewWillEnter } from '@ionic/angular/common';
import { NavController } from '@ionic/angular/common';
import { HomeLoanEvents } from '@app/core/analytics/events/home-loan-events';
import { LoanAnalyticsEvents } from '@app/core/analytics/events/loan-analytics-events';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import { SimulatorService } from '@app/core/data/simulator-service';
import { UserService } from '@app/core/data/user-service';
import { navigationState } from '@app/core/utils/navigation-state';
import { until } from '@app/core/utils/waiting';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { FieldComponent } from '@app/shared/fields/field-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import type { LoanOfferNavState } from '@app/shared/loan-offers/loan-offer-flow-service';
import { GRACE_PERIOD_INFO } from '@app/shared/modal/messages/cash-loan-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { MoneyInputDirective } from '@app/shared/money/money-input-directive';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { StepDirective } from '@app/shared/step-flow/step-directive';
import { ExplanationComponent } from '@app/shared/tooltip/explanation-component';
import { productOf, type SettledLoan } from '../cash-loan';
import { LoanDestinationComponent } from '../destination/loan-destination-component';
import { LoanEventsService } from '../loan-events-service';
import { LoanExitService } from '../loan-exit-service';
import { ContactPhoneComponent } from '../simulator/contact-phone-component';
import { LoanSimulatorComponent } from '../simulator/loan-simulator-component';
import { MIN_TERM_WITH_RETURN, TiramoForm } from './tiramo-form';
import { TiramoPlanComponent } from './tiramo-plan-component';
import { TiramoSimulation } from './tiramo-simulation';
import { TiramoT24ModalComponent } from './tiramo-t24-modal-component';

const { LEAD_STEPS } = LoanOfferConstants;

/** A Tiramo loan, or its renewal: how much and for how long, what that costs, and where the money goes. */
@Component({
  selector: 'app-tiramo-automatic',
  imports: [
    BusyDirective,
    ContactPhoneComponent,
    ExplanationComponent,
    FieldComponent,
    FormField,
    GenericBottomSheetControlComponent,
    LoanDestinationComponent,
    LoanSimulatorComponent,
    MoneyInputDirective,
    PeruvianCurrencyPipe,
    PrivateDirective,
    StepDirective,
    TiramoPlanComponent,
    ZelmarLoaderComponent,
  ],
  templateUrl: './tiramo-automatic-page.html',
  styleUrls: [
    '../../../shared/step-flow/step-form.scss',
    '../loan-steps.scss',
    './tiramo-automatic-page.scss',
  ],
})
export class TiramoAutomaticPage implements ViewWillEnter, ViewDidLeave {
  private readonly events = inject(LoanEventsService);
  private readonly exit = inject(LoanExitService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly simulator = inject(SimulatorService);
  private readonly user = inject(UserService);

  private readonly state = navigationState<LoanOfferNavState>()!;
  protected readonly offer = this.state.offeringData;
  private readonly productCode = productOf(this.offer);
  protected readonly form = new TiramoForm(this.offer, this.state.reengagement);
  protected readonly available = Math.floor(this.offer.maximumAmount);
  protected readonly days = Array.from({ length: 31 }, (_, index) => index + 1);
  private readonly gracePeriod = Number(this.offer.gracePeriod ?? 0);
  protected readonly graces = ['Sin periodo de gracia', '1 mes de gracia', '2 meses de gracia'].slice(
    0,
    this.gracePeriod === 1 ? 2 : 3,
  );
  protected readonly offersGrace = this.gracePeriod > 0;
  protected readonly graceInfo = GRACE_PERIOD_INFO;

  /** 1 asks, 2 shows the plan, 3 asks for the account. 0 while the customer is elsewhere: all begins anew. */
  protected readonly step = signal(0);
  protected readonly title = computed(
    () => ['Ingresar datos', 'Confirmar Tiramo', 'Selecciona cuenta destino'][this.step() - 1],
  );
  /** What the customer has accepted, or is about to. */
  protected readonly loan = signal<SettledLoan | undefined>(undefined);
  /** Aborted when the customer leaves. */
  private visit = new AbortController();

  private readonly quotedAmount = signal<number | undefined>(undefined);
  private readonly quotes = resource({
    params: () => this.quotedAmount(),
    loader: async ({ params: principalAmount }) => {
      const { months } = await this.simulator.getQuotesV2({ principalAmount, codeProduct: this.productCode });
      if (!Array.isArray(months)) throw new Error('The answer holds no numbers of instalments');
      return months.map(Number);
    },
  });
  /** Numbers of instalments. Those of the last amount stand until the new ones are here. */
  protected readonly terms = linkedSignal<number[] | undefined, number[]>({
    source: () => (this.quotes.hasValue() ? this.quotes.value() : undefined),
    computation: (months, previous) => months ?? previous?.value ?? [],
  });
  /** There is nothing to choose from yet. */
  protected readonly isLoading = computed(
    () => !this.terms().length && (this.quotes.isLoading() || !!this.quotes.error()),
  );
  protected readonly hasReturn = computed(() => Number(this.form.value().term) >= MIN_TERM_WITH_RETURN);
  /** The dearer insurance that the customer has chosen for a long loan is not for a short one. */
  protected readonly relief = computed(() => (this.hasReturn() ? this.form.value().disencumbrance : 'false'));
  private readonly answers = computed(() => ({ ...this.form.value(), disencumbrance: this.relief() }));

  private readonly simulation = new TiramoSimulation(this.state);
  /** From the tap until the plan is there: what the customer sees is what is simulated. */
  protected readonly simulating = signal(false);
  /** Why the bank does not lend as much. */
  protected readonly errorSimulatorMessage = linkedSignal({ source: this.form.value, computation: () => '' });
  protected readonly canSimulate = computed(() => {
    const { amount, term, day } = this.form.fields;
    return [amount(), term(), day()].every((field) => field.valid());
  });

  constructor() {
    effect(() => {
      const terms = this.terms();
      untracked(() => this.correctTerm(terms));
    });
    effect(() => {
      if (this.quotes.error()) void this.exit.tellFailure(this.offer, this.quotes.error());
    });
  }

  ionViewWillEnter(): void {
    this.visit = new AbortController();
    this.form.reset();
    this.updateQuotes();
    this.step.set(1);
    this.events.report(LoanAnalyticsEvents.VIRTUAL_PAGE_EVENT, this.state, HomeLoanEvents.HOME_LOANS_START);
    const { signal } = this.visit;
    this.user.getUserInformation().catch((failure) => {
      if (!signal.aborted) void this.exit.tellFailure(this.offer, failure);
    });
  }

  ionViewDidLeave(): void {
    this.visit.abort();
    this.quotedAmount.set(undefined);
    this.terms.set([]);
    this.simulating.set(false);
    this.loan.set(undefined);
    this.step.set(0);
  }

  protected updateQuotes(): void {
    if (this.form.fields.amount().valid()) this.quotedAmount.set(this.form.value().amount!);
  }

  protected showInsurance(event: Event, value: number): void {
    event.preventDefault();
    void this.modals.show(TiramoT24ModalComponent, 'Detalle del seguro', { value });
  }

  protected async simulate(event: Event): Promise<void> {
    event.preventDefault();
    if (this.simulating()) return;
    this.simulator.GenerateLoan(LEAD_STEPS.simulate, this.productCode);
    const click = { product: 'continuar', step: HomeLoanEvents.HOME_LOANS_START.step };
    this.simulation.report(LoanAnalyticsEvents.BTN_CLICK_EVENT, this.answers(), click);
    this.form.fields.cellphone().markAsTouched();
    if (this.form.fields().invalid()) return;

    const { signal } = this.visit;
    this.simulating.set(true);
    this.errorSimulatorMessage.set('');
    this.updateQuotes();
    await until(() => !this.quotes.isLoading());
    // For another amount, the bank may offer other numbers of instalments: the customer sees in the plan which one it is.
    this.correctTerm(this.terms());
    const canRun = !this.quotes.error() && this.form.fields().valid();
    const outcome = canRun ? await this.simulation.run(this.answers(), signal) : undefined;
    if (signal.aborted) return;
    this.simulating.set(false);
    if (typeof outcome === 'string') {
      this.errorSimulatorMessage.set(outcome);
    } else if (outcome) {
      this.simulator.GenerateLoan(LEAD_STEPS.account, this.productCode);
      this.loan.set(outcome);
      this.step.set(2);
    }
  }

  protected newSimulation(): void {
    this.form.fields.term().value.set('');
    this.loan.set(undefined);
    this.step.set(1);
  }

  protected backStep(): void {
    if (this.step() > 1) this.step.update((step) => step - 1);
    else this.navigation.back();
  }

  /** What the customer has chosen stays while it is on offer. */
  private correctTerm(terms: readonly number[]): void {
    const offered = terms.filter((term) => term);
    const { value } = this.form.fields.term();
    if (!offered.includes(Number(value()))) value.set(String(offered[0] ?? ''));
  }
}
