import { Component, input, type ResourceRef } from '@angular/core';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { type BillingSummary, CardDetailsBoxComponent } from './card-details-box-component';

/** A product's bill, as soon as it is there. */
@Component({
  selector: 'app-billing-summary',
  imports: [CardDetailsBoxComponent, RetryComponent],
  template: `
    <h2 class="type-heading">Resumen de la facturación</h2>
    @let summary = bill();
    @if (summary.hasValue()) {
      <app-card-details-box [bill]="summary.value()" [payable]="payable()" />
    } @else if (summary.error()) {
      <app-retry what="tu resumen de facturación" (retry)="summary.reload()" />
    } @else {
      <div class="skeleton" role="status" aria-label="Cargando"></div>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
    }
    .skeleton {
      height: 172px;
      border-radius: var(--radius-surface);
    }
  `,
})
export class BillingSummaryComponent {
  readonly bill = input.required<ResourceRef<BillingSummary | undefined>>();
  /** False where the bill only tells. */
  readonly payable = input(true);
}
