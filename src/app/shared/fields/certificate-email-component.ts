import { Component, ElementRef, input, linkedSignal, model, signal, viewChild } from '@angular/core';
import { FieldComponent } from './field-component';

/** Where the proof of an operation goes. The address that the bank has stands until the customer wants another one. */
@Component({
  selector: 'app-certificate-email',
  imports: [FieldComponent],
  template: `
    <app-field [label]="label()" [error]="isLeft() ? error() : ''">
      <input
        #field
        type="email"
        autocomplete="email"
        placeholder="nombre@correo.com"
        [readonly]="!isEditable()"
        [value]="email()"
        (input)="email.set(field.value)"
        (blur)="isLeft.set(true)"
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
      min-height: var(--field-height, 52px);
      padding-right: 52px;
      text-overflow: ellipsis;
    }
    button {
      position: absolute;
      right: 6px;
      bottom: calc(var(--field-height, 52px) / 2 - 22px);
    }
  `,
})
export class CertificateEmailComponent {
  readonly label = input('Enviar constancia al email:');
  readonly email = model.required<string>();
  /** The bank's own address of the customer, which it may have masked. */
  readonly known = input('');
  /** Shows once the customer has left the field. */
  readonly error = input('');

  protected readonly isLeft = signal(false);
  protected readonly isEditable = linkedSignal(() => !this.known());
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  protected edit(): void {
    this.isEditable.set(true);
    this.email.set('');
    this.isLeft.set(false);
    // A phone calls up its keyboard only for a field that can be written at that moment.
    const field = this.field().nativeElement;
    field.readOnly = false;
    field.focus();
  }
}
