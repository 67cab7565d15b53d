import { Component, input } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AmountComponent } from '@app/shared/money/amount-component';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import type { SettledLoan } from '../cash-loan';
import { LoanAmountPipe } from '../loan-amount-pipe';

/**
 * What the customer receives and pays each month; above it, what else they owe when a loan is renewed or a life insured.
 * The class `in-one-row` is for wide surfaces.
 */
@Component({
  selector: 'app-loan-figures',
  hostDirectives: [PrivateDirective],
  imports: [AmountComponent, LoanAmountPipe, PeruvianCurrencyPipe],
  template: `
    @let plan = loan().simulatorOption;
    @let words = labels();
    @if (loan().reengagement || loan().chkLifeInsurance) {
      <dl class="rows">
        <div>
          <dt>Monto contratado</dt>
          <dd>{{ plan.contractedAmount | loanAmount }}</dd>
        </div>
        @if (loan().reengagement) {
          <div>
            <dt>{{ words.prepaid }}</dt>
            <dd>{{ prepaid() }}</dd>
          </div>
        }
        @if (loan().chkLifeInsurance) {
          <div>
            <dt>{{ words.prime }}</dt>
            <dd>{{ plan.prime | loanAmount }}</dd>
          </div>
        }
      </dl>
    }
    <dl class="figures">
      <div class="received">
        <dt>{{ words.received }}</dt>
        <dd><app-amount class="type-hero" [text]="plan.amount | loanAmount" /></dd>
      </div>
      <div>
        <dt>
          {{ words.instalment }} <span class="mark"><ng-content /></span>
        </dt>
        <dd><app-amount [text]="plan.amountToPayMonthly | peruvianCurrency" /></dd>
      </div>
      <div>
        <dt>{{ words.term }}</dt>
        <dd>{{ plan.term }}</dd>
      </div>
    </dl>
  `,
  styles: `
    :host {
      display: block;
    }
    .rows {
      margin-bottom: var(--space-3);
      font: var(--type-small);
    }
    .rows > div {
      padding: 6px 0;
      border: 0;
    }
    .figures {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: var(--space-3) var(--space-4);
    }
    .received {
      grid-column: 1 / -1;
      padding-bottom: var(--space-3);
      border-bottom: 1px solid var(--color-line);
    }
    dt {
      color: var(--color-text);
      font: var(--type-small);
    }
    .received dt {
      color: var(--color-ink);
      font: var(--type-body);
    }
    .figures dd {
      font: 600 1.375rem/1.75rem var(--ion-font-family);
      letter-spacing: -0.02em;
    }
    .mark {
      color: var(--color-error-text);
    }
    @media (min-width: 769px) {
      :host(.in-one-row) .figures {
        grid-template-columns: repeat(4, 1fr);
        align-items: last baseline;
      }
      :host(.in-one-row) .received {
        grid-column: span 2;
        padding: 0;
        border: 0;
      }
      :host(.in-one-row) .type-hero {
        font: 600 2.125rem/2.75rem var(--ion-font-family);
      }
    }
  `,
})
export class LoanFiguresComponent {
  readonly loan = input.required<SettledLoan>();
  /** What a renewal pays off, as it is written. */
  readonly prepaid = input('');
  readonly labels = input.required<
    Record<'received' | 'instalment' | 'term', string> & { prepaid?: string; prime?: string }
  >();
}
