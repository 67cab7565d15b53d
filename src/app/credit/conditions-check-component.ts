import { Component, inject, input, model } from '@angular/core';
import { TermsService } from '@app/shared/terms/terms-service';

/** Asks the customer to accept what stands in a document. The link to it reads what stands in the element. */
@Component({
  selector: 'app-conditions-check',
  template: `
    <label class="check">
      <input type="checkbox" [checked]="accepted()" (change)="accepted.set(!accepted())" />
      {{ label() }}
    </label>
    <button type="button" class="link" (click)="terms.open(code())"><ng-content /></button>
  `,
  styles: `
    :host {
      display: block;
    }
    .check {
      font: var(--type-control);
      font-weight: 500;
    }
    .link {
      gap: 0;
      margin-left: 34px;
    }
    @media (min-width: 769px) {
      :host {
        display: flex;
        align-items: center;
        justify-content: space-between;
        gap: var(--space-4);
      }
      .link {
        margin: 0;
      }
    }
  `,
})
export class ConditionsCheckComponent {
  protected readonly terms = inject(TermsService);

  readonly label = input.required<string>();
  /** One of `TermsCodes`. */
  readonly code = input.required<string>();
  readonly accepted = model.required<boolean>();
}
