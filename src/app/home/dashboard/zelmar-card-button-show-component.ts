import { Component, inject, input } from '@angular/core';
import { VDT_ANALYTICS_EVENTS } from '@app/core/analytics/events/card-data-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import type { CardProduct } from '@app/core/data/credit-products';
import { CardDataModalService } from '@app/products/card-data/card-data-modal-service';
import { DatacardService } from '@app/products/card-data/datacard-service';
import { BusyDirective } from '@app/shared/button/busy-directive';

/** "Ver datos" on the picture of a holder's card, while the bank allows it. */
@Component({
  selector: 'app-zelmar-card-button-show',
  imports: [BusyDirective],
  template: `
    @if (datacard.visualizationEnabled()) {
      <button type="button" class="i-eye" [busy]="modal.opening()" (click)="showCardData($event)">
        Ver datos
      </button>
    }
  `,
  styles: `
    button {
      --icon-size: 16px;
      position: relative;
      display: flex;
      align-items: center;
      gap: var(--space-2);
      min-height: 32px;
      margin: -3px 0;
      padding: 0 var(--space-2);
      border-radius: var(--radius-control);
      background: rgb(255 255 255 / 14%);
      color: var(--color-white);
      font: 600 0.6875rem/1rem var(--ion-font-family);
      white-space: nowrap;
    }
    /* Takes the thumbs that miss. */
    button::after {
      content: '';
      position: absolute;
      inset: -6px;
    }
  `,
})
export class ZelmarCardButtonShowComponent {
  protected readonly datacard = inject(DatacardService);
  protected readonly modal = inject(CardDataModalService);
  private readonly analytics = inject(GoogleAnalyticsService);

  readonly cardDetails = input.required<Pick<CardProduct, 'keyCard' | 'cardNumber'>>();

  protected showCardData(tap: Event): void {
    // The card around the button opens its details.
    tap.stopPropagation();
    void this.analytics.pushEntry(VDT_ANALYTICS_EVENTS.SHOW_VDT_HOME);
    void this.modal.open(this.cardDetails());
  }
}
