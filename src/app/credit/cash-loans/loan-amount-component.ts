import { Component, input } from '@angular/core';
import { AmountComponent } from '@app/shared/money/amount-component';
import { LoanAmountPipe } from './loan-amount-pipe';

/** What the customer can get, or will, for the picture beside the steps and the strip above them. */
@Component({
  selector: 'app-loan-amount',
  imports: [AmountComponent, LoanAmountPipe],
  template: `
    {{ label() }}
    <app-amount [text]="amount() | loanAmount" />
  `,
  styles: `
    :host {
      display: grid;
      font: var(--type-small);
    }
    app-amount {
      font: 600 1.875rem/2.375rem var(--ion-font-family);
      letter-spacing: -0.02em;
    }
    :host(.strip) {
      padding: var(--space-3) var(--space-5);
      border-radius: var(--radius-surface);
      font: var(--type-body);
    }
    :host(.strip) app-amount {
      font: var(--type-hero);
    }
    /* From this width on, it stands on the picture beside the steps. */
    @media (min-width: 1200px) {
      :host(.strip) {
        display: none;
      }
    }
  `,
})
export class LoanAmountComponent {
  readonly label = input('Monto abonar');
  readonly amount = input.required<number>();
}
