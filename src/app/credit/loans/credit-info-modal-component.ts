import { Component, computed, inject, input } from '@angular/core';
import { IonModalToken, NavController } from '@ionic/angular';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import type { LoanRecord, QuotaPending } from '@app/core/data/loan-payment-service';
import { bankClock, dateConvert } from '@app/core/utils/dates';
import { CONSUMER_LOAN_DETAIL_MODAL } from '@app/shared/modal/messages/credit-messages';
import { AmountComponent } from '@app/shared/money/amount-component';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import { TruncateDecimalsPipe } from '@app/shared/money/truncate-decimals-pipe';

/** With more instalments past their day, a loan has been late for 90 days. */
const MAX_DUES_PENDING = 3;

/** What a loan has cost so far, and how the customer stands with its instalments. */
@Component({
  selector: 'app-credit-info-modal',
  imports: [AmountComponent, PeruvianCurrencyPipe, PrivateDirective, TruncateDecimalsPipe],
  templateUrl: './credit-info-modal-component.html',
  styleUrls: ['../../shared/modal/titled-modal.scss', './credit-info-modal-component.scss'],
})
export class CreditInfoModalComponent {
  private readonly navigation = inject(NavController);
  private readonly sheet = inject(IonModalToken);

  readonly loan = input.required<LoanRecord>();
  readonly quotaDetail = input.required<QuotaPending>();

  protected readonly state = computed(() => describePayments(this.loan(), this.quotaDetail()));
  protected readonly callCentre = {
    link: `tel:${AppConstants.CALL_CENTRE_NUMBER}`,
    text: AppConstants.CALL_CENTRE_NUMBER_TEXT,
  };
  protected readonly buttons = CONSUMER_LOAN_DETAIL_MODAL;

  protected dismissModal(): void {
    void this.sheet.dismiss();
  }

  protected onPrimaryClick(): void {
    this.dismissModal();
    void this.navigation.navigateForward(`/${HomeRoutes.PAYMENTS}`);
  }
}

export function describePayments({ status, paymentDueDate }: LoanRecord, quota: QuotaPending) {
  const late = quota.numberOfDuesPending;
  const isPayable = quota.quotaAmount !== 0 && (status === 'CURRENT' || late > 0);
  return {
    isPayable,
    /** Instalments past their day, if the customer should be reminded of them. */
    late: isPayable ? late : 0,
    isLongLate: late > MAX_DUES_PENDING,
    nextPayment:
      isPayable && paymentDueDate && dateConvert(paymentDueDate) > bankClock() ? paymentDueDate : null,
  };
}
