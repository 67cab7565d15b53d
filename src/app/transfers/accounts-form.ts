import { computed, type Signal } from '@angular/core';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { canReceive, currencyOf, findAccount } from './transfer-rules';
import { type TransferType, TransferTypes } from './transfer-types';

/** A form in which the customer chooses accounts. Knows which of them the transfer can use now. */
export abstract class AccountsForm {
  protected abstract readonly type: TransferType;
  protected abstract readonly accounts: Signal<readonly PassiveAccount[]>;
  abstract readonly value: Signal<{ originAccount: string; destinationAccount: string }>;

  readonly originAccounts = computed(() => this.accounts().filter(this.type.canSend));
  readonly destinationAccounts = computed(() => this.accounts().filter(canReceive));
  /** The account that pays. Absent when the bank has closed it to transfers since it was chosen. */
  readonly origin = computed(() => findAccount(this.originAccounts(), this.value().originAccount));
  readonly destination = computed(() => findAccount(this.accounts(), this.value().destinationAccount));
  readonly currency = computed(() => currencyOf(this.origin()));

  get betweenOwnAccounts(): boolean {
    return this.type.code === TransferTypes.OWN_ACCOUNTS.code;
  }
}
