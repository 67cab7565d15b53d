import { Component, inject, input, model } from '@angular/core';
import { TermsService } from './terms-service';

/** Asks the customer to accept a service's terms and conditions, which open on demand. */
@Component({
  selector: 'app-terms-check',
  template: `
    <label class="check">
      <input type="checkbox" [checked]="accepted()" (change)="accepted.set(!accepted())" />
      <span> Acepto los <a href="" (click)="openTerms($event)">Términos y Condiciones</a> del servicio </span>
    </label>
  `,
  styles: `
    .check {
      font: var(--type-small);
    }
    a {
      color: var(--color-primary);
      font-weight: 600;
      text-underline-offset: 3px;
    }
  `,
})
export class TermsCheckComponent {
  private readonly terms = inject(TermsService);

  /** One of `TermsCodes`. */
  readonly code = input.required<string>();
  readonly accepted = model(false);

  protected openTerms(event: Event): void {
    event.preventDefault();
    this.terms.open(this.code());
  }
}
