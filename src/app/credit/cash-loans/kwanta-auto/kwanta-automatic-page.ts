import { Component, computed, inject, signal } from '@angular/core';
import { form, FormField, required, validate } from '@angular/forms/signals';
import type { ViewDidLeave, ViewWillEnter } from '@ionic/angular/common';
import { NavController } from '@ionic/angular/common';
import { HomeLoanEvents } from '@app/core/analytics/events/home-loan-events';
import { LoanAnalyticsEvents, type LoanEventParams } from '@app/core/analytics/events/loan-analytics-events';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import type { LoanOffer } from '@app/core/data/loan-offer';
import { SimulatorService } from '@app/core/data/simulator-service';
import { UserService } from '@app/core/data/user-service';
import { navigationState } from '@app/core/utils/navigation-state';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { FieldComponent } from '@app/shared/fields/field-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import type { LoanOfferNavState } from '@app/shared/loan-offers/loan-offer-flow-service';
import { MoneyInputDirective } from '@app/shared/money/money-input-directive';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { StepDirective } from '@app/shared/step-flow/step-directive';
import { AmountRangeValidator } from '../amount-range-validator';
import { type LoanSimulationSummary, type SettledLoan, switchesOf } from '../cash-loan';
import { LoanDestinationComponent } from '../destination/loan-destination-component';
import { LoanEventsService } from '../loan-events-service';
import { LoanExitService } from '../loan-exit-service';
import {
  checkContactPhone,
  type ContactPhone,
  ContactPhoneComponent,
} from '../simulator/contact-phone-component';
import { LoanFiguresComponent } from '../simulator/loan-figures-component';
import { describeLimits, findLimits } from '../simulator/loan-limits';
import { LoanPlanComponent } from '../simulator/loan-plan-component';
import { LoanSimulationService } from '../simulator/loan-simulation-service';
import { LoanSimulatorComponent } from '../simulator/loan-simulator-component';

const { BTN_CLICK_EVENT, VIRTUAL_PAGE_EVENT } = LoanAnalyticsEvents;
const { KWANTA_CODE, LEAD_STEPS } = LoanOfferConstants;

/** What the customer is asked for. */
interface KwantaAnswers {
  amount: number | null;
  /** Number of instalments. */
  term: string;
  cellphone: ContactPhone;
}

/** Cash from the line of the customer's card: how much and for how long, what that costs, and where the money goes. */
@Component({
  selector: 'app-kwanta-automatic',
  imports: [
    BusyDirective,
    ContactPhoneComponent,
    FieldComponent,
    FormField,
    GenericBottomSheetControlComponent,
    LoanDestinationComponent,
    LoanFiguresComponent,
    LoanPlanComponent,
    LoanSimulatorComponent,
    MoneyInputDirective,
    PeruvianCurrencyPipe,
    PrivateDirective,
    StepDirective,
    ZelmarLoaderComponent,
  ],
  templateUrl: './kwanta-automatic-page.html',
  styleUrls: [
    '../../../shared/step-flow/step-form.scss',
    '../loan-steps.scss',
    '../simulator/loan-terms.scss',
    './kwanta-automatic-page.scss',
  ],
})
export class KwantaAutomaticPage implements ViewWillEnter, ViewDidLeave {
  private readonly events = inject(LoanEventsService);
  private readonly exit = inject(LoanExitService);
  private readonly navigation = inject(NavController);
  private readonly simulations = inject(LoanSimulationService);
  private readonly simulator = inject(SimulatorService);
  private readonly user = inject(UserService);

  private readonly state = navigationState<LoanOfferNavState>()!;
  protected readonly offer = this.state.offeringData;
  private readonly limits = findLimits(this.offer);
  protected readonly available = Math.floor(this.offer.maximumAmount);
  /** The plan that the bank promotes. It needs no simulation. */
  protected readonly promotion = this.state.isKwantaPromotional ? describePromotion(this.offer) : undefined;
  /** Numbers of instalments. */
  protected readonly terms = this.promotion ? [this.promotion.term] : (this.offer.termsProduct2 ?? []);

  private readonly initial: KwantaAnswers = {
    amount: this.promotion?.amount ?? this.available,
    term: String(this.terms.find((term) => term) ?? ''),
    cellphone: null,
  };
  private readonly answers = signal(this.initial);
  protected readonly form = form(this.answers, (path) => {
    validate(path.amount, AmountRangeValidator(this.limits.least, this.limits.most));
    required(path.term);
    checkContactPhone(path.cellphone, switchesOf(this.offer));
  });
  protected readonly amountError = computed(() =>
    this.form.amount().valid() ? '' : describeLimits(this.limits),
  );
  protected readonly termError = computed(() =>
    this.form.amount().valid() && this.form.term().invalid()
      ? '*Seleccione un número de cuotas para simular'
      : '',
  );
  protected readonly canSimulate = computed(() => !!this.answers().amount && !!this.answers().term);

