import { Component } from '@angular/core';
import type { Receipt } from '@app/shared/receipt/receipt';
import { ReceiptFrameComponent } from '@app/shared/receipt/receipt-frame-component';
import { FIRST_ROWS, VoucherTransferPage } from './voucher-transfer-page';

/** The receipt of a transfer to another bank. */
@Component({
  selector: 'app-voucher-transfer-new',
  imports: [ReceiptFrameComponent],
  templateUrl: './voucher-transfer-page.html',
  styleUrl: './voucher-transfer-page.scss',
})
export class VoucherTransferNewPage extends VoucherTransferPage {
  protected override readonly folds = 'phones';

  protected override arrange(receipt: Receipt): Receipt {
    const title = 'Transferencia Exitosa';
    const rows = receipt.rows.map((row, i) => ({ ...row, wideOnly: i >= FIRST_ROWS && !this.showDetails() }));
    return { ...receipt, title, mobileTitle: title, rows };
  }
}
