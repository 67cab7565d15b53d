import { Component, inject, input, signal } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { LoanPaymentService, type LoanRecord, type QuotaPending } from '@app/core/data/loan-payment-service';
import { watchPresence } from '@app/core/utils/presence';
import { isLike } from '@app/core/utils/shapes';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { ModalService } from '@app/shared/modal/modal-service';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import { CreditInfoModalComponent } from './credit-info-modal-component';

/** The loans that the customer is paying back, each with a way to its details. */
@Component({
  selector: 'app-credit-table',
  imports: [BusyDirective, PeruvianCurrencyPipe],
  hostDirectives: [PrivateDirective],
  templateUrl: './credit-table-component.html',
  styleUrl: './credit-table-component.scss',
})
export class CreditTableComponent {
  private readonly loanPayment = inject(LoanPaymentService);
  private readonly modals = inject(ModalService);
  private readonly isShown = watchPresence();

  readonly loans = input.required<readonly LoanRecord[]>();
  /** Comes with the bank's list of the loans. */
  readonly sessionId = input.required<string>();

  protected readonly tableHeader = AppConstants.LOAN_TABLE_HEADER;
  /** The loan whose details are on their way. */
  protected readonly opened = signal<LoanRecord | undefined>(undefined);

  protected async showMovementDetailModal(loan: LoanRecord): Promise<void> {
    this.opened.set(loan);
    const quotaDetail = await this.getQuotaPending(loan);
    this.opened.set(undefined);
    if (quotaDetail && this.isShown())
      await this.modals.show(CreditInfoModalComponent, loan.description, { loan, quotaDetail });
  }

  private async getQuotaPending({
    identification,
    accountNumber,
  }: LoanRecord): Promise<QuotaPending | undefined> {
    const request = { identification, accountNumber, sessionId: this.sessionId() };
    const answer = await this.loanPayment.getQuotaPending(request).catch(() => undefined);
    return isLike(answer, { quotaAmount: 0, numberOfDuesPending: 0 }) ? answer : undefined;
  }
}
