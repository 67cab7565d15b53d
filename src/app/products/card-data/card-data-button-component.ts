import { Component, computed, inject, input, signal } from '@angular/core';
import { VDT_ANALYTICS_EVENTS } from '@app/core/analytics/events/card-data-events';
import { CardDataConstants } from '@app/core/constants/card-data-constants';
import type { CardProduct } from '@app/core/data/credit-products';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { CardDataModalService } from './card-data-modal-service';
import { DatacardService } from './datacard-service';

/** "Ver datos de tarjeta". While the card's internet purchases are off, it says where to switch them on. */
@Component({
  selector: 'app-card-data-button',
  imports: [BusyDirective],
  host: { '(document:pointerdown)': 'explained.set(false)' },
  template: `
    @if (datacard.visualizationEnabled() || purchasesOff()) {
      <button
        type="button"
        class="action i-eye-pink"
        [class.off]="purchasesOff()"
        [busy]="modal.opening()"
        (click)="callShowVirtualCard()"
      >
        Ver datos de tarjeta
        @if (purchasesOff()) {
          <span class="i-info-pink"></span>
        }
      </button>
    }
    <span role="status">
      @if (explained()) {
        <span class="tooltip">Activa <b>"Compras por internet"</b> en la sección Tarjeta On/Off.</span>
      }
    </span>
  `,
  styles: `
    .off {
      color: var(--color-hint);
    }
    .off::before {
      background: var(--color-hint);
    }
    /* Below the row of actions, wherever in it the button stands. */
    .tooltip {
      inset-inline: 0;
      margin: auto;
    }
  `,
})
export class CardDataButtonComponent {
  protected readonly modal = inject(CardDataModalService);
  protected readonly datacard = inject(DatacardService);

  readonly card = input.required<Pick<CardProduct, 'keyCard' | 'cardNumber'>>();

  protected readonly purchasesOff = computed(
    () => this.datacard.data()?.code === CardDataConstants.INTERNET_PURCHASES_OFF_CODE,
  );
  protected readonly explained = signal(false);

  protected callShowVirtualCard(): void {
    if (this.purchasesOff()) {
      this.explained.set(true);
      return;
    }
    void this.modal.open(this.card(), VDT_ANALYTICS_EVENTS.SHOW_VDT_MOVEMENTS);
  }
}
