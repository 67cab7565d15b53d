import { afterNextRender, Component, computed, inject, Injector, signal } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { NavController, type ViewWillEnter } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { AuthorizationComponent } from '@app/authorization/authorization-component';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { WidgetResultCode } from '@app/core/constants/widget-status';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { SavingsService } from '@app/core/data/savings-service';
import type { UserProfile } from '@app/core/data/user-profile';
import { UserService } from '@app/core/data/user-service';
import { DocumentTypes } from '@app/core/environment/document-types';
import { watchPresence } from '@app/core/utils/presence';
import { isLike } from '@app/core/utils/shapes';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { FieldComponent } from '@app/shared/fields/field-component';
import { NumericOnlyDirective } from '@app/shared/fields/numeric-only-directive';
import { FocusOnChangeDirective } from '@app/shared/focus/focus-on-change-directive';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { SERVICE_ERROR_MODAL } from '@app/shared/modal/messages';
import {
  EMPTY_MODAL,
  IMMEDIATE_TRANSFER_UNAVAILABLE_MODAL,
  SLOW_PROCESS_TEXTS,
  TRANSFER_REQUEST_FAILED_MODAL,
} from '@app/shared/modal/messages/transfer-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { formatAmount } from '@app/shared/money/format-amount';
import type { VoucherTemplate } from '@app/shared/receipt/voucher-template';
import { VoucherTemplates } from '@app/shared/receipt/voucher-templates';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { GenericHeaderControlComponent } from '@app/shared/step-flow/generic-header-control-component';
import { GenericModalWaitComponent } from '@app/shared/step-flow/generic-modal-wait-component';
import { StepAsideComponent } from '@app/shared/step-flow/step-aside-component';
import { SwitchButtonComponent } from '@app/shared/switch/switch-button-component';
import { TransferScheduleService } from '../schedule/transfer-schedule-service';
import { authorizeTransfer } from '../transfer-authorization';
import { TransferConstants } from '../transfer-constants';
import { TRANSFER_ERROR_CODE_MODALS } from '../transfer-errors';
import { TransferErrorService } from '../transfer-error-service';
import { TRANSFER_GA4_TAGS } from '../transfer-ga4-tags';
import { getTransferLimit, IMMEDIATE_TRANSFER_LIMIT } from '../transfer-limits';
import { fillTransferVoucher } from '../transfer-receipt';
import { currencyOf, findAccount } from '../transfer-rules';
import { type TransferResult, TransferService, type TransferWidgetTokenResponse } from '../transfer-service';
import { TransferTypes } from '../transfer-types';
import { type Destination, findDestination } from './destination';
import { HeaderAccountsComponent } from './header-accounts-component';
import { InputMoneyControlComponent } from './input-money-control-component';
import { InterbankForm, MAX_DESCRIPTION } from './interbank-form';
import { complete, describeInterbankTransfer, type InterbankTransfer, settle } from './interbank-transfer';
import type { TransferOptions } from './transfer-modal-options-component';

type Step = 'account' | 'holder' | 'amount' | 'authorization';

const stepNumbers: Record<Step, number> = { account: 1, holder: 1, amount: 2, authorization: 3 };

/**
 * A transfer to another bank, by account code. It arrives at once where that bank names the holder of the account, and
 * within days where it does not answer: then the customer says whose account it is.
 */
@Component({
  selector: 'app-other-bank',
  imports: [
    AuthorizationComponent,
    BusyDirective,
    FieldComponent,
    FocusOnChangeDirective,
    FormField,
    GenericBottomSheetControlComponent,
    GenericHeaderControlComponent,
    GenericModalWaitComponent,
    GlobalHeaderComponent,
    HeaderAccountsComponent,
    InputMoneyControlComponent,
    IonContent,
    NumericOnlyDirective,
    StepAsideComponent,
    SwitchButtonComponent,
  ],
  templateUrl: './other-bank-page.html',
  styleUrl: './other-bank-page.scss',
})
export class OtherBankPage implements ViewWillEnter {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly errors = inject(TransferErrorService);
  private readonly injector = inject(Injector);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  /** Whoever has gone to another page is not told there what this one can't do. */
  private readonly isShown = watchPresence();
  private readonly savings = inject(SavingsService);
  private readonly schedule = inject(TransferScheduleService);
  private readonly transfers = inject(TransferService);
  private readonly user = inject(UserService);

  private readonly customer = signal<UserProfile | undefined>(undefined);
  protected readonly originAccounts = signal<readonly PassiveAccount[]>([]);
  private readonly limits = signal(IMMEDIATE_TRANSFER_LIMIT.defaults);

  /** The first one, until the customer picks another. */
  protected readonly origin = signal<PassiveAccount | undefined>(undefined);
  protected readonly currency = computed(() => currencyOf(this.origin()));
  protected readonly balance = computed(() =>
    formatAmount(this.origin()?.availableAmount, this.currency().symbol),
  );
  protected readonly destination = signal<Destination>({ cci: '' });
  private readonly isDeferred = signal(false);
  /** Names of other banks by the first digits of their account codes. */
  private readonly banks = new Map<string, string>();

