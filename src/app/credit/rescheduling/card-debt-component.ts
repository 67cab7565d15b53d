import { Component, input } from '@angular/core';
import { TOTAL_DEBT_NOTE } from '@app/shared/modal/messages/credit-messages';
import { AmountComponent } from '@app/shared/money/amount-component';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import { ExplanationComponent } from '@app/shared/tooltip/explanation-component';

/** What is owed on the card, for its picture. */
@Component({
  selector: 'app-card-debt',
  imports: [AmountComponent, ExplanationComponent, PeruvianCurrencyPipe],
  template: `
    <span>Deuda <app-explanation [of]="note" /></span>
    <app-amount [text]="amount() | peruvianCurrency" />
  `,
  styles: `
    :host {
      display: grid;
      font: var(--type-small);
    }
    /* On the dark picture its icon is as light as the text. */
    app-explanation {
      --color-primary: currentColor;
    }
    app-amount {
      font: 600 1.875rem/2.375rem var(--ion-font-family);
      letter-spacing: -0.02em;
    }
  `,
})
export class CardDebtComponent {
  readonly amount = input.required<number>();

  protected readonly note = TOTAL_DEBT_NOTE;
}
