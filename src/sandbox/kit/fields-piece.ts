/*
 * Lays out the app's input fields in the states a user can meet: empty, filled, focused, wrong,
 * read-only and disabled. One signal form holds the values of the bound fields, and its schema
 * gives some of them rules. Other fields get a plain value, error or disabled input straight from
 * the template, which pins their look whatever the form says. The code entries, new code fields
 * and code rules are likewise fed fixed values.
 */
import { Component, signal } from '@angular/core';
import { disabled, form, FormField, minLength, readonly, required } from '@angular/forms/signals';
import { CertificateEmailComponent } from '@app/shared/fields/certificate-email-component';
import { CodeBoxesComponent } from '@app/shared/fields/code-boxes-component';
import { CodeEntryComponent } from '@app/shared/fields/code-entry-component';
import { CodeRulesComponent } from '@app/shared/fields/code-rules-component';
import { FieldComponent } from '@app/shared/fields/field-component';
import { NewCodeComponent } from '@app/shared/fields/new-code-component';
import { NumericOnlyDirective } from '@app/shared/fields/numeric-only-directive';
import { ExplanationComponent } from '@app/shared/tooltip/explanation-component';
import { FocusedDirective } from './focused-directive';

/**
 * Errors given as an input here, such as the one for the mail, are constant: typing a correct
 * value does not clear them. The rule list shows its three states, kept, broken and open, without
 * checking a code.
 */
@Component({
  imports: [
    CertificateEmailComponent,
    CodeBoxesComponent,
    CodeEntryComponent,
    CodeRulesComponent,
    ExplanationComponent,
    FieldComponent,
    FocusedDirective,
    FormField,
    NewCodeComponent,
    NumericOnlyDirective,
  ],
  template: `
    <div class="kit-columns">
      <app-field label="Número de documento">
        <input placeholder="Ingresa tu DNI" [appNumericOnly]="8" [formField]="form.empty" />
      </app-field>
      <app-field label="Número de documento">
        <input [appNumericOnly]="8" [formField]="form.document" />
      </app-field>
      <app-field label="Número de documento">
        <input value="4587" kitFocused />
      </app-field>
      <app-field label="Correo" error="El correo es inválido">
        <input type="email" [formField]="form.mail" />
      </app-field>
      <app-field label="Cuenta de origen">
        <input [formField]="form.account" />
      </app-field>
      <app-field label="Sin permiso">
        <input [formField]="form.off" />
      </app-field>
      <app-field label="Mes">
        <select [formField]="form.month">
          <option value="5">Mayo 2026</option>
          <option value="4">Abril 2026</option>
        </select>
      </app-field>
      <app-field label="Comentario" hint="opcional">
        <textarea [formField]="form.comment"></textarea>
      </app-field>
      <app-field label="Contraseña">
        <app-code-boxes masked [formField]="form.password" />
      </app-field>
      <app-field label="Ingresa el código SMS">
        <app-code-boxes [formField]="form.code" />
      </app-field>
      <app-field label="Ingresa el código SMS">
        <app-code-boxes value="482" kitFocused />
      </app-field>
      <app-field label="Ingresa el código SMS" error="El código es incorrecto">
        <app-code-boxes value="482915" />
      </app-field>
      <app-field label="Ingresa el código SMS">
        <app-code-boxes value="48" [disabled]="true" />
      </app-field>
      <div>
        <app-code-entry label="Código SMS" code="48" delivery="fresh">
          Te hemos enviado un SMS con un código de 6 dígitos.
        </app-code-entry>
      </div>
      <div>
        <app-code-entry label="Código SMS" code="" error="El código es incorrecto" delivery="old">
          Te hemos enviado un SMS con un código de 6 dígitos.
        </app-code-entry>
      </div>
      <app-certificate-email email="an******@correo.example" known="an******@correo.example" />
      <p>TCEA (%) <app-explanation [of]="{ message: 'Tasa de costo efectivo anual.' }" /></p>
      <app-new-code label="Ingresa tu nueva contraseña" value="121314" />
      <app-new-code named wrong label="Clave" value="123456" />
      <app-new-code
        label="Confirma tu nueva contraseña"
        value="121315"
        error="Las contraseñas ingresadas no son iguales"
      />
      <app-code-rules
        [rules]="[
          { text: 'Tener sólo 6 dígitos numéricos.', state: 'kept' },
          { text: 'No repetir números o usar números consecutivos', state: 'broken' },
          { text: 'Igual en ambos campos.', state: 'open' },
        ]"
      />
    </div>
  `,
})
export class FieldsPiece {
  /**
   * The starting values pick the state to be seen. Month must equal the value of an option, so 5
   * selects Mayo 2026 and 4 would select Abril 2026. The password starts with three digits and the
   * SMS code with two, which leaves them partly filled. Mail has no rule in the schema, so an
   * unfinished address does not make the form invalid.
   */
  protected readonly form = form(
    signal({
      empty: '',
      document: '45871236',
      mail: 'analucia@',
      account: '3104872956',
      off: 'Aún no disponible',
      month: '5',
      comment: 'Para el viaje',
      password: '123',
      code: '48',
    }),
    (path) => {
      // The value starts empty, so this rule is broken from the start and is met by the first
      // digit typed.
      required(path.empty, { message: 'Ingresa tu número de documento' });
      // The starting value 45871236 has exactly 8 characters and passes; deleting one digit leaves
      // 7 and brings the message.
      minLength(path.document, 8, { message: 'El número de documento es inválido' });
      // A read-only field keeps its value and can still take the focus, unlike the disabled one
      // below.
      readonly(path.account);
      // With no condition given, the field is disabled for as long as the form lives.
      disabled(path.off);
    },
  );
}
