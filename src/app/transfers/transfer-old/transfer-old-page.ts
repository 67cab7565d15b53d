import { Component, computed, effect, inject, signal } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import type { ViewWillEnter } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { OtpConstants } from '@app/core/constants/otp-constants';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { SavingsService } from '@app/core/data/savings-service';
import { DocumentTypes } from '@app/core/environment/document-types';
import { readRefusal } from '@app/core/http/refusal';
import { navigationState } from '@app/core/utils/navigation-state';
import { watchPresence } from '@app/core/utils/presence';
import { AccountSelectComponent } from '@app/shared/accounts/account-select-component';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { FieldComponent } from '@app/shared/fields/field-component';
import { NumericOnlyDirective } from '@app/shared/fields/numeric-only-directive';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import {
  SERVICE_ERROR_MODAL,
  TRANSFER_CONFIRM_MODAL,
  TRANSFER_SCHEDULE_ACCEPT_MODAL,
} from '@app/shared/modal/messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';
import { formatAmount } from '@app/shared/money/format-amount';
import { MoneyInputDirective } from '@app/shared/money/money-input-directive';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import { StepAsideComponent } from '@app/shared/step-flow/step-aside-component';
import { SwitchButtonComponent } from '@app/shared/switch/switch-button-component';
import { TransferScheduleService } from '../schedule/transfer-schedule-service';
import { TransferErrorService } from '../transfer-error-service';
import { refusedAmounts, TRANSFER_ERROR_CODE_MODALS } from '../transfer-errors';
import { TRANSFER_GA4_TAGS } from '../transfer-ga4-tags';
import { getTransferLimit, LEGACY_TRANSFER_LIMIT } from '../transfer-limits';
import { type TransferOtpSendResponse, TransferService } from '../transfer-service';
import type { TransferRouteState } from '../transfer-types';
import { describeForAnalytics, type OldTransfer, explainRefusal, settle, unbroken } from './old-transfer';
import { OldTransferForm } from './old-transfer-form';
import { findType } from './old-transfer-types';
import { TransferModalComponent } from './transfer-modal-component';

/** The older transfer form, for customers who confirm with an SMS code. It serves every kind of transfer. */
@Component({
  selector: 'app-transfer-ols',
  imports: [
    AccountSelectComponent,
    BusyDirective,
    FieldComponent,
    FormField,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
    MoneyInputDirective,
    NumericOnlyDirective,
    ProgressBarControlComponent,
    StepAsideComponent,
    SwitchButtonComponent,
    ZelmarLoaderComponent,
  ],
  templateUrl: './transfer-old-page.html',
  styleUrls: ['../../shared/step-flow/step-form.scss', './transfer-old-page.scss'],
})
export class TransferOldPage implements ViewWillEnter {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly errors = inject(TransferErrorService);
  private readonly modals = inject(ModalService);
  private readonly isShown = watchPresence();
  private readonly savings = inject(SavingsService);
  private readonly schedule = inject(TransferScheduleService);
  private readonly transfers = inject(TransferService);

  protected readonly type = findType(navigationState<TransferRouteState>()?.option);
  protected readonly loading = signal(true);
  protected readonly accounts = signal<readonly PassiveAccount[] | undefined>(undefined);
  private readonly limits = signal(LEGACY_TRANSFER_LIMIT.defaults);
  protected readonly limitNote = computed(() => {
    if (this.form.betweenOwnAccounts) return '';
    const { PEN, USD } = this.limits();
    return `(máximo ${unbroken(formatAmount(PEN, 'S/', 0))} o ${unbroken(formatAmount(USD, '$', 0))})`;
  });

  protected readonly form = new OldTransferForm(
    this.type,
    computed(() => this.accounts() ?? []),
    this.limits,
    (code) => this.transfers.getFinancialInstitution(code),
  );
  protected readonly documentTypes = DocumentTypes;
  protected readonly phoneNumberLength = AppConstants.PHONE_NUMBER_LENGTH;
  /** The bank is sending a code. */
  protected readonly sending = signal(false);
  /** The dialog has gone, and the receipt is still to come. */
  protected readonly atWork = inject(ExecutionService).atWork;

