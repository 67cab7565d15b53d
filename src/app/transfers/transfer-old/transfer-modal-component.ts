import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { IonModalToken, NavController } from '@ionic/angular';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { OtpConstants } from '@app/core/constants/otp-constants';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { groupPhoneNumber } from '@app/core/utils/phone-number';
import { hideRecaptchaBadge, showRecaptchaBadge } from '@app/core/utils/recaptcha-badge';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { type CodeDelivery, CodeEntryComponent } from '@app/shared/fields/code-entry-component';
import { holdOpenWhile } from '@app/shared/modal/hold-open';
import {
  CTS_DESTINATION_MODAL,
  SERVICE_ERROR_MODAL,
  TRANSFER_CONFIRM_MODAL,
} from '@app/shared/modal/messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { onceReadable } from '@app/shared/modal/once-readable';
import { onPageChange, onWayOut } from '@app/shared/modal/way-out';
import { currencySymbol, formatAmount } from '@app/shared/money/format-amount';
import { toColumn } from '@app/shared/receipt/receipt';
import type { VoucherTemplate } from '@app/shared/receipt/voucher-template';
import { VoucherTemplates } from '@app/shared/receipt/voucher-templates';
import { TransferConstants } from '../transfer-constants';
import { TRANSFER_GA4_TAGS } from '../transfer-ga4-tags';
import { type TransferOtpSendResponse, type TransferResult, TransferService } from '../transfer-service';
import {
  answerTransferRefusal,
  describeForAnalytics,
  type OldTransfer,
  explainRefusal,
} from './old-transfer';
import { OldTransferTypes } from './old-transfer-types';

/** Asks the customer to confirm a transfer of the older form, with an SMS code where money leaves, and has it made. */
@Component({
  selector: 'app-transfer-modal',
  imports: [BusyDirective, CodeEntryComponent, PrivateDirective],
  templateUrl: './transfer-modal-component.html',
  styleUrls: ['../../shared/modal/generic-modal-component.scss', './transfer-modal-component.scss'],
})
export class TransferModalComponent implements OnInit {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly execution = inject(ExecutionService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly sheet = inject(IonModalToken);
  private readonly transfers = inject(TransferService);

  readonly transfer = input.required<OldTransfer>();
  /** How the bank has sent the code. Between the customer's own accounts there is none. */
  readonly sent = input<TransferOtpSendResponse>();

  protected readonly texts = TRANSFER_CONFIRM_MODAL;
  protected readonly summary = computed(() => {
    const { leftSide, rightSide } = this.transfer().toVoucher('').card;
    return [...toColumn(leftSide), ...toColumn(rightSide)];
  });
  protected readonly commission = computed(() =>
    formatAmount(
      this.sent()?.customerComissionAmount ?? 0,
      currencySymbol(this.transfer().request.baseCurrency),
    ),
  );
  /** The first two characters are the country's. */
  protected readonly phoneNumber = computed(() =>
    groupPhoneNumber((this.sent()?.phoneNumber ?? '').slice(2)),
  );

  protected readonly otpCode = signal('');
  protected readonly delivery = signal<CodeDelivery>('fresh');
  protected readonly isTransfering = this.execution.atWork;
  private readonly isReadable = onceReadable();
  protected readonly confirmed = computed(() =>
    this.sent()
      ? this.otpCode().length === OtpConstants.OTP_LENGTH && this.delivery() === 'fresh'
      : this.isReadable(),
  );

  constructor() {
    showRecaptchaBadge();
    void this.sheet.onWillDismiss().then(hideRecaptchaBadge);
    holdOpenWhile(this.isTransfering);
    onWayOut(() => this.close());
    onPageChange(() => this.close());
  }

  ngOnInit(): void {
    const { event, ...tags } = TRANSFER_GA4_TAGS.TRANSFER_MODAL_SMS_PGE;
    this.analytics.gtagPushEvent(event, describeForAnalytics(tags, this.transfer()));
  }

  /** Not before the customer knows what became of the money. */
  protected close(): void {
    if (!this.isTransfering()) void this.sheet.dismiss();
  }

  protected async sendOTP(): Promise<void> {
    const { sessionId } = this.sent()!;
    this.delivery.set('sending');
    try {
      await (this.toOtherBank()
        ? this.transfers.resendOTPOtherBanks({ sessionId })
        : this.transfers.resendOTPThirdParties({ sessionId }));
      this.delivery.set('fresh');
    } catch (failure) {
      this.delivery.set('old');
      void this.modals.open(explainRefusal(failure) ?? SERVICE_ERROR_MODAL);
    }
  }

  protected async executeTransfer(event: Event): Promise<void> {
    event.preventDefault();
    if (!this.confirmed() || this.isTransfering()) return;
    const { event: name, TAG } = TRANSFER_GA4_TAGS.TRANFER_MODAL_SMS_BTN;
    this.analytics.gtagPushEvent(name, { ...TAG, sub_category: this.transfer().type.subCategory });
    await this.execution.carryOut({
      doubt: 'balance',
      call: () =>
        this.transferCall().catch((failure) => answerTransferRefusal(this.transfer().type, failure)),
      finish: (answer) => this.finish(answer),
    });
  }

  private transferCall(): Promise<TransferResult> {
    const { request } = this.transfer();
    const sent = this.sent();
    if (!sent) return this.transfers.transferBetweenMyAccounts(request);
    const validation = { sessionId: sent.sessionId, PIN: this.otpCode(), transferRequest: request };
    return this.toOtherBank()
      ? this.transfers.transferToOtherBanks(validation)
      : this.transfers.transferToThirdParties(validation);
  }

  private async finish({ code, message, transactionalSerialNumber = '' }: TransferResult): Promise<void> {
    const isDone = code === TransferConstants.TRANSFER_SUCCESS_CODE;
    await this.sheet.dismiss(!isDone);
    if (isDone) {
      await this.showReceipt(this.transfer().toVoucher(transactionalSerialNumber));
    } else if (message) {
      await this.modals.open({ ...CTS_DESTINATION_MODAL, message });
    } else {
      await this.showReceipt(VoucherTemplates.INCOMPLETE_TRANSFER_VOUCHER());
    }
  }

  private async showReceipt(state: VoucherTemplate): Promise<void> {
    const route = `/${HomeRoutes.TRANSFER}/${RouteConstants.VOUCHER}`;
    await this.navigation.navigateRoot(route, { state, replaceUrl: true });
  }

  private toOtherBank(): boolean {
    return this.transfer().type === OldTransferTypes.OTHER_BANK;
  }
}
