import { computed, debounced, type Signal, signal } from '@angular/core';
import { form } from '@angular/forms/signals';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { toCents } from '@app/shared/money/to-cents';
import { TRANSFER_MIN_AMOUNT } from '../transfer-limits';
import { currencyOf, findAccount, INSUFFICIENT_BALANCE, TYPING_MS } from '../transfer-rules';

/** What the customer enters for a transfer to a contact, and what is wrong with it. */
export class ContactForm {
  private readonly entries = signal({ originAccount: '', amount: null as number | null, description: '' });
  readonly fields = form(this.entries);
  readonly value = this.entries.asReadonly();

  readonly origin = computed(() => findAccount(this.accounts(), this.value().originAccount));
  readonly currency = computed(() => currencyOf(this.origin()));

  private readonly enteredAmount = debounced(() => this.value().amount, TYPING_MS);
  readonly amountError = computed(() => this.explain(this.enteredAmount.value()));
  readonly isComplete = computed(() => {
    const { amount } = this.value();
    return !!this.origin() && amount !== null && !this.explain(amount);
  });

  constructor(
    private readonly accounts: Signal<readonly PassiveAccount[]>,
    /** In soles, whatever the account is in. */
    private readonly limit: Signal<number>,
  ) {}

  private explain(amount: number | null): string {
    if (amount === null) return '';
    const balance = this.origin()?.availableAmount ?? Infinity;
    if (toCents(amount) > toCents(balance)) return INSUFFICIENT_BALANCE;
    if (toCents(amount) > toCents(this.limit())) return `Max ${this.limit()} soles por operación`;
    return amount < TRANSFER_MIN_AMOUNT ? `El monto debe ser mayor o igual a ${TRANSFER_MIN_AMOUNT}` : '';
  }
}
