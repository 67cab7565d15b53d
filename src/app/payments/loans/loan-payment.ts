import { inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { AppConstants } from '@app/core/constants/app-constants';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { LoanPaymentService, type QuotaPending } from '@app/core/data/loan-payment-service';
import type { PassiveAccount } from '@app/core/data/passive-account';
import type { PaymentExecutionResult } from '@app/core/data/payment-results';
import { SavingsService } from '@app/core/data/savings-service';
import { keepInSession } from '@app/core/session/session-keys';
import { navigationState } from '@app/core/utils/navigation-state';
import { isLike } from '@app/core/utils/shapes';
import type { PaymentSource } from '@app/shared/accounts/saving-account-list-component';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { ModalService } from '@app/shared/modal/modal-service';
import type { PayableLoan } from '../hub/debt';
import { PaymentAlertService } from '../payment-alert-service';
import { answerPaymentRefusal } from '../payment-errors';
import { PendingAnswer } from '../pending-answer';
import { BottomSheetComponent } from './bottom-sheet-component';
import type { LoanPaymentVoucherState } from './loan-payment-voucher-state';

interface AccountPayment {
  call(): Promise<PaymentExecutionResult>;
  /** Tells the customer why nothing was paid. */
  refused(answer: PaymentExecutionResult): Promise<void>;
  /** For the receipt. */
  describe(answer: PaymentExecutionResult): Omit<LoanPaymentVoucherState, 'date' | 'transactionId'>;
}

/** The payment of a loan in two steps: what to pay, and from where. For the fields of the pages that ask. */
export class LoanPayment {
  private readonly alerts = inject(PaymentAlertService);
  private readonly execution = inject(ExecutionService);
  private readonly loans = inject(LoanPaymentService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly savings = inject(SavingsService);

  readonly loan = navigationState<PayableLoan>()!;
  readonly pending = new PendingAnswer();

  /** The oldest instalment. Absent while the bank is asked. */
  readonly instalment = signal<QuotaPending | undefined>(undefined);
  readonly termsAccepted = signal(false);
  readonly step = signal(1);
  /** The customer's savings accounts in soles. */
  readonly accounts = signal<readonly PassiveAccount[]>([]);
  readonly accountsFailed = signal(false);
  private accountsLoaded = false;
  readonly source = signal<PaymentSource | undefined>(undefined);

  /** Every visit begins anew: an instalment may have been paid in between. */
  async begin(): Promise<void> {
    this.goBack();
    this.instalment.set(undefined);
    this.termsAccepted.set(false);
    this.accountsLoaded = false;
    const { identification, accountNumber, sessionId } = this.loan;
    try {
      const request = { identification, accountNumber, sessionId };
      const instalment = await this.pending.wait(this.loans.getQuotaPending(request));
      if (!isLike(instalment, { totalAmount: 0 })) throw new Error('The instalment has no total');
      this.instalment.set(instalment);
    } catch {
      await this.alerts.explainFailure(undefined, true);
    }
  }

  /** Whoever goes back before the bank is asked to pay pays nothing. */
  goBack(): void {
    this.pending.giveUp();
    this.step.set(1);
    this.source.set(undefined);
  }

  /** Once for each visit, and again only after a failure. */
  async loadAccounts(): Promise<void> {
    if (this.accountsLoaded) return;
    const accounts = await this.savings.getDetailPassivesSaving().catch(() => undefined);
    this.accountsLoaded = !!accounts;
    this.accountsFailed.set(!accounts);
    this.accounts.set(
      (accounts ?? []).filter(({ codeCurrency }) => codeCurrency === AppConstants.SOLES_CURRENCY_CODE),
    );
  }

  /** Shows the customer once more what they are about to pay. */
  confirm(title: string, rows: { label: string; value: string }[]): Promise<boolean | undefined> {
    const frame = { cssClass: 'form-modal small' };
    return this.modals.show<boolean>(BottomSheetComponent, title, { title, rows }, frame);
  }

  /** Has the bank pay from an account of the customer's. */
  async execute({ call, refused, describe }: AccountPayment): Promise<void> {
    await this.execution.carryOut({
      doubt: 'payment',
      call: () => call().catch(answerPaymentRefusal),
      finish: async (answer) => {
        if (String(answer.code) !== '0') return refused(answer);
        const { transactionDate: date, transactionId } = answer;
        const state: LoanPaymentVoucherState = { ...describe(answer), date, transactionId };
        keepInSession('identifierId-prestamo', transactionId);
        await this.navigation.navigateRoot(`/${HomeRoutes.PAY_LOAN}/${RouteConstants.VOUCHER}`, {
          state,
          replaceUrl: true,
        });
      },
    });
  }
}