  protected readonly form = new InterbankForm(this.origin, this.limits);
  protected readonly cciLength = AppConstants.CCI_LENGTH;
  protected readonly maxDescription = MAX_DESCRIPTION;
  protected readonly documentTypes = DocumentTypes;
  protected readonly owners = TransferConstants.DEFERRED_ACCOUNT_OWNER_OPTIONS;

  protected readonly step = signal<Step>('account');
  protected readonly stepNumber = computed(() => stepNumbers[this.step()]);
  protected readonly stepTitle = computed(
    () => TransferConstants.INTERBANK_STEP_TITLES[this.stepNumber() - 1],
  );
  protected readonly canContinue = computed(() => {
    const step = this.step();
    return step !== 'authorization' && this.form.complete[step]();
  });
  protected readonly totalActiveStep = computed(() => {
    const step = this.step();
    const isDone =
      step === 'authorization' ? !!this.authorization.method() : step === 'holder' || this.canContinue();
    return this.stepNumber() - (isDone ? 0 : 1);
  });

  /** What the customer reads while the bank works: then nothing takes input. */
  private readonly waitingFor = signal<{ title: string; message: string } | undefined>(EMPTY_MODAL);
  protected readonly wait = computed(() => {
    const { starting, view } = this.authorization;
    // After a lost answer the customer is about to be told what to look at.
    const isAtWork = this.step() === 'authorization' && ['loading', 'error'].includes(view());
    return this.waitingFor() ?? (starting() || isAtWork ? EMPTY_MODAL : undefined);
  });

  private transfer?: InterbankTransfer;
  protected readonly authorization = authorizeTransfer({
    request: () => this.requestToken(),
    renew: () => this.ionViewWillEnter(),
    refused: ({ code = '' }) => this.answerRefusedToken(code),
    transactionData: (common) => describeInterbankTransfer(this.transfer!, common),
    validate: (approval) => {
      const request = { ...approval, StateWidget: WidgetResultCode.success };
      return this.transfer!.isDeferred
        ? this.transfers.validateWidgetTokenInterbankTransfer(request)
        : this.transfers.validateWidgetTokenInmediateInterbankTransfer(request);
    },
    finish: (result) => this.finish(result),
  });

  constructor() {
    void getTransferLimit(this.transfers, IMMEDIATE_TRANSFER_LIMIT).then(this.limits.set);
  }

  /** Balances may have changed since the last visit. */
  async ionViewWillEnter(): Promise<void> {
    try {
      const [customer, accounts] = await Promise.all([
        this.user.getUserInformation(),
        this.savings.getDetailPassivesCtsSaving(),
      ]);
      const originAccounts = accounts.filter(TransferTypes.OTHER_BANK.canSend);
      if (!isLike(customer, { names: '', lastName: '' })) throw new Error('Nobody to transfer for');
      // The bank may have closed the chosen account to transfers. It says so itself: no other one takes its place.
      const chosen = this.origin();
      const origin = chosen ? findAccount(originAccounts, chosen.account) : originAccounts.at(0);
      if (origin) {
        this.originAccounts.set(originAccounts);
        this.origin.set(origin);
      }
      if (!this.customer()) this.open(customer);
    } catch {
      if (!this.customer() && this.isShown()) void this.giveUp();
    }
  }

  protected async next(): Promise<void> {
    const step = this.step();
    if (step === 'account') await this.examine(this.form.value().account.cci);
    else if (step === 'holder') this.begin('amount');
    else await this.authorize();
  }

  protected back(): void {
    const step = this.step();
    if (step === 'account') void this.navigation.navigateBack(`/${HomeRoutes.TRANSFERS}`);
    else if (step === 'authorization') this.begin('amount');
    else this.begin(step === 'holder' || this.destination().holder ? 'account' : 'holder');
  }

  protected leave(): Promise<boolean> {
    return this.navigation.navigateRoot(`/${RouteConstants.HOME}`, { replaceUrl: true });
  }

  protected async change({ origin, destination }: TransferOptions): Promise<void> {
    this.origin.set(findAccount(this.originAccounts(), origin.account) ?? origin);
    if (destination === this.destination()) return;
    if (destination.holder || this.isDeferred()) this.goOn(destination);
    else await this.examine(destination.cci, [SLOW_PROCESS_TEXTS]);
  }

  private open(customer: UserProfile): void {
    this.customer.set(customer);
    this.form.fields.amount.email().value.set((customer.email ?? '').toLowerCase());
    this.waitingFor.set(undefined);
    const { event, TAG1 } = TRANSFER_GA4_TAGS.TRANSFER_OPTION_SELECTED_PGE;
    this.analytics.gtagPushEvent(event, { ...TAG1, sub_category: TransferTypes.OTHER_BANK.subCategory });
  }

  /** Every visit of a step begins afresh. */
  private begin(step: Exclude<Step, 'authorization'>): void {
    this.form.begin(step);
    this.step.set(step);
  }

