import { Component, input } from '@angular/core';
import type { LoanSimulationSummary } from '../cash-loan';

/** What a Tiramo loan costs. What stands in the element explains the last rate. */
@Component({
  selector: 'app-tiramo-rates',
  template: `
    @let rates = plan();
    <dl>
      <div>
        <dt>TEM</dt>
        <dd>{{ rates.tem }}%</dd>
      </div>
      <div>
        <dt>TEA</dt>
        <dd>{{ rates.tea }}%</dd>
      </div>
      <div>
        <dt>TCEA <ng-content /></dt>
        <dd>{{ rates.chargeRate }}%</dd>
      </div>
    </dl>
  `,
  styles: `
    :host {
      display: block;
    }
    dl {
      display: flex;
      flex-wrap: wrap;
      align-items: end;
      gap: var(--space-3);
      padding: var(--space-3) var(--space-4);
      border-radius: var(--radius-control);
      background: var(--color-tint);
    }
    div {
      flex: 1 0 0;
    }
    dt {
      color: var(--color-text);
      font: var(--type-small);
    }
    dd {
      font: var(--type-strong);
    }
    @media (min-width: 769px) {
      dl {
        column-gap: var(--space-4);
      }
    }
  `,
})
export class TiramoRatesComponent {
  readonly plan = input.required<LoanSimulationSummary>();
}
