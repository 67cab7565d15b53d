import { Component, ElementRef, input, linkedSignal, model, viewChild } from '@angular/core';
import { FieldComponent } from './field-component';

/** Where the proof of an operation goes. The address that the bank has stands until the customer wants another one. */
@Component({
  selector: 'app-certificate-email',
  imports: [FieldComponent],
  template: `
    <app-field label="Enviar constancia al email:" [error]="error()">
      <input
        #field
        type="email"
        autocomplete="email"
        placeholder="nombre@correo.com"
        [readonly]="!isEditable()"
        [value]="email()"
        (input)="email.set(field.value)"
      />
      @if (!isEditable()) {
        <button
          type="button"
          class="icon-button i-pencil"
          aria-label="Cambiar email"
          (click)="edit()"
        ></button>
      }
    </app-field>
  `,
  styles: `
    app-field {
      position: relative;
    }
    input {
      padding-right: 52px;
      text-overflow: ellipsis;
    }
    button {
      position: absolute;
      right: 6px;
      bottom: 4px;
    }
  `,
})
export class CertificateEmailComponent {
  readonly email = model.required<string>();
  /** The bank's own address of the customer, which it may have masked. */
  readonly known = input('');
  readonly error = input('');

  protected readonly isEditable = linkedSignal(() => !this.known());
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  protected edit(): void {
    this.isEditable.set(true);
    this.email.set('');
    // A phone calls up its keyboard only for a field that can be written at that moment.
    const field = this.field().nativeElement;
    field.readOnly = false;
    field.focus();
  }
}
