import { Component, signal } from '@angular/core';
import { disabled, form, FormField, required, validate } from '@angular/forms/signals';
import { AmountRangeValidator } from '@app/credit/cash-loans/amount-range-validator';
import { FieldComponent } from '@app/shared/fields/field-component';
import { AmountComponent } from '@app/shared/money/amount-component';
import { MoneyInputDirective } from '@app/shared/money/money-input-directive';
import { InputMoneyControlComponent } from '@app/transfers/other-bank/input-money-control-component';
import { FocusedDirective } from './focused-directive';

@Component({
  imports: [
    AmountComponent,
    FieldComponent,
    FocusedDirective,
    FormField,
    InputMoneyControlComponent,
    MoneyInputDirective,
  ],
  template: `
    <p class="type-hero"><app-amount text="S/ 12,480.50" /></p>
    <div class="kit-columns">
      <app-field label="Soles"><input placeholder="S/" moneyInput [formField]="form.soles" /></app-field>
      <app-field label="Dólares"
        ><input placeholder="$" moneyInput="USD" [formField]="form.dollars"
      /></app-field>
      <app-field label="Soles enteros">
        <input placeholder="S/0" moneyInput [numberOfDecimals]="0" [formField]="form.whole" />
      </app-field>
      <app-field label="Monto entre S/ 1 y S/ 9,000">
        <app-input-money-control [formField]="form.limited" />
      </app-field>
      <app-field label="Monto"><app-input-money-control [value]="350" kitFocused /></app-field>
      <app-field label="Monto" error="Saldo insuficiente">
        <input moneyInput [value]="99999" />
      </app-field>
      <app-field label="Monto fijo"><app-input-money-control [formField]="form.fixed" /></app-field>
    </div>
  `,
})
export class MoneyPiece {
  protected readonly form = form(
    signal<Record<'soles' | 'dollars' | 'whole' | 'limited' | 'fixed', number | null>>({
      soles: null,
      dollars: null,
      whole: 15000,
      limited: null,
      fixed: 350,
    }),
    (path) => {
      required(path.soles, { message: 'Ingresa un monto' });
      validate(path.limited, AmountRangeValidator(1, 9000));
      disabled(path.fixed);
    },
  );
}
