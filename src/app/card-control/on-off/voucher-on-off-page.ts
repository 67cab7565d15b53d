import { Component } from '@angular/core';
import { navigationState } from '@app/core/utils/navigation-state';
import { toReceipt } from '@app/shared/receipt/receipt';
import { ReceiptFrameComponent } from '@app/shared/receipt/receipt-frame-component';
import type { OnOffReceiptState } from './on-off-receipt';

/** Tells which changes to a card the bank has applied. */
@Component({
  selector: 'app-voucher-on-off',
  imports: [ReceiptFrameComponent],
  template: `
    <app-receipt-frame [receipt]="receipt" [exportable]="false">
      @if (missing.length) {
        <p receiptNote class="notice i-info-purple" role="alert">
          <span>
            No pudimos modificar
            @for (name of missing; track name) {
              <b>{{ name }}</b>{{ $last ? '.' : ', ' }}
            }
            Inténtalo mas tarde, si el error persiste comunícate con nosotros.
          </span>
        </p>
      }
    </app-receipt-frame>
  `,
})
export class VoucherOnOffPage {
  private readonly state = navigationState<OnOffReceiptState>()!;
  protected readonly missing = this.state.missing;
  private readonly emailLine = this.state.card.subHeader;
  protected readonly receipt = {
    ...toReceipt(this.state),
    mobileTitle: 'Tarjeta On/Off',
    note: this.emailLine.dynamicText && this.emailLine.staticText,
    noteEnd: this.emailLine.dynamicText,
  };
}
