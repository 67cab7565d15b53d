import { Component, input } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AmountComponent } from '@app/shared/money/amount-component';
import { SimpleTooltipComponent } from '@app/shared/tooltip/simple-tooltip-component';
import type { Receipt } from './receipt';

/** The sheet that proves an operation. What stands between its tags comes last. */
@Component({
  selector: 'app-receipt',
  hostDirectives: [PrivateDirective],
  imports: [AmountComponent, SimpleTooltipComponent],
  templateUrl: './receipt-component.html',
  styleUrl: './receipt-component.scss',
})
export class ReceiptComponent {
  readonly receipt = input.required<Pick<Receipt, 'sentence' | 'note' | 'noteEnd' | 'rows' | 'failed'>>();

  protected isAmount(text: string): boolean {
    return /^(S\/|\$) [\d,.]+$/.test(text);
  }
}
