import { Component, input, output } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { ZelmarCardComponent } from '@app/shared/product-card/zelmar-card-component';
import { HideTextPipe } from '@app/shared/text/hide-text-pipe';
import type { CardButtonData } from './card-button-data';

@Component({
  selector: 'app-on-off-card-list',
  imports: [HideTextPipe, PrivateDirective, ZelmarCardComponent],
  template: `
    <h2 class="type-heading">Haz On/Off cuantas veces lo necesites</h2>
    @for (card of cards(); track card.key) {
      <button type="button" class="card" (click)="cardClick.emit(card)">
        <app-zelmar-card icon="credit-card" secondaryClass="very-small-card" />
        <span class="name">
          <b>{{ card.title }}</b>
          <span appPrivate>{{ card.subtitle | hideText }}</span>
        </span>
        @if (card.isAdditional) {
          <span class="tag">Adicional</span>
        }
        <span class="i-arrow-right"></span>
      </button>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--space-2);
      max-width: 640px;
    }
    h2 {
      margin-bottom: var(--space-2);
    }
    button {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--space-4);
      min-height: 72px;
      padding: var(--space-3) var(--space-4);
      text-align: left;
    }
    .name {
      flex: 1;
      color: var(--color-text);
      font: var(--type-small);
    }
    b {
      display: block;
      color: var(--color-ink);
      font: var(--type-strong);
    }
    .tag {
      padding: 2px 8px;
      border-radius: var(--radius-control);
      background: var(--color-tint);
      color: var(--color-plum);
      font: var(--type-small);
    }
  `,
})
export class OnOffCardListComponent {
  readonly cards = input.required<readonly CardButtonData[]>();
  readonly cardClick = output<CardButtonData>();
}
