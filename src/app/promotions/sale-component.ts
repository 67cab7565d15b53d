import { Component, input } from '@angular/core';
import { AmountComponent } from '@app/shared/money/amount-component';
import type { PromotionSummary } from './promotion';

/** What a promotion costs, and what it did before. */
@Component({
  selector: 'app-sale',
  imports: [AmountComponent],
  template: `
    @let sale = promotion();
    @if (sale.currentSale) {
      <app-amount [text]="sale.currentSale" />
    }
    @if (sale.previousSale) {
      <s><span class="visually-hidden">Antes </span>{{ sale.previousSale }}</s>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: baseline;
      gap: 0 var(--space-3);
      color: var(--color-ink);
    }
    s {
      color: var(--color-text);
      font: var(--type-small);
      letter-spacing: 0;
      white-space: nowrap;
    }
  `,
})
export class SaleComponent {
  readonly promotion = input.required<Pick<PromotionSummary, 'currentSale' | 'previousSale'>>();
}