  /** 1 asks, 2 shows the plan, 3 asks for the account. 0 while the page is not ready. */
  protected readonly step = signal(0);
  protected readonly title = computed(
    () => ['Ingresa el monto', 'Visualiza tu cuota', 'Selecciona cuenta destino'][this.step() - 1],
  );
  /** What the customer has accepted, or is about to. */
  protected readonly loan = signal<SettledLoan | undefined>(undefined);
  /** From the tap until the plan is there: what the customer sees is what is simulated. */
  protected readonly simulating = signal(false);
  /** The bank's word on the last simulation. */
  protected readonly refusal = signal('');
  /** Aborted when the customer leaves. */
  private visit = new AbortController();

  protected readonly labels = {
    received: 'Monto a abonar',
    instalment: 'Monto de cuota',
    term: 'Nº de cuotas',
  };

  async ionViewWillEnter(): Promise<void> {
    this.visit = new AbortController();
    const { signal } = this.visit;
    try {
      await this.user.getUserInformation();
      if (!this.initial.term) throw new Error('The offer holds no numbers of instalments');
    } catch (failure) {
      if (!signal.aborted) await this.exit.tellFailure(this.offer, failure);
      return;
    }
    if (signal.aborted) return;
    this.form().reset(this.initial);
    if (this.promotion) this.show(this.promotion);
    else this.step.set(1);
    const { HOME_LOANS_S2_LOAD, HOME_LOANS_START } = HomeLoanEvents;
    this.report(VIRTUAL_PAGE_EVENT, this.promotion ? HOME_LOANS_S2_LOAD : HOME_LOANS_START);
  }

  ionViewDidLeave(): void {
    this.visit.abort();
    this.simulating.set(false);
    this.refusal.set('');
    this.loan.set(undefined);
    this.step.set(0);
  }

  protected async simulate(event: Event): Promise<void> {
    event.preventDefault();
    if (this.simulating()) return;
    this.report(BTN_CLICK_EVENT, HomeLoanEvents.HOME_LOANS_BTN_SIMULAR);
    this.form.cellphone().markAsTouched();
    if (this.form().invalid()) return;

    const { signal } = this.visit;
    this.simulating.set(true);
    this.refusal.set('');
    const outcome = await this.findPlan(this.answers(), signal);
    if (signal.aborted) return;
    this.simulating.set(false);
    if (typeof outcome === 'object') {
      this.show(outcome);
      this.report(VIRTUAL_PAGE_EVENT, HomeLoanEvents.HOME_LOANS_S2_LOAD);
    } else {
      this.refusal.set(outcome ?? '');
      this.newSimulation();
    }
  }

  protected newSimulation(): void {
    this.form.amount().reset(null);
    this.form.term().reset('');
    this.loan.set(undefined);
    this.step.set(1);
  }

  protected accept(): void {
    this.simulator.GenerateLoan(LEAD_STEPS.account, KWANTA_CODE);
    this.report(VIRTUAL_PAGE_EVENT, HomeLoanEvents.HOME_LOANS_S3_LOAD);
    this.step.set(3);
  }

  protected backStep(): void {
    if (this.step() > 1) this.step.update((step) => step - 1);
    else this.navigation.back();
  }

  private show(simulatorOption: LoanSimulationSummary): void {
    this.loan.set({ offeringData: this.offer, simulatorOption });
    this.step.set(2);
  }

  /** The plan, or the bank's word on why there is none. Nothing when the customer has been told, or has left. */
  private async findPlan(
    { amount, term, cellphone }: KwantaAnswers,
    visit: AbortSignal,
  ): Promise<LoanSimulationSummary | string | undefined> {
    const { minimumAmount, maximumAmount } = this.offer;
    const { minimumAmountLimit = minimumAmount, maximumAmountLimit = maximumAmount } = this.offer;
    try {
      const response = await this.simulator.simulate({
        codeProduct: KWANTA_CODE,
        principalAmount: amount!,
        paymentTerm: term,
        paymentDay: 0,
        gracePeriod: 0,
        insuranceReliefWithReturn: false,
        amountMinOfferFirebase: minimumAmountLimit,
        amountMaxOfferFirebase: maximumAmountLimit,
        cellphone: cellphone ?? '',
      });
      if (visit.aborted) return undefined;
      return await this.simulations.readPlan(this.offer, amount!, response, ['tcea']);
    } catch (failure) {
      if (!visit.aborted) await this.exit.tellFailure(this.offer, failure);
      return undefined;
    }
  }

  private report(kind: string, event: LoanEventParams): void {
    const { amount, term } = this.answers();
    const loan = { offeringData: this.offer, simulatorOption: { amount: amount ?? 0, term: Number(term) } };
    if (kind === BTN_CLICK_EVENT) this.events.reportEverywhere(kind, loan, event);
    else this.events.report(kind, loan, event);
  }
}

function describePromotion({ promotional }: LoanOffer): LoanSimulationSummary | undefined {
  if (!promotional) return undefined;
  const { amount, months, amountFee, tcea, paymentNextDate } = promotional;
  return {
    keySimulator: '',
    hashCode: '',
    amount,
    term: months,
    amountToPayMonthly: amountFee,
    tcea,
    firstPaymentDateStr: paymentNextDate,
    contractedAmount: 0,
    prime: 0,
  };
}
