import { Component, inject, input, type OnInit, signal } from '@angular/core';
import { IonModalToken } from '@ionic/angular';
import { buildLoanEvent, LoanAnalyticsEvents } from '@app/core/analytics/events/loan-analytics-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import type { LoanOffer } from '@app/core/data/loan-offer';
import { type ReengagementDetail, SimulatorService } from '@app/core/data/simulator-service';
import { onSessionEnd } from '@app/core/session/session-end';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import { LoanOfferFlowService } from './loan-offer-flow-service';

const { LEAD_STEPS, TIRAMO_RENEWAL_CODE } = LoanOfferConstants;

/** What is owed on the Tiramo loan that an offer would renew. When the bank can't tell, the offer itself shows. */
@Component({
  selector: 'app-reengagement-detail',
  imports: [PeruvianCurrencyPipe, PrivateDirective, ZelmarLoaderComponent],
  templateUrl: './reengagement-detail-component.html',
  styleUrls: ['../modal/generic-modal-component.scss', './offering-modal-component.scss'],
  styles: `
    .group {
      border-top: 1px solid var(--color-tint-line);
    }
    .total,
    .total dd {
      font-weight: 700;
    }
  `,
})
export class ReengagementDetailComponent implements OnInit {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly flow = inject(LoanOfferFlowService);
  private readonly sheet = inject(IonModalToken);
  private readonly simulator = inject(SimulatorService);

  readonly title = input.required<string>();
  readonly offer = input.required<LoanOffer>();

  /** Unknown while it loads. */
  protected readonly detailDebit = signal<ReengagementDetail | undefined>(undefined);

  constructor() {
    onSessionEnd(() => this.close());
  }

  ngOnInit(): void {
    this.report('pageview');
    void this.callDetailDebitRTiramo();
  }

  protected goToRTiramoFlow(detail: ReengagementDetail): void {
    this.report('click');
    this.simulator.GenerateLoan(LEAD_STEPS.reengagement, TIRAMO_RENEWAL_CODE);
    this.flow.openRenewal(this.offer(), detail);
    void this.close();
  }

  protected close(): Promise<boolean> {
    return this.sheet.dismiss();
  }

  private async callDetailDebitRTiramo(): Promise<void> {
    const detail = await this.simulator.detailDebitRTiramo().catch(() => undefined);
    if (detail?.code === 0 && detail.loansInformation?.originLoan === '2') this.detailDebit.set(detail);
    // A customer who has closed the modal has seen enough.
    else if (await this.close()) await this.flow.showTiramoModal(this.offer(), 'Renovación Tiramo', 'TCEA*');
  }

  private report(action: 'pageview' | 'click'): void {
    const event = buildLoanEvent({
      product: 'detalle actual tiramo',
      action,
      sub_category: 'tiramo',
      sub_category2: 'renovacion',
      step: 'step detalle actual tiramo',
      ensurance_type: '',
      amount: 0,
      fee: 0,
    });
    void this.analytics.gtagPushEventWithId(LoanAnalyticsEvents.POP_UP_EVENT, event);
  }
}
