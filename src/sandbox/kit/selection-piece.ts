import { Component, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { DocumentTypes } from '@app/core/environment/document-types';
import { AccountSelectComponent } from '@app/shared/accounts/account-select-component';
import {
  type PaymentSource,
  SavingAccountListComponent,
} from '@app/shared/accounts/saving-account-list-component';
import { FieldComponent } from '@app/shared/fields/field-component';
import { SwitchButtonComponent } from '@app/shared/switch/switch-button-component';
import { SimpleTooltipComponent } from '@app/shared/tooltip/simple-tooltip-component';
import {
  SelectSearchControlComponent,
  type SelectItem,
} from '@app/transfers/contact/select-search-control-component';
import { FocusedDirective } from './focused-directive';

@Component({
  imports: [
    AccountSelectComponent,
    FieldComponent,
    FocusedDirective,
    FormField,
    SavingAccountListComponent,
    SelectSearchControlComponent,
    SimpleTooltipComponent,
    SwitchButtonComponent,
  ],
  template: `
    <div class="kit-columns">
      <app-switch-button
        aria-label="Tipo de documento"
        [firstSegment]="types.DNI"
        [secondSegment]="types.FOREIGN_CARD"
        [formField]="form.documentType"
      />
      <app-switch-button
        aria-label="Tipo de documento"
        kitFocused
        [firstSegment]="types.DNI"
        [secondSegment]="types.FOREIGN_CARD"
      />
      <app-field label="Cuenta de origen">
        <app-account-select
          placeholder="Selecciona la cuenta de origen"
          [accounts]="accounts"
          [formField]="form.from"
        />
      </app-field>
      <app-field label="Cuenta de destino">
        <app-simple-tooltip text="Tiene que ser la misma moneda que la cuenta de origen." />
        <app-account-select
          placeholder="Selecciona la cuenta de destino"
          [accounts]="accounts"
          [formField]="form.to"
        />
      </app-field>
      <app-field label="Cuenta de origen">
        <app-account-select value="3109920481" kitFocused [accounts]="accounts" />
      </app-field>
      <app-field label="Cuenta de destino" error="Elige una cuenta en la misma moneda">
        <app-account-select value="3100000007" [accounts]="accounts" />
      </app-field>
      <app-field label="Cuenta de origen">
        <app-account-select value="3109920481" [accounts]="accounts" [disabled]="true" />
      </app-field>
      <app-field label="¿A qué banco deseas transferir?">
        <app-select-search-control [dataList]="banks" [(value)]="bank" />
      </app-field>
      <app-field label="¿A qué banco deseas transferir?">
        <app-select-search-control [dataList]="[]" [disabled]="true" />
      </app-field>
    </div>
    <h3 class="type-heading">Para pagar S/ 2,315.90</h3>
    <div class="kit-columns">
      <app-saving-account-list
        [savingAccounts]="accounts"
        [amountToPay]="2315.9"
        [(selectedAccount)]="source"
      />
      <app-saving-account-list [savingAccounts]="accounts" [loading]="true" />
      <app-saving-account-list [savingAccounts]="[]" />
    </div>
  `,
  styles: `
    app-switch-button {
      align-self: start;
    }
    h3 {
      margin: var(--space-5) 0 var(--space-3);
    }
  `,
})
export class SelectionPiece {
  protected readonly types = DocumentTypes;
  protected readonly accounts = [
    { account: '3109920481', productName: 'Ahorro Dalvero', symbolCurrency: 'S/', availableAmount: 12480.5 },
    { account: '3104872956', productName: 'Cuenta Sueldo', symbolCurrency: 'S/', availableAmount: 2315.9 },
    { account: '3100000007', productName: 'Ahorro Dólares', symbolCurrency: '$', availableAmount: 80 },
  ] as PassiveAccount[];
  protected readonly banks = ['Aurel', 'Banco del Norte', 'Caja Mira', 'Surco'].map((shortName, code) => ({
    code: String(code),
    name: `${shortName} S.A.`,
    shortName,
  }));

  protected readonly form = form(signal({ documentType: '', from: '3109920481', to: '' }));
  protected readonly bank = signal<SelectItem | null>(null);
  protected readonly source = signal<PaymentSource | undefined>(undefined);
}
