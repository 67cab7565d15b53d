import { Component, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { Authorization, type AuthorizationView } from '@app/authorization/authorization';
import {
  AuthorizationComponent,
  type AuthorizationNotices,
} from '@app/authorization/authorization-component';
import { HomeLoanEvents } from '@app/core/analytics/events/home-loan-events';
import { LoanAnalyticsEvents, type LoanEventParams } from '@app/core/analytics/events/loan-analytics-events';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { CashLoanConstants } from '@app/core/constants/cash-loan-constants';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import { SimulatorService } from '@app/core/data/simulator-service';
import { UserService } from '@app/core/data/user-service';
import { navigationState } from '@app/core/utils/navigation-state';
import { TiramoConstants } from '@app/shared/cash-loans/tiramo-constants';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import {
  LEAD_NOT_REGISTERED_MODAL,
  TIRAMO_CHANNEL_REJECTION_MODAL,
  TIRAMO_REQUEST_REJECTED_MODAL,
} from '@app/shared/modal/messages/cash-loan-messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import { StepAsideComponent } from '@app/shared/step-flow/step-aside-component';
import { StepDirective } from '@app/shared/step-flow/step-directive';
import { TransferScheduleService } from '@app/transfers/schedule/transfer-schedule-service';
import {
  cashLoans,
  isAtOtherBank,
  type LoanDetailNavState,
  type LoanVoucherNavState,
  productOf,
  receiptRoute,
  switchesOf,
} from '../cash-loan';
import { LoanAmountComponent } from '../loan-amount-component';
import { describeDestination, LoanEventsService } from '../loan-events-service';
import { LoanExitService } from '../loan-exit-service';
import {
  type Disbursement,
  LoanDisbursementService,
  nameMethod,
  type TransferType,
} from './loan-disbursement-service';
import { describeLoanTransaction } from './loan-transaction';

const { BTN_CLICK_EVENT, FUNCTIONAL_ERROR_EVENT, POP_UP_EVENT, VIRTUAL_PAGE_EVENT } = LoanAnalyticsEvents;
const { LEAD_STEPS } = LoanOfferConstants;
const TRANSFER_STEP = 'step tipo de transferencia';

const receipts: Partial<Record<string, () => Promise<unknown>>> = {
  Tiramo: () => import('../tiramo/tiramo-voucher-page'),
};

/** Refusals by the bank's policies. Kwanta has none. */
const refusals: Partial<Record<number, ModalOptions>> = {
  [TiramoConstants.CHANNEL_REJECTED_CODE]: TIRAMO_CHANNEL_REJECTION_MODAL,
  [TiramoConstants.REQUEST_REJECTED_CODE]: TIRAMO_REQUEST_REJECTED_MODAL,
};

/** Where the customer approves a cash loan, and the bank pays it out. To another bank, there are two ways. */
@Component({
  selector: 'app-detail',
  imports: [
    AuthorizationComponent,
    GlobalHeaderComponent,
    IonContent,
    LoanAmountComponent,
    ProgressBarControlComponent,
    StepAsideComponent,
    StepDirective,
  ],
  templateUrl: './detail-page.html',
  styleUrls: ['../../../shared/step-flow/step-form.scss', '../loan-steps.scss', './detail-page.scss'],
})
export class DetailPage {
  private readonly disbursement = inject(LoanDisbursementService);
  private readonly events = inject(LoanEventsService);
  private readonly exit = inject(LoanExitService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly schedule = inject(TransferScheduleService);
  private readonly simulator = inject(SimulatorService);
  private readonly user = inject(UserService);

  protected readonly loan = navigationState<LoanDetailNavState>()!;
  private readonly productCode = productOf(this.loan.offeringData);
  private readonly cashLoan = cashLoans[this.productCode];
  protected readonly otherBank = isAtOtherBank(this.loan.destinationAccount) && this.loan.destinationAccount;
  protected readonly isDisabledInmediate =
    this.otherBank && (this.otherBank.inmediateBlocked || !switchesOf(this.loan.offeringData).tinEnabled);

  protected readonly step = signal<'transfer' | 'authorization'>('transfer');
  private transferType: TransferType = 'inmediate';

  protected readonly authorization = new Authorization<Disbursement>({
    transactionInfo: this.cashLoan.transactionInfo,
    transactionData: (common) => {
      const names = this.user.userInformation()?.names ?? '';
      return describeLoanTransaction(this.loan, this.transferType, names, common);
    },
    getToken: async () => {
      const { sessionId } = this.loan.offeringData;
      return (await this.simulator.getWidgetToken(sessionId, this.productCode)).access_token;
    },
    doubt: 'loan',
    validate: (approval, ask) => {
      this.reportAuthorization(HomeLoanEvents.HOME_LOANS_S5_BTN_AUTORIZAR_SMS);
      return this.disbursement.disburse(this.loan, this.transferType, approval, ask);
    },
    finish: (outcome) => this.finish(outcome),
    buttonPressed: (text) => {
      const product = text.includes('SMS') ? 'codigo sms' : 'kelvo';
      this.reportAuthorization({ ...HomeLoanEvents.HOME_LOANS_S5_BTN_AUTH, product });
    },
  });

  protected readonly notices: AuthorizationNotices = {
    failed: {
      icon: 'i-sad',
      text: '¡Lo sentimos! Ocurrió un error en la validación. Por favor, intenta de nuevo en unos minutos.',
      button: 'Volver al inicio',
      press: () => void this.exit.leave(),
    },
    canceled: {
      icon: 'i-sad',
      text: '¡Lo sentimos! Se ha superado el tiempo de espera. Por favor, vuelve a intentarlo.',
      button: 'Volver a intentar',
    },
    rejected: {
      icon: 'i-alert-purple',
      text: 'La validación ha sido rechazada. Por favor, vuelve a intentarlo.',
      button: 'Volver a intentar',
    },
  };

  constructor() {
    const { name } = this.cashLoan;
    void inject(FirebaseService).confirmSimulation(
      name.toLowerCase(),
      this.loan.simulatorOption,
      'simulationResponses',
    );
    if (this.otherBank) {
      this.simulator.GenerateLoan(LEAD_STEPS.transfer, this.productCode);
      this.report(VIRTUAL_PAGE_EVENT, { product: 'tipo transferencia', step: TRANSFER_STEP });
    } else {
      this.authorize();
    }
  }

  protected nextStep(type: TransferType): void {
    const product = type === 'deferred' ? 'Diferido' : 'Inmediato';
    this.report(BTN_CLICK_EVENT, { product, step: TRANSFER_STEP });
    this.transferType = type;
    this.authorize();
  }

  protected backStep(): void {
    if (this.otherBank && this.step() === 'authorization') this.step.set('transfer');
    else this.navigation.back();
  }

  protected async openTransfersScheduleModal(): Promise<void> {
    this.report(BTN_CLICK_EVENT, { product: 'revisa los horarios', step: TRANSFER_STEP });
    this.report(POP_UP_EVENT, { product: 'horario de transferencia', step: TRANSFER_STEP });
    try {
      await this.schedule.openTransfersScheduleModal();
      this.report(POP_UP_EVENT, { product: 'entendido', action: 'click', step: TRANSFER_STEP });
    } catch {
      void this.modals.open(LEAD_NOT_REGISTERED_MODAL);
    }
  }

  /** Each time with a new token: an approval counts for the way that was chosen last. */
  private authorize(): void {
    this.step.set('authorization');
    this.simulator.GenerateLoan(LEAD_STEPS.widget, this.productCode);
    const step = 'step seleccion metodo autorizacion';
    this.report(VIRTUAL_PAGE_EVENT, { product: 'autorizacion', step });
    void this.authorization.start();
    // Fetched now: the connection may be gone once the money has moved.
    void receipts[this.cashLoan.name]?.();
  }

  private async finish(outcome: Disbursement): Promise<AuthorizationView> {
    if (outcome.paidOut) await this.openReceipt(outcome.paidOut);
    else void this.explain(outcome);
    // There is nothing left to approve here.
    return 'loading';
  }

  private explain({ code, message, atAccount }: Disbursement): Promise<void> {
    const { offeringData } = this.loan;
    const { HOME_LOANS_S5_ERROR_POPUP } = HomeLoanEvents;
    this.report(FUNCTIONAL_ERROR_EVENT, { ...HOME_LOANS_S5_ERROR_POPUP, step_error: 'error-inesperado' });
    const isClosed = code === CashLoanConstants.CODE_OFFER_INACTIVE;
    const refusal = atAccount ? undefined : refusals[code!];
    if (isClosed && (atAccount || this.cashLoan.name === 'Kwanta')) return this.exit.tellClosed(offeringData);
    if (refusal && this.cashLoan.name === 'Tiramo') return this.exit.tellRefusal(refusal);
    return this.exit.tellFailure(offeringData, { code, message });
  }

  private openReceipt(paidOut: NonNullable<Disbursement['paidOut']>): Promise<boolean> {
    const { destinationAccount, ...loan } = this.loan;
    const state: LoanVoucherNavState = {
      ...loan,
      destinationAccount: paidOut.account,
      isNewSimpleAccount: destinationAccount === 'newAccount',
      email: this.user.userInformation()?.email ?? '',
      date: paidOut.disbursementDate,
      transactionNumber: paidOut.transactionalSerialNumber,
      transferType: paidOut.transferType,
      typeAuth: nameMethod(this.authorization.method()),
      totalTiramoAmount: paidOut.totalTiramoDebt,
    };
    return this.navigation.navigateRoot(receiptRoute(loan.offeringData), { state, replaceUrl: true });
  }

  private report(kind: string, params: LoanEventParams): void {
    const destination = describeDestination(this.loan.destinationAccount);
    this.events.report(kind, this.loan, { ...destination, ...params });
  }

  private reportAuthorization({ product, step }: LoanEventParams): void {
    const auth_method = this.authorization.method() === 'KELVO' ? 'kelvo' : 'sms';
    this.report(BTN_CLICK_EVENT, { product, step, auth_method });
  }
}
