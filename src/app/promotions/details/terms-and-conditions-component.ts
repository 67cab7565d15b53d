import { Component, input } from '@angular/core';
import type { PromotionDetails } from '../promotion';

@Component({
  selector: 'app-terms-and-conditions',
  template: `
    @let terms = details();
    <p>
      <b>{{ terms.termsHighlight }}</b> {{ terms.termsDescription }}
    </p>
    <p>{{ terms.conditions }}</p>
    @if (terms.termsExample) {
      <p><b>Ejemplo: </b>{{ terms.termsExample }}</p>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-2);
      color: var(--color-text);
      font: var(--type-small);
    }
    b {
      color: var(--color-ink);
    }
    p:empty {
      display: none;
    }
  `,
})
export class TermsAndConditionsComponent {
  readonly details = input.required<PromotionDetails>();
}
