import { Component, inject } from '@angular/core';
import { paymentEventsOf } from '@app/core/analytics/events/payment-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { CoveredDirective } from '@app/core/phone/covered-directive';
import { isNative } from '@app/core/phone/platform';
import { navigationState } from '@app/core/utils/navigation-state';
import { type Receipt, type ReceiptRow, toColumn, toReceipt, toRows } from './receipt';
import { ReceiptFrameComponent } from './receipt-frame-component';
import type { VoucherTemplate } from './voucher-template';

/** The receipt of transfers by SMS code, payments, redemptions and increases of the credit line. */
@Component({
  selector: 'app-voucher',
  imports: [CoveredDirective, ReceiptFrameComponent],
  template: `
    <app-receipt-frame
      [appCovered]="isCode"
      [receipt]="receipt"
      (exported)="reportClick('descargar comprobante')"
      (left)="reportClick($event.title.toLowerCase())"
    >
      @if (card.hidden && card.dues !== undefined) {
        <p receiptNote>
          @if (card.dues > 0) {
            Recuerda que tienes <strong>({{ card.dues }})</strong> cuotas vencidas por cancelar.<br />
          }
          Puedes revisar tu cronograma de pagos para mayor detalle.
        </p>
      }
    </app-receipt-frame>
  `,
})
export class VoucherPage {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly voucher = navigationState<VoucherTemplate>()!;

  protected readonly isCode = this.voucher.type === 'REDEEM_VOUCHER';
  protected readonly card = this.voucher.card;
  protected readonly receipt = arrangeVoucher(this.voucher);

  protected reportClick(product: string): void {
    const { type, productType, paymentType } = this.voucher;
    if (type !== 'PAYMENTS_VOUCHER') return;
    const { VOUCHER_CLICK } = paymentEventsOf(productType);
    void this.analytics.pushEntry(VOUCHER_CLICK, { product, type: paymentType });
  }
}

export function arrangeVoucher(voucher: VoucherTemplate): Receipt {
  const { type, card, leftButton, rightButton } = voucher;
  const receipt = toReceipt(voucher);
  return {
    ...receipt,
    sentence: type === 'REDEEM_VOUCHER' ? [card.header.dynamicText] : receipt.sentence,
    note: card.subHeader.hidden ? '' : receipt.note,
    rows: [...detailRows(voucher), ...[card.footerLeftSide, card.footerRightSide].flatMap(toColumn)],
    shared: type === 'PAYMENTS_VOUCHER' && isNative(),
    buttons: [rightButton, leftButton],
  };
}

function detailRows({ type, card, category, code = '', authCode = '' }: VoucherTemplate): ReceiptRow[] {
  switch (type) {
    case 'TRANSFER_VOUCHER':
      return [card.leftSide, card.rightSide].flatMap(toColumn);
    case 'EXTEND_CREDIT_LINE_VOUCHER':
      return toRows(card.leftSide, card.rightSide);
    case 'REDEEM_VOUCHER':
      return [
        ...(category === 'latam' ? [] : [{ label: 'Código', value: code }]),
        ...(category === 'repsol' ? [{ label: 'Código de autorización', value: authCode }] : []),
      ];
    default:
      return [];
  }
}
