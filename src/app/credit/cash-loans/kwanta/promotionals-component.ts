import { Component, inject, input, output } from '@angular/core';
import { LoanAnalyticsEvents } from '@app/core/analytics/events/loan-analytics-events';
import { AmountComponent } from '@app/shared/money/amount-component';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import type { KwantaPromotional } from '../kwanta-service';
import { KwantaEventsService } from './kwanta-events-service';

/** The ready-made offers, for the customer to tap one. */
@Component({
  selector: 'app-promotionals',
  imports: [AmountComponent, PeruvianCurrencyPipe],
  template: `
    @for (offer of promotionalsList(); track offer.hashCode) {
      <button
        type="button"
        class="card"
        [class.credit-card]="offer.recomended"
        (click)="promotionalClick(offer)"
      >
        @if (offer.recomended) {
          <span class="fold"></span>
        }
        <span class="terms">
          <app-amount [text]="offer.amount | peruvianCurrency" />
          <span class="type-small">En {{ offer.months }} cuotas</span>
        </span>
        @if (offer.recomended) {
          <span class="badge">Recomendado</span>
        }
        <span class="i-arrow-right phones-only"></span>
      </button>
    }
  `,
  styleUrl: './promotionals-component.scss',
})
export class PromotionalsComponent {
  private readonly events = inject(KwantaEventsService);

  readonly promotionalsList = input.required<KwantaPromotional[]>();
  readonly selectedPromotional = output<KwantaPromotional>();

  protected promotionalClick(offer: KwantaPromotional): void {
    this.events.report(LoanAnalyticsEvents.BTN_CLICK_EVENT, 1, offer, String(offer.amount));
    this.selectedPromotional.emit(offer);
  }
}
