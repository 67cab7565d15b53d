import { Component, computed, inject, signal } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular/common';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { navigationState } from '@app/core/utils/navigation-state';
import { type Receipt, type ReceiptRow, toReceipt } from '@app/shared/receipt/receipt';
import { ReceiptFrameComponent } from '@app/shared/receipt/receipt-frame-component';
import type { VoucherTemplate } from '@app/shared/receipt/voucher-template';
import { TRANSFER_GA4_TAGS } from '../transfer-ga4-tags';
import { TransferTypes } from '../transfer-types';

/** How many rows stay while the others are folded away. */
export const FIRST_ROWS = 4;

/** The receipt of a transfer within the bank, or to a phone contact. */
@Component({
  selector: 'app-voucher-transfer',
  imports: [ReceiptFrameComponent],
  templateUrl: './voucher-transfer-page.html',
  styleUrl: './voucher-transfer-page.scss',
})
export class VoucherTransferPage implements ViewWillEnter {
  private readonly analytics = inject(GoogleAnalyticsService);

  protected readonly voucher = navigationState<VoucherTemplate>()!;
  protected readonly showDetails = signal(false);
  protected readonly labelDetail = computed(() => (this.showDetails() ? 'Menos detalle' : 'Más detalle'));
  protected readonly receipt = computed(() => this.arrange(toReceipt(this.voucher)));
  protected readonly notice = arrivalNotice(this.voucher);
  /** Where a control shows and hides the last rows. */
  protected readonly folds: 'phones' | 'always' | '' = isToContact(this.voucher) ? 'always' : '';

  ionViewWillEnter(): void {
    const { wasUnsuccessful, transferTypeCode, transferTypeDes, typeAuth, finantialInstitution } =
      this.voucher;
    if (wasUnsuccessful) return;
    const { event, TAG0, TAG1 } = TRANSFER_GA4_TAGS.VOUCHER_OPTION_SELECTED_PGE;
    const filled = { sub_category: transferTypeDes, metodo_autorizacion: typeAuth };
    const parameters =
      transferTypeCode === TransferTypes.OWN_ACCOUNTS.code
        ? { ...TAG0, ...filled }
        : { ...TAG1, ...filled, destination_bank: finantialInstitution };
    this.analytics.gtagPushEvent(event, parameters);
  }

  protected moreDetailsClick(): void {
    this.showDetails.update((shown) => !shown);
  }

  protected arrange(receipt: Receipt): Receipt {
    return { ...receipt, rows: chooseRows(receipt.rows, this.voucher, this.showDetails()) };
  }
}

/** Leaves out what a transfer of this kind never costs, or what the customer has folded away. */
export function chooseRows(
  rows: readonly ReceiptRow[],
  voucher: Pick<VoucherTemplate, 'transferTypeCode' | 'isDeferredTransfer'>,
  showDetails: boolean,
): readonly ReceiptRow[] {
  const { transferTypeCode, isDeferredTransfer } = voucher;
  if (isToContact(voucher)) return showDetails ? rows : rows.slice(0, FIRST_ROWS);
  const toOtherBank = transferTypeCode === TransferTypes.OTHER_BANK.code;
  const taxed = toOtherBank || transferTypeCode === TransferTypes.THIRD_PARTY.code;
  const charged = toOtherBank && !isDeferredTransfer;
  return rows.filter(({ label }) => (label !== 'ITF' || taxed) && (label !== 'Comisión' || charged));
}

function isToContact({ transferTypeCode }: Pick<VoucherTemplate, 'transferTypeCode'>): boolean {
  return transferTypeCode === 'INTEROP';
}

function arrivalNotice(voucher: VoucherTemplate): string {
  if (!isToContact(voucher) && voucher.transferTypeCode !== TransferTypes.OTHER_BANK.code) return '';
  return voucher.isDeferredTransfer
    ? 'La transferencia diferida puede tardar un máximo de 2 días útiles'
    : 'La transferencia inmediata puede tardar un máximo de 10 minutos';
}
