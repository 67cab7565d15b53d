import { Component, input, model, output, signal } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { AccountSelectComponent } from '@app/shared/accounts/account-select-component';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { FieldComponent } from '@app/shared/fields/field-component';
import { MoneyInputDirective } from '@app/shared/money/money-input-directive';
import { ContactForm } from './contact-form';
import type { ContactTransfer } from './contact-transfer';
import { ContactBarComponent } from './contact-bar-component';
import type { Receiver } from './receiver';
import { SelectSearchControlComponent, type SelectItem } from './select-search-control-component';

/** Asks at which of the receiver's banks the money arrives, then from which account it comes, and how much it is. */
@Component({
  selector: 'app-set-destinatary-account',
  imports: [
    AccountSelectComponent,
    BusyDirective,
    FieldComponent,
    FormField,
    ContactBarComponent,
    MoneyInputDirective,
    PrivateDirective,
    SelectSearchControlComponent,
  ],
  templateUrl: './set-destinatary-account-component.html',
  styleUrl: '../../shared/step-flow/step-details.scss',
  // The component's parts belong to the page's step.
  styles: ':host { display: contents; }',
})
export class SetDestinataryAccountComponent {
  readonly receiver = input.required<Receiver>();
  readonly accounts = input.required<readonly PassiveAccount[]>();
  /** The most that may go to a contact, in soles. */
  readonly limit = input.required<number>();
  /** The bank is looking at the transfer. */
  readonly busy = input(false);
  /** 1 asks for the bank, 2 for account and amount. */
  readonly currentSubStep = model(1);
  readonly setDataTransferEvent = output<ContactTransfer>();
  readonly left = output<void>();

  protected readonly bank = signal<SelectItem | null>(null);
  protected readonly form = new ContactForm(this.accounts, this.limit);

  protected next(): void {
    if (this.currentSubStep() === 1) {
      this.currentSubStep.set(2);
      return;
    }
    const { amount, description } = this.form.value();
    this.setDataTransferEvent.emit({
      receiver: this.receiver(),
      bank: this.bank()!,
      origin: this.form.origin()!,
      amount: amount!,
      description,
    });
  }
}