  constructor() {
    void getTransferLimit(this.transfers, LEGACY_TRANSFER_LIMIT).then(this.limits.set);
    effect(() => {
      if (this.form.bank.error()) void this.modals.open(SERVICE_ERROR_MODAL);
    });
    const { event, TAG } = TRANSFER_GA4_TAGS.TRANSFER_OPTION_SELECTED_OLD_PGE;
    this.analytics.gtagPushEvent(event, { ...TAG, sub_category: this.type.subCategory });
  }

  /** Balances may have changed since the last visit. */
  async ionViewWillEnter(): Promise<void> {
    this.loading.set(!this.accounts());
    try {
      this.accounts.set(await this.savings.getDetailPassivesCtsSaving());
    } catch {
      if (!this.accounts() && this.isShown()) void this.modals.open(SERVICE_ERROR_MODAL);
    } finally {
      this.loading.set(false);
    }
  }

  protected async openConfirmTransferModal(submit: Event): Promise<void> {
    submit.preventDefault();
    if (!this.form.fields().valid() || this.sending() || this.atWork()) return;
    this.form.refusedAmount.set('');
    const transfer = settle(this.type, this.form);
    const { event, ...tags } = TRANSFER_GA4_TAGS.CONTINUE_TRANSFER_OLD_ACC_BTN;
    this.analytics.gtagPushEvent(event, describeForAnalytics(tags, transfer));
    if (this.form.betweenOwnAccounts) void this.confirm(transfer);
    else await this.sendOTP(transfer);
  }

  protected async openTransfersScheduleModal(): Promise<void> {
    try {
      await this.schedule.openTransfersScheduleModal(TRANSFER_SCHEDULE_ACCEPT_MODAL);
    } catch {
      await this.modals.open(SERVICE_ERROR_MODAL);
    }
  }

  private async sendOTP(transfer: OldTransfer): Promise<void> {
    this.sending.set(true);
    const conclude = await this.sendOtpCall(transfer).then(
      (answer) => () => this.follow(transfer, answer),
      (failure) => () =>
        this.refuse(readRefusal(failure).code, explainRefusal(failure) ?? SERVICE_ERROR_MODAL),
    );
    this.sending.set(false);
    // Whoever has gone elsewhere wants no code any more.
    if (this.isShown()) void conclude();
  }

  private sendOtpCall({ request }: OldTransfer): Promise<TransferOtpSendResponse> {
    return this.form.toOtherBank
      ? this.transfers.sendOTPOtherBanks(request)
      : this.transfers.sendOTPThirdParties(request);
  }

  private follow(transfer: OldTransfer, answer: TransferOtpSendResponse): void {
    const code = Number(answer?.code);
    if (code === OtpConstants.OTP_SEND_OK_CODE) void this.confirm(transfer, answer);
    else this.refuse(code);
  }

  /** Without a code by SMS there is no transfer. For what is wrong with its amount, the app has words of its own. */
  private refuse(code = NaN, reason?: ModalOptions): void {
    void this.ionViewWillEnter();
    const refusedAmount = refusedAmounts[code];
    this.form.refusedAmount.set(refusedAmount ?? '');
    void this.errors.openTransferErrorModal(refusedAmount ? TRANSFER_ERROR_CODE_MODALS[code] : reason);
  }

  private async confirm(transfer: OldTransfer, sent?: TransferOtpSendResponse): Promise<void> {
    const { title } = TRANSFER_CONFIRM_MODAL;
    const frame = { backdropDismiss: false };
    const isRefused = await this.modals.show(TransferModalComponent, title, { transfer, sent }, frame);
    if (isRefused) void this.ionViewWillEnter();
  }
}
