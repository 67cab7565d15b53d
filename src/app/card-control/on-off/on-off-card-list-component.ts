import { Component, input, output } from '@angular/core';
import type { CardButtonData } from './card-button-data';
import { CardNameComponent } from './card-name-component';

@Component({
  selector: 'app-on-off-card-list',
  imports: [CardNameComponent],
  template: `
    <h2 class="type-heading">Haz On/Off cuantas veces lo necesites</h2>
    @for (card of cards(); track card.key) {
      <button type="button" class="card" (click)="cardClick.emit(card)">
        <app-card-name [title]="card.title" [cardNumber]="card.subtitle" [isAdditional]="card.isAdditional">
          <span class="i-arrow-right"></span>
        </app-card-name>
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
      padding: 0;
    }
  `,
})
export class OnOffCardListComponent {
  readonly cards = input.required<readonly CardButtonData[]>();
  readonly cardClick = output<CardButtonData>();
}
