import { booleanAttribute, Component, input, model } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { formatAmount } from '@app/shared/money/format-amount';
import { toCents } from '@app/shared/money/to-cents';

/** An account of the customer, or a debit card of another bank through the card processor's form. */
export type PaymentSource = PassiveAccount | 'niubiz';

let count = 0;

/** Asks what to pay from. Accounts that cannot cover the amount are shown, but can't be chosen. */
@Component({
  selector: 'app-saving-account-list',
  hostDirectives: [PrivateDirective],
  templateUrl: './saving-account-list-component.html',
  styleUrl: './saving-account-list-component.scss',
  host: { role: 'radiogroup', 'aria-label': 'Formas de pago' },
})
export class SavingAccountListComponent {
  readonly savingAccounts = input.required<readonly PassiveAccount[]>();
  readonly selectedAccount = model<PaymentSource>();
  readonly amountToPay = input<number>();
  readonly loading = input(false);
  readonly anotherPaymentMethodEnabled = input(true, { transform: booleanAttribute });

  protected readonly name = `source-${count++}`;

  protected lacksFunds(account: PassiveAccount): boolean {
    return toCents(account.availableAmount) < toCents(this.amountToPay() ?? 0);
  }

  protected available({ availableAmount, symbolCurrency }: PassiveAccount): string {
    return formatAmount(availableAmount, symbolCurrency);
  }
}