  /** Asks the bank once for each text, until it names the holder of the account. */
  private async examine(cci: string, texts = [EMPTY_MODAL, SLOW_PROCESS_TEXTS]): Promise<void> {
    let destination: Destination | undefined = { cci };
    for (const text of texts) {
      this.waitingFor.set(text);
      destination = await findDestination(this.transfers, cci);
      if (!destination || destination.holder) break;
    }
    this.waitingFor.set(undefined);
    if (!this.isShown()) return;

    if (!destination) {
      const field = this.form.fields.account.cci();
      field.value.set(cci);
      this.form.isRefused.set(true);
      this.step.set('account');
      afterNextRender(() => field.focusBoundControl(), { injector: this.injector });
    } else if (destination.holder) {
      this.isDeferred.set(false);
      this.goOn(destination);
    } else if (await this.offerDeferred()) {
      this.goOn(destination);
    }
  }

  /** To the amount, unless nobody knows yet whose account it is. */
  private goOn(destination: Destination): void {
    this.destination.set(destination);
    if (!destination.holder) this.begin('holder');
    else if (this.step() !== 'amount') this.begin('amount');
  }

  /** True once the customer wants the money to arrive within days. */
  private async offerDeferred(): Promise<boolean> {
    const ask = () => this.modals.open(IMMEDIATE_TRANSFER_UNAVAILABLE_MODAL, { backdropDismiss: false });
    let answer = await ask();
    while (answer === AppConstants.MODAL_SECONDARY_PRESSED) {
      await this.showSchedule();
      answer = await ask();
    }
    if (answer) this.isDeferred.set(true);
    return !!answer;
  }

  private async showSchedule(): Promise<void> {
    this.waitingFor.set(EMPTY_MODAL);
    await this.schedule.openTransfersScheduleModal().catch(() => this.modals.open(SERVICE_ERROR_MODAL));
    this.waitingFor.set(undefined);
  }

  private async authorize(): Promise<void> {
    if (!(await this.authorization.start())) return;
    this.step.set('authorization');
  }

  private async requestToken(): Promise<TransferWidgetTokenResponse> {
    const isDeferred = this.isDeferred();
    const transfer = settle(this.form.value(), {
      origin: this.origin()!,
      destination: this.destination(),
      customer: this.customer()!,
      isDeferred,
    });
    const { request } = transfer;
    const [answer, bank] = await Promise.all([
      isDeferred
        ? this.transfers.getWidgetTokenInterbankTransfer(request)
        : this.transfers.getWidgetTokenImmediateInterbankTransfer(request),
      isDeferred ? this.findBank(request.destinationAccount.slice(0, 3)) : '',
    ]);
    this.transfer = complete(transfer, answer, bank);
    return answer;
  }

  /** Without its name, the transfer goes on all the same. */
  private async findBank(code: string): Promise<string> {
    if (!this.banks.get(code)) {
      this.banks.set(code, await this.transfers.getFinancialInstitution(code).catch(() => ''));
    }
    return this.banks.get(code)!;
  }

  /** True for what has no words of its own. No money has moved: it may still arrive within days. */
  private answerRefusedToken(code: string | number): boolean {
    if (TRANSFER_ERROR_CODE_MODALS[code]) return false;
    void (this.isDeferred() ? this.giveUp() : this.offerDeferred());
    return true;
  }

  private async finish({ code = '', transactionalSerialNumber = '' }: TransferResult): Promise<void> {
    const transfer = this.transfer!;
    if (code === TransferConstants.TRANSFER_SUCCESS_CODE) {
      const state = this.fillVoucher(transfer, transactionalSerialNumber);
      // From wherever the customer is, and with no finished page left behind.
      await this.navigation.navigateRoot(`/${HomeRoutes.VOUCHER_TRANSFER_NEW}`, { state, replaceUrl: true });
      return;
    }
    const refusal = TRANSFER_ERROR_CODE_MODALS[code];
    if (refusal) {
      this.step.set('amount');
      void this.errors.openTransferErrorModal(refusal);
    } else if (transfer.isDeferred) {
      throw new Error(`The bank answers a transfer with ${code}`);
    } else {
      this.begin('amount');
      void (this.isShown() ? this.offerDeferred() : this.giveUp());
    }
  }

  private fillVoucher(transfer: InterbankTransfer, transactionNumber: string): VoucherTemplate {
    const { request, isDeferred, origin, beneficiary, bank, itf, commission } = transfer;
    return fillTransferVoucher(VoucherTemplates.INTERBANK_TRANSFER_VOUCHER, {
      type: TransferTypes.OTHER_BANK,
      operation: isDeferred ? TransferConstants.DEFERRED_TRANSFER : TransferConstants.IMMEDIATE_TRANSFER,
      isDeferred,
      method: this.authorization.method(),
      amount: request.amount,
      currencySymbol: currencyOf(origin).symbol,
      originAccount: origin.account,
      originName: origin.productName,
      destinationAccount: request.destinationAccount,
      beneficiary,
      bank,
      itf,
      commission,
      email: request.email!,
      transactionNumber,
    });
  }

  private async giveUp(): Promise<void> {
    if (await this.modals.open(TRANSFER_REQUEST_FAILED_MODAL, { backdropDismiss: false })) await this.leave();
  }
}
