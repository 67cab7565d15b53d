import { Component, computed, inject, input } from '@angular/core';
import { type FieldTree, FormField, type SchemaPath, validate } from '@angular/forms/signals';
import type { LoanProductSwitch } from '@app/core/data/loan-switches';
import { UserService } from '@app/core/data/user-service';
import { FieldComponent } from '@app/shared/fields/field-component';
import { NumericOnlyDirective } from '@app/shared/fields/numeric-only-directive';
import { CONTACT_PHONE_INFO } from '@app/shared/modal/messages/cash-loan-messages';
import { HideTextPipe } from '@app/shared/text/hide-text-pipe';
import { ExplanationComponent } from '@app/shared/tooltip/explanation-component';
import { CellphoneValidator } from './cellphone-validator';

/** A new number for the customer. Null keeps the one that the bank knows. */
export type ContactPhone = string | null;

const errors: Partial<Record<string, string>> = {
  startsWithNineInvalid: 'Número de celular inválido. Debe comenzar con 9.',
  cellphoneInvalid: 'Número de celular inválido. Por favor ingrese 9 dígitos.',
  required: 'Dato obligatorio.',
};

/** The rules of its field. */
export function checkContactPhone(
  path: SchemaPath<ContactPhone>,
  { phoneRequired }: LoanProductSwitch,
): void {
  validate(path, CellphoneValidator);
  validate(path, ({ value }) => (phoneRequired && value() === '' ? { kind: 'required' } : undefined));
}

/** Shows the number under which the bank can call about a loan. Whoever goes into the field types a new one. */
@Component({
  selector: 'app-contact-phone',
  imports: [ExplanationComponent, FieldComponent, FormField, HideTextPipe, NumericOnlyDirective],
  template: `
    <app-field label="Teléfono de contacto" [error]="problem()">
      <app-explanation class="beside-label" [of]="info" />
      @if (field()().value() === null) {
        <input readonly [value]="profile()?.mobileNumber | hideText: 3" (focus)="askForNewNumber()" />
        <p>¿Nuevo número? Escríbelo aquí</p>
      } @else {
        <input
          type="tel"
          placeholder="999999999"
          autocomplete="tel-national"
          [appNumericOnly]="9"
          [formField]="newNumber()"
        />
      }
    </app-field>
  `,
  styles: `
    :host {
      display: block;
    }
    input[readonly] {
      border-color: var(--color-field-line);
      background-color: var(--color-white);
    }
    p {
      margin-top: 7px;
      color: var(--color-text);
      font: var(--type-small);
    }
    .beside-label {
      margin-left: var(--space-2);
    }
  `,
})
export class ContactPhoneComponent {
  readonly field = input.required<FieldTree<ContactPhone>>();

  /** The same field, where it is shown only while there is a text in it. */
  protected readonly newNumber = computed(() => this.field() as FieldTree<string>);
  protected readonly profile = inject(UserService).userInformation;
  protected readonly info = CONTACT_PHONE_INFO;
  protected readonly problem = computed(() => {
    const state = this.field()();
    return (state.touched() && errors[state.errors()[0]?.kind]) || '';
  });

  protected askForNewNumber(): void {
    const state = this.field()();
    state.value.set('');
    setTimeout(() => state.focusBoundControl());
  }
}
