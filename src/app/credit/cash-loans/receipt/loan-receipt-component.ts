import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { HomeLoanEvents } from '@app/core/analytics/events/home-loan-events';
import { LoanAnalyticsEvents, type LoanEventParams } from '@app/core/analytics/events/loan-analytics-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { TakeOffAccentMark } from '@app/core/utils/texts';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import type { VoucherButton } from '@app/shared/receipt/voucher-template';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import { TransferScheduleService } from '@app/transfers/schedule/transfer-schedule-service';
import { isAtOtherBank, type LoanVoucherNavState } from '../cash-loan';
import { describeDestination, LoanEventsService } from '../loan-events-service';

const { BTN_CLICK_EVENT, END_FLOW_EVENT, PURCHASE_EVENT } = LoanAnalyticsEvents;
const { HOME_LOANS_ENDFLOW_BTN, HOME_LOANS_ENDFLOW_LOAD } = HomeLoanEvents;

/**
 * The receipt of a cash loan, a whole page: where the money went, and how. The page that shows it says what was taken, in an
 * element with the attribute `receiptSummary` and, beside it on wide screens, one with `receiptTerms`. Each `li` becomes a
 * note; `data-mark` hangs it on its asterisks.
 */
@Component({
  selector: 'app-loan-receipt',
  imports: [
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
    PrivateDirective,
    ProgressBarControlComponent,
  ],
  templateUrl: './loan-receipt-component.html',
  styleUrls: ['./loan-notes.scss', './loan-receipt-component.scss'],
})
export class LoanReceiptComponent implements OnInit {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly events = inject(LoanEventsService);
  private readonly navigation = inject(NavController);
  private readonly schedule = inject(TransferScheduleService);

  readonly loan = input.required<LoanVoucherNavState>();
  /** Only wide screens show it. */
  readonly heading = input('Comprobante');
  readonly numberLabel = input.required<string>();
  /** The asterisks of the note on when the money arrives. */
  readonly operationMark = input.required<string>();
  /** How analytics name what was bought, and its price. Nothing when the receipt is shown again: they have heard of it. */
  readonly purchase = input.required<{ name: string; price: number } | undefined>();
  /** Besides the way back to the loans page, in place of the one home. */
  readonly exit = input<VoucherButton>();

  protected readonly exits = computed<VoucherButton[]>(() => [
    this.exit() ?? { title: 'Ir al inicio', route: RouteConstants.HOME, customState: {} },
    { title: 'Volver a Préstamos', route: HomeRoutes.CREDIT, customState: {} },
  ]);
  /** Unless the money went to another bank. */
  protected readonly ownAccount = computed(() => {
    const { destinationAccount } = this.loan();
    return isAtOtherBank(destinationAccount) ? undefined : destinationAccount;
  });
  protected readonly bankName = computed(() => {
    const { destinationAccount } = this.loan();
    return isAtOtherBank(destinationAccount) ? destinationAccount.bankName : '';
  });

  ngOnInit(): void {
    const purchase = this.purchase();
    if (!purchase) return;
    this.events.reportEverywhere(END_FLOW_EVENT, this.loan(), HOME_LOANS_ENDFLOW_LOAD, this.describe());

    const { name, price } = purchase;
    const { transactionNumber } = this.loan();
    void this.analytics.gtagPushEventWithId(PURCHASE_EVENT, {
      currency: 'PEN',
      transaction_id: transactionNumber,
      value: price,
      items: [{ item_id: `${name}_${transactionNumber}`, item_name: name, currency: 'PEN', price }],
    });
  }

  protected leave({ title, route, customState }: VoucherButton): void {
    const known = { ...this.describe(), product: TakeOffAccentMark(title.toLowerCase()) };
    this.events.report(BTN_CLICK_EVENT, this.loan(), HOME_LOANS_ENDFLOW_BTN, known);
    void this.navigation.navigateRoot(`/${route}`, { state: customState, replaceUrl: true });
  }

  protected openTransfersScheduleModal(): void {
    this.schedule.openTransfersScheduleModal().catch(() => {
      // The hours are good to know, and the money is on its way.
    });
  }

  private describe(): LoanEventParams {
    const { destinationAccount, typeAuth } = this.loan();
    const auth_method = typeAuth === 'WKELVO' ? 'kelvo' : 'sms';
    return { auth_method, ...describeDestination(destinationAccount) };
  }
}
