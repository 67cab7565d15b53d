import { Component, computed, inject, signal } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { NavController, type ViewWillEnter } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { AuthorizationComponent } from '@app/authorization/authorization-component';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { SavingsService } from '@app/core/data/savings-service';
import type { UserProfile } from '@app/core/data/user-profile';
import { UserService } from '@app/core/data/user-service';
import { navigationState } from '@app/core/utils/navigation-state';
import { watchPresence } from '@app/core/utils/presence';
import { capitalizeWords } from '@app/core/utils/texts';
import { AccountSelectComponent } from '@app/shared/accounts/account-select-component';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { FieldComponent } from '@app/shared/fields/field-component';
import { NumericOnlyDirective } from '@app/shared/fields/numeric-only-directive';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { CTS_DESTINATION_MODAL, SERVICE_ERROR_MODAL } from '@app/shared/modal/messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { formatAmount } from '@app/shared/money/format-amount';
import { MoneyInputDirective } from '@app/shared/money/money-input-directive';
import type { VoucherTemplate } from '@app/shared/receipt/voucher-template';
import { VoucherTemplates } from '@app/shared/receipt/voucher-templates';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import { StepAsideComponent } from '@app/shared/step-flow/step-aside-component';
import { StepDirective } from '@app/shared/step-flow/step-directive';
import { authorizeTransfer } from '../transfer-authorization';
import { TransferConstants } from '../transfer-constants';
import { TransferErrorService } from '../transfer-error-service';
import { withinBankRefusals } from '../transfer-errors';
import { getTransferLimit, TRANSFER_LIMIT } from '../transfer-limits';
import { fillTransferVoucher } from '../transfer-receipt';
import { type TransferResult, TransferService, type TransferWidgetTokenResponse } from '../transfer-service';
import { type TransferRouteState, type TransferType, TransferTypes } from '../transfer-types';
import { describeTransfer, type SettledTransfer } from './settled-transfer';
import { TransferEvents } from './transfer-events';
import { TransferForm } from './transfer-form';

/**
 * A transfer within the bank. Between the customer's own accounts all is asked at once; for another customer's account
 * one question after the other. The customer then approves it in the authorization widget.
 */
