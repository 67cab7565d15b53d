import { Component, inject, signal } from '@angular/core';
import { NavController, type ViewWillEnter, type ViewWillLeave } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { Authorization, type AuthorizationView } from '@app/authorization/authorization';
import {
  AuthorizationComponent,
  type AuthorizationNotices,
} from '@app/authorization/authorization-component';
import type { LoanEventParams } from '@app/core/analytics/events/loan-analytics-events';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { CashLoanConstants } from '@app/core/constants/cash-loan-constants';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import { SimulatorService } from '@app/core/data/simulator-service';
import { UserService } from '@app/core/data/user-service';
import { navigationState } from '@app/core/utils/navigation-state';
import { hideRecaptchaBadge, showRecaptchaBadge } from '@app/core/utils/recaptcha-badge';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { LEAD_NOT_REGISTERED_MODAL } from '@app/shared/modal/messages/cash-loan-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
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
import { policyRefusals } from './disbursement-errors';
import { disbursementEvents } from './disbursement-events';
import {
  type Disbursement,
  LoanDisbursementService,
  nameMethod,
  type TransferType,
} from './loan-disbursement-service';
import { describeLoanTransaction } from './loan-transaction';

const { LEAD_STEPS } = LoanOfferConstants;

/** Where the customer approves a cash loan, and the bank pays it out. To another bank, there are two ways. */
@Component({
  selector: 'app-detail',
  imports: [
    AuthorizationComponent,
    GenericBottomSheetControlComponent,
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
export class DetailPage implements ViewWillEnter, ViewWillLeave {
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
  protected readonly isKwanta = this.cashLoan.name === 'Kwanta';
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
      // What is approved names the customer.
      await this.user.getUserInformation();
      const { sessionId } = this.loan.offeringData;
      return (await this.simulator.getWidgetToken(sessionId, this.productCode)).access_token;
    },
    doubt: 'loan',
    validate: (approval, ask) => {
      this.report('approved', this.nameMethod());
      return this.disbursement.disburse(this.loan, this.transferType, approval, ask);
    },
    finish: (outcome) => this.finish(outcome),
    buttonPressed: (text) => {
      const product = text.includes('SMS') ? 'codigo sms' : 'kelvo';
      this.report('methodChosen', { product, ...this.nameMethod() });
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
    void inject(FirebaseService).confirmSimulation(
      this.cashLoan.loggedName,
      this.loan.simulatorOption,
      'simulationResponses',
    );
    this.report(this.otherBank ? 'openedAtTransfer' : 'openedAtAuthorization');
    if (!this.isKwanta) this.registerStep(this.otherBank ? LEAD_STEPS.transfer : LEAD_STEPS.widget);
    if (!this.otherBank) this.authorize();
  }

  ionViewWillEnter(): void {
    if (this.isKwanta) showRecaptchaBadge();
  }

  ionViewWillLeave(): void {
    hideRecaptchaBadge();
  }

  protected nextStep(type: TransferType): void {
    this.report('transferTypeChosen', { product: type === 'deferred' ? 'Diferido' : 'Inmediato' });
    this.registerStep(LEAD_STEPS.widget);
    this.transferType = type;
    this.authorize();
  }

  protected cancel(): void {
    this.report('cancelled');
    void this.exit.confirmLeaving(this.loan);
  }

  protected backStep(): void {
    if (this.otherBank && this.step() === 'authorization' && !this.isKwanta) this.step.set('transfer');
    else this.navigation.back();
  }

  protected async openTransfersScheduleModal(bankName: string): Promise<void> {
    this.report('scheduleOpened', { type: bankName });
    try {
      await this.schedule.openTransfersScheduleModal();
      this.report('scheduleClosed');
    } catch {
      void this.modals.open(LEAD_NOT_REGISTERED_MODAL);
    }
  }

  /** Each time with a new token: an approval counts for the way that was chosen last. */
  private authorize(): void {
    this.step.set('authorization');
    void this.authorization.start();
  }

  private async finish(outcome: Disbursement): Promise<AuthorizationView> {
    if (outcome.paidOut) await this.openReceipt(outcome.paidOut);
    else void this.explain(outcome);
    // There is nothing left to approve here.
    return 'loading';
  }

  private explain({ code, message, refused }: Disbursement): Promise<void> {
    const { offeringData } = this.loan;
    const isClosed = code === CashLoanConstants.CODE_OFFER_INACTIVE;
    if (isClosed && (refused === 'account' || this.isKwanta)) return this.exit.tellClosed(offeringData);
    this.report('failed');
    const refusal = refused === 'loan' && !this.isKwanta && policyRefusals[code!];
    if (refusal) return this.exit.tellRefusal(refusal);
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

  private registerStep(step: string): void {
    this.simulator.GenerateLoan(step, this.productCode);
  }

  private report(moment: keyof typeof disbursementEvents.Tiramo, known: LoanEventParams = {}): void {
    const destination = describeDestination(this.loan.destinationAccount);
    for (const [kind, event] of disbursementEvents[this.cashLoan.name][moment] ?? [])
      this.events.report(kind, this.loan, event, { ...destination, ...known });
  }

  private nameMethod(): LoanEventParams {
    return { auth_method: this.authorization.method() === 'KELVO' ? 'kelvo' : 'sms' };
  }
}
