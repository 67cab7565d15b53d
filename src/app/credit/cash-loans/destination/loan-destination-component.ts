import { Component, computed, effect, inject, input, linkedSignal, resource, signal } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { HomeLoanEvents } from '@app/core/analytics/events/home-loan-events';
import { LoanAnalyticsEvents, type LoanEventParams } from '@app/core/analytics/events/loan-analytics-events';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import type { LoanOffer } from '@app/core/data/loan-offer';
import { SavingsService } from '@app/core/data/savings-service';
import { SimulatorService } from '@app/core/data/simulator-service';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { ModalService } from '@app/shared/modal/modal-service';
import { AmountComponent } from '@app/shared/money/amount-component';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { StepDirective } from '@app/shared/step-flow/step-directive';
import { TransferScheduleService } from '@app/transfers/schedule/transfer-schedule-service';
import {
  cashLoans,
  type DestinationAccount,
  detailRoute,
  type LoanDetailNavState,
  productOf,
  type SettledLoan,
  switchesOf,
} from '../cash-loan';
import { LoanAmountComponent } from '../loan-amount-component';
import { LoanAmountPipe } from '../loan-amount-pipe';
import { describeDestination, LoanEventsService } from '../loan-events-service';
import { LoanExitService } from '../loan-exit-service';
import { loanStepEvents } from '../loan-step-events';
import { DeclarationComponent } from './declaration-component';
import { findDestinationAccounts } from './destination-accounts';

const { BTN_CLICK_EVENT, POP_UP_EVENT } = LoanAnalyticsEvents;
const STEP = 'step seleccion cuenta destino';
const MAX_BESIDE_BUTTONS = 5;

/** The last step of a loan's simulator: where the money goes. From here the customer gets to the disbursement. */
@Component({
  selector: 'app-loan-destination',
  imports: [
    AmountComponent,
    BusyDirective,
    GenericBottomSheetControlComponent,
    LoanAmountComponent,
    LoanAmountPipe,
    PrivateDirective,
    StepDirective,
    ZelmarLoaderComponent,
  ],
  templateUrl: './loan-destination-component.html',
  styleUrls: [
    '../../../shared/step-flow/step-form.scss',
    '../loan-steps.scss',
    './loan-destination-component.scss',
  ],
})
export class LoanDestinationComponent {
  private readonly events = inject(LoanEventsService);
  private readonly exit = inject(LoanExitService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly savings = inject(SavingsService);
  private readonly schedule = inject(TransferScheduleService);
  private readonly simulator = inject(SimulatorService);

  readonly offer = input.required<LoanOffer>();
  /** Once it is this step's turn. */
  readonly loan = input<SettledLoan>();

  /** Asked for at once: they are there when the customer comes to this step. */
  protected readonly accounts = resource({
    params: () => this.offer(),
    loader: async ({ params: offer }) =>
      findDestinationAccounts(offer, await this.savings.getDetailPassivesSaving()),
  });
  /** So many accounts that the buttons would hide half of them on a phone. */
  protected readonly isLongList = computed(
    () => this.accounts.hasValue() && this.accounts.value().own.length > MAX_BESIDE_BUTTONS,
  );
  protected readonly destinationAccount = linkedSignal<
    SettledLoan | undefined,
    DestinationAccount | undefined
  >({
    source: this.loan,
    computation: () => undefined,
  });
  /** The next page is on its way, with the account that was chosen. */
  protected readonly opening = signal(false);
  protected readonly switches = computed(() => switchesOf(this.offer()));
  protected readonly loanName = computed(() => cashLoans[productOf(this.offer())].name);
  protected readonly amountLabel = computed(() =>
    this.loanName() === 'Kwanta' ? 'Simulación por' : 'Monto abonar',
  );

  constructor() {
    let wasAskedAgain = false;
    effect(() => {
      const { accounts } = this;
      if (!this.loan()) {
        wasAskedAgain = false;
      } else if (accounts.error() && !accounts.isLoading()) {
        // The connection may be back since they were asked for.
        if (wasAskedAgain) void this.exit.tellFailure(this.offer(), accounts.error());
        else wasAskedAgain = accounts.reload();
      }
    });
  }

  protected async goToDetail(): Promise<void> {
    const destination = this.destinationAccount()!;
    this.reportClick('accept');
    if (destination === 'newAccount') await this.addNewAccount(false);
    else await this.open(destination);
  }

  /** One at another bank, or one that is still to be opened here. */
  protected async addNewAccount(accountCCI: boolean): Promise<void> {
    const loan = this.conclude();
    if (accountCCI && this.loanName() === 'Kwanta')
      this.events.reportEverywhere(BTN_CLICK_EVENT, loan, HomeLoanEvents.HOME_LOANS_RADIOBUTTON_CCI);
    const destination = await this.modals.show<DestinationAccount>(DeclarationComponent, 'Agregar cuenta', {
      loan,
      accountCCI,
    });
    if (destination) await this.open(destination);
  }

  protected cancel(): void {
    this.reportClick('cancel');
    void this.exit.confirmLeaving(this.loan()!);
  }

  protected async openTransfersScheduleModal(): Promise<void> {
    this.reportHours(BTN_CLICK_EVENT, { product: 'revisa los horarios', ...describeDestination() });
    this.reportHours(POP_UP_EVENT, { product: 'horario de transferencia' });
    try {
      await this.schedule.openTransfersScheduleModal();
      this.reportHours(POP_UP_EVENT, { product: 'entendido', action: 'click' });
    } catch {
      // The hours are good to know, and nothing depends on them here.
    }
  }

  /** No way leads back: the plan that was accepted is the one that gets approved. */
  private async open(destinationAccount: DestinationAccount): Promise<void> {
    const state: LoanDetailNavState = { ...this.conclude(), destinationAccount };
    // Of a Tiramo, the bank has heard when its plan was accepted.
    if (this.loanName() === 'Kwanta')
      this.simulator.GenerateLoan(LoanOfferConstants.LEAD_STEPS.detail, productOf(this.offer()));
    this.opening.set(true);
    await this.navigation
      .navigateForward(detailRoute(this.offer()), { state, replaceUrl: true })
      .finally(() => this.opening.set(false));
  }

  /** From here on, the events of a renewal tell what the customer receives. */
  private conclude(): SettledLoan {
    return { ...this.loan()!, enteredAmount: undefined };
  }

  /** As analytics name what the customer has to do here. */
  private namePart(): string {
    const hasOwn = this.accounts.hasValue() && this.accounts.value().own.length > 0;
    return hasOwn ? '' : 'abrir cuenta ahorro simple';
  }

  private reportClick(button: 'accept' | 'cancel'): void {
    const known = { ...describeDestination(this.destinationAccount()), step_part: this.namePart() };
    const event = loanStepEvents[this.loanName()].destination[button];
    this.events.reportEverywhere(BTN_CLICK_EVENT, this.loan()!, event, known);
  }

  /** Only Tiramo reports who asks for the hours. On wide screens, customers may ask before there is a loan. */
  private reportHours(kind: string, event: LoanEventParams): void {
    if (this.loanName() !== 'Tiramo') return;
    const report = kind === BTN_CLICK_EVENT ? 'reportEverywhere' : 'report';
    this.events[report](kind, this.loan() ?? { offeringData: this.offer() }, { step: STEP, ...event });
  }
}
