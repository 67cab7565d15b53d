import { Component, inject, input, model } from '@angular/core';
import { PdfService } from '@app/core/phone/pdf-service';
import { TERMS_UNAVAILABLE_MODAL } from '@app/shared/modal/messages';
import { ModalService } from '@app/shared/modal/modal-service';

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
  private readonly modals = inject(ModalService);
  private readonly pdf = inject(PdfService);

  /** One of `TermsCodes`. */
  readonly code = input.required<string>();
  readonly accepted = model(false);

  protected openTerms(event: Event): void {
    event.preventDefault();
    const address = this.pdf.getPdf(this.code()).then(({ value }) => value || Promise.reject());
    this.pdf.openPdf(address).catch(() => this.modals.open(TERMS_UNAVAILABLE_MODAL));
  }
}
