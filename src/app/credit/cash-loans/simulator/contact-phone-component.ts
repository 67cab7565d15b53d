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

/** The rules of the field for a contact phone. */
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
      <input
        type="tel"
        autocomplete="tel-national"
        [appNumericOnly]="9"
        [class.known]="isKnown()"
        [placeholder]="isKnown() ? (profile()?.mobileNumber | hideText: 3) : '999999999'"
        [formField]="newNumber()"
        (focus)="askForNewNumber()"
      />
      @if (isKnown()) {
        <p>¿Nuevo número? Escríbelo aquí</p>
      }
    </app-field>
  `,
  styles: `
    :host {
      display: block;
    }
    .known::placeholder {
      color: var(--color-ink);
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

  protected readonly isKnown = computed(() => this.field()().value() === null);
  /** The field as one for texts, whose control shows null as an empty one. */
  protected readonly newNumber = computed(() => this.field() as FieldTree<string>);
  protected readonly profile = inject(UserService).userInformation;
  protected readonly info = CONTACT_PHONE_INFO;
  protected readonly problem = computed(() => {
    const state = this.field()();
    return (state.touched() && errors[state.errors()[0]?.kind]) || '';
  });

  protected askForNewNumber(): void {
    if (this.isKnown()) this.field()().value.set('');
  }
}