@Component({
  selector: 'app-transfer',
  imports: [
    AccountSelectComponent,
    AuthorizationComponent,
    BusyDirective,
    FieldComponent,
    FormField,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
    MoneyInputDirective,
    NumericOnlyDirective,
    PrivateDirective,
    ProgressBarControlComponent,
    StepAsideComponent,
    StepDirective,
    ZelmarLoaderComponent,
  ],
  templateUrl: './transfer-page.html',
  styleUrl: '../../shared/step-flow/step-form.scss',
})
export class TransferPage implements ViewWillEnter {
  private readonly errors = inject(TransferErrorService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly isShown = watchPresence();
  private readonly savings = inject(SavingsService);
  private readonly transfers = inject(TransferService);
  private readonly user = inject(UserService);

  /** To another customer's account, not between the customer's own. */
  protected readonly toOthers =
    navigationState<TransferRouteState>()?.option === TransferTypes.THIRD_PARTY.label;
  protected readonly type: TransferType = this.toOthers
    ? TransferTypes.THIRD_PARTY
    : TransferTypes.OWN_ACCOUNTS;
  private readonly events = new TransferEvents(inject(GoogleAnalyticsService), this.type);

  protected readonly loading = signal(true);
  private readonly profile = signal<UserProfile | undefined>(undefined);
  private readonly accounts = signal<readonly PassiveAccount[]>([]);
  private readonly limits = signal(TRANSFER_LIMIT.defaults);

  protected readonly limitNote = computed(() =>
    this.toOthers ? `(máximo S/ ${this.limits().PEN} o $ ${this.limits().USD})` : '',
  );
  protected readonly bank = TransferConstants.OWN_BANK_NAME;
  protected readonly accountLength = AppConstants.ACCOUNT_NUMBER_LENGTH;
  protected readonly documentTypes = TransferConstants.BENEFICIARY_DOCUMENT_TYPES;

  protected readonly form = new TransferForm(this.type, this.accounts, this.limits);
  /** The bank has no address for the receipt. */
  protected readonly asksForEmail = computed(() => !this.profile()?.email?.trim());

  /** 1 asks, 2 authorizes. */
  protected readonly step = signal<1 | 2>(1);
  /** In step 1, for a transfer to another customer: 1 to where, 2 from where and to whom, 3 how much. */
  protected readonly question = signal(1);
  protected readonly canContinue = computed(() => {
    const { destination, beneficiary, amount } = this.form.complete;
    if (this.step() === 2) return false;
    return this.toOthers
      ? [destination, beneficiary, amount][this.question() - 1]()
      : destination() && amount();
  });

  protected readonly transfer = signal<SettledTransfer | undefined>(undefined);
  protected readonly authorization = authorizeTransfer({
    request: () => this.requestToken(),
    renew: () => this.ionViewWillEnter(),
    refusals: withinBankRefusals,
    transactionData: (common) => describeTransfer(this.transfer()!, common),
    buttonPressed: (text) => this.events.widgetButtonPressed(text),
    validate: (approval) =>
      this.toOthers
        ? this.transfers.validateWidgetTokenTokenThirdParties(approval)
        : this.transfers.validateWidgetTokenBetweenMyAccounts(approval),
    finish: (result) => this.finish(result),
  });
  /** Only the frame of the page is left. */
  protected readonly broken = computed(() => !this.profile() || this.authorization.view() === 'error');

  constructor() {
    if (this.toOthers) void getTransferLimit(this.transfers, TRANSFER_LIMIT).then(this.limits.set);
  }

  /** Balances may have changed since the last visit. */
  async ionViewWillEnter(): Promise<void> {
    this.loading.set(!this.profile());
    try {
      const [profile, accounts] = await Promise.all([
        this.user.getUserInformation(),
        this.savings.getDetailPassivesCtsSaving(),
      ]);
      if (!this.profile()) this.events.pageOpened();
      this.profile.set(profile);
      this.accounts.set(accounts);
      // The bank has closed the chosen account to transfers since: the customer chooses another one.
      if (this.question() === 3 && !this.form.origin()) this.question.set(2);
    } catch {
      if (!this.profile() && this.isShown()) void this.modals.open(SERVICE_ERROR_MODAL);
    } finally {
      this.loading.set(false);
    }
  }

  protected next(event: Event): void {
    event.preventDefault();
    if (!this.canContinue()) return;
    this.events.wentOn(this.question());
    if (this.toOthers && this.question() < 3) this.question.update((question) => question + 1);
    else void this.authorize();
  }

  protected back(): void {
    if (this.authorization.starting()) return;
    this.events.wentBack(this.question(), this.canContinue());
    this.question.update((question) => question - 1);
  }

  protected format(amount: number): string {
    return formatAmount(amount, this.transfer()!.symbol);
  }

  private async authorize(): Promise<void> {
    this.transfer.set(this.settle());
    if (!(await this.authorization.start())) return;
    this.step.set(2);
    this.events.authorizationShown();
  }

  private settle(): SettledTransfer {
    const { documentTypeBeneficiary, documentNumberBeneficiary, ...entries } = this.form.value();
    const { value: baseCurrency, symbol } = this.form.currency();
    return {
      request: {
        description: entries.description || null,
        baseCurrency,
        amount: entries.amount!,
        originAccount: entries.originAccount,
        destinationAccount: entries.destinationAccount,
        email: (this.form.fields.email().valid() && entries.email) || null,
      },
      origin: this.form.origin()!,
      destination: this.form.destination(),
      symbol,
      beneficiary: this.toOthers ? { documentTypeBeneficiary, documentNumberBeneficiary } : undefined,
      beneficiaryName: capitalizeWords(this.profile()!.names),
      itf: 0,
    };
  }

  private async requestToken(): Promise<TransferWidgetTokenResponse> {
    const transfer = this.transfer()!;
    const { request, beneficiary } = transfer;
    if (!beneficiary) return this.transfers.getWidgetTokenBetweenMyAccounts(request);
    const answer = await this.transfers.getWidgetTokenThirdParties({
      ...request,
      ...beneficiary,
      beneficiaryName: '',
      beneficiaryLastName: '',
      beneficiaryPhoneNumber: '',
    });
    this.transfer.set({
      ...transfer,
      beneficiaryName: capitalizeWords(answer.beneficiaryFullName ?? ''),
      itf: answer.itfAmount ?? 0,
    });
    return answer;
  }

  private async finish({ code, message, transactionalSerialNumber = '' }: TransferResult): Promise<void> {
    const done = code === TransferConstants.TRANSFER_SUCCESS_CODE;
    const refusal = withinBankRefusals[code!] ?? (!done && message && { ...CTS_DESTINATION_MODAL, message });
    if (refusal) {
      this.step.set(1);
      void this.errors.openTransferErrorModal(refusal);
      return;
    }
    const state = done
      ? this.fillVoucher(transactionalSerialNumber)
      : VoucherTemplates.INCOMPLETE_TRANSFER_VOUCHER();
    // From wherever the customer is, and with no finished page left behind.
    await this.navigation.navigateRoot(`/${HomeRoutes.VOUCHER_TRANSFER}`, { state, replaceUrl: true });
  }

  private fillVoucher(transactionNumber: string): VoucherTemplate {
    const { request, origin, destination, symbol, beneficiaryName, itf } = this.transfer()!;
    return fillTransferVoucher(VoucherTemplates.TRANSFER_PAGE_VOUCHER, {
      type: this.type,
      operation: TransferConstants.IMMEDIATE_TRANSFER,
      method: this.authorization.method(),
      amount: request.amount,
      currencySymbol: symbol,
      originAccount: request.originAccount,
      originName: origin.productName,
      destinationAccount: request.destinationAccount,
      beneficiary: destination ? `tu ${destination.productName}` : beneficiaryName,
      bank: this.bank,
      commission: 0,
      itf,
      email: request.email ?? this.profile()!.email?.trim() ?? '',
      transactionNumber,
    });
  }
}
