import { Component, computed, inject, input, output } from '@angular/core';
import { LoanAnalyticsEvents } from '@app/core/analytics/events/loan-analytics-events';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import { type LoanDue, SimulatorService } from '@app/core/data/simulator-service';
import { entriesLike } from '@app/core/utils/shapes';
import { TCEA_INFO } from '@app/shared/modal/messages/cash-loan-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { ExplanationComponent } from '@app/shared/tooltip/explanation-component';
import { productOf, type SettledLoan } from '../cash-loan';
import { LoanAmountPipe } from '../loan-amount-pipe';
import { LoanEventsService } from '../loan-events-service';
import { LoanFiguresComponent } from '../simulator/loan-figures-component';
import { LoanPlanComponent } from '../simulator/loan-plan-component';
import { SeeFeesComponent } from './see-fees-component';
import { TiramoRatesComponent } from './tiramo-rates-component';

const { BTN_CLICK_EVENT, VIRTUAL_PAGE_EVENT } = LoanAnalyticsEvents;
const STEP = 'step confirmar tiramo';

/** What the loan comes to, for the customer to accept. */
@Component({
  selector: 'app-tiramo-plan',
  imports: [
    ExplanationComponent,
    LoanAmountPipe,
    LoanFiguresComponent,
    LoanPlanComponent,
    TiramoRatesComponent,
  ],
  templateUrl: './tiramo-plan-component.html',
  styleUrls: ['../simulator/loan-terms.scss', './tiramo-plan-component.scss'],
})
export class TiramoPlanComponent {
  private readonly events = inject(LoanEventsService);
  private readonly modals = inject(ModalService);
  private readonly simulator = inject(SimulatorService);

  /** Once there is one. */
  readonly loan = input<SettledLoan>();
  readonly renewal = input.required<boolean>();
  readonly current = input.required<boolean>();
  readonly accepted = output<void>();
  /** The customer wants another plan. */
  readonly repeated = output<void>();

  protected readonly dues = computed(() =>
    entriesLike<LoanDue>(this.loan()?.simulatorOption.duesLoan, { expiryDateStr: '', totalDueAmount: 0 }),
  );
  protected readonly tceaInfo = TCEA_INFO;
  protected readonly labels = {
    received: 'Monto abonar',
    prepaid: 'Monto a prepagar',
    prime: 'Prima seguro de vida Tiramo full digital',
    instalment: 'Valor Cuotas',
    term: 'Nº de cuotas',
  };

  protected accept(): void {
    const loan = this.loan()!;
    this.simulator.GenerateLoan(LoanOfferConstants.LEAD_STEPS.detail, productOf(loan.offeringData));
    const step = 'step seleccion cuenta destino';
    this.events.report(VIRTUAL_PAGE_EVENT, loan, { product: 'cuenta destino', step });
    this.accepted.emit();
  }

  protected seeFees(): void {
    this.click('visualiza tus cuotas');
    const dues = this.dues();
    void this.modals.show(SeeFeesComponent, 'Vizualiza tus cuotas', { dues }, { cssClass: 'small' });
  }

  protected repeat(): void {
    this.click('vuelve a simular');
    this.repeated.emit();
  }

  private click(product: string): void {
    this.events.reportEverywhere(BTN_CLICK_EVENT, this.loan()!, { product, step: STEP });
  }
}
