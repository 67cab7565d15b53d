import { computed, debounced, type Signal, signal } from '@angular/core';
import { form, required, validate } from '@angular/forms/signals';
import { AppConstants } from '@app/core/constants/app-constants';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { toCents } from '@app/shared/money/to-cents';
import { AccountsForm } from '../accounts-form';
import { OWN_ACCOUNTS_MAX_AMOUNT, TRANSFER_MIN_AMOUNT } from '../transfer-limits';
import {
  canReceive,
  findDocumentType,
  hasLength,
  INSUFFICIENT_BALANCE,
  isWithin,
  TYPING_MS,
} from '../transfer-rules';
import type { TransferType } from '../transfer-types';

const { ACCOUNT_NUMBER_LENGTH, EMAIL_PATTERN } = AppConstants;

/** What the customer enters for a transfer within the bank, and what is wrong with it. */
export class TransferForm extends AccountsForm {
  private readonly entries = signal({
    originAccount: '',
    destinationAccount: '',
    documentTypeBeneficiary: '',
    documentNumberBeneficiary: '',
    amount: null as number | null,
    description: '',
    email: '',
  });

  readonly fields = form(this.entries, (path) => {
    required(path.destinationAccount);
    hasLength(path.destinationAccount, 'Nº de cuenta debe tener', () => ACCOUNT_NUMBER_LENGTH);
    required(path.documentNumberBeneficiary);
    hasLength(path.documentNumberBeneficiary, 'Deben ser', () => this.documentType().length);
    validate(path.email, ({ value }) =>
      !value() || EMAIL_PATTERN.test(value()) ? undefined : { kind: 'email', message: 'Email inválido' },
    );
  });

  readonly value = this.entries.asReadonly();
  readonly documentType = computed(() => findDocumentType(this.value().documentTypeBeneficiary));

  readonly destinationError = computed(() => {
    const destination = this.destination();
    if (!destination) return '';
    if (!this.betweenOwnAccounts) return 'El nº de cuenta destino es tuyo. Escribe uno de otra persona.';
    const origin = this.origin();
    if (destination === origin) return 'Debes escoger una cuenta diferente a la de origen';
    return !origin || destination.codeCurrency === origin.codeCurrency
      ? ''
      : `Debes escoger una cuenta en ${this.currency().label}`;
  });

  private readonly enteredAmount = debounced(() => this.value().amount, TYPING_MS);
  readonly amountError = computed(() => this.explain(this.enteredAmount.value()));

  /** Which of the questions that stand together are answered well enough to go on. */
  readonly complete = {
    destination: computed(
      () =>
        this.fields.destinationAccount().valid() &&
        !this.destinationError() &&
        (!this.betweenOwnAccounts || canReceive(this.destination())),
    ),
    beneficiary: computed(
      () =>
        !!this.origin() &&
        !!this.value().documentTypeBeneficiary &&
        this.fields.documentNumberBeneficiary().valid(),
    ),
    /** What other customers get may exceed the balance: the bank itself says so. */
    amount: computed(() => {
      const { amount } = this.value();
      if (amount === null || !this.origin()) return false;
      return this.betweenOwnAccounts ? !this.explain(amount) : isWithin(amount, this.maximum());
    }),
  };

  private readonly maximum = computed(() =>
    this.betweenOwnAccounts ? OWN_ACCOUNTS_MAX_AMOUNT : this.limits()[this.currency().value],
  );

  constructor(
    protected readonly type: TransferType,
    protected readonly accounts: Signal<readonly PassiveAccount[]>,
    private readonly limits: Signal<{ PEN: number; USD: number }>,
  ) {
    super();
  }

  private explain(amount: number | null): string {
    const origin = this.origin();
    if (amount === null || !origin) return '';
    const { label_lc } = this.currency();
    if (toCents(amount) > toCents(origin.availableAmount)) return INSUFFICIENT_BALANCE;
    if (isWithin(amount, this.maximum())) return '';
    return this.betweenOwnAccounts
      ? `El monto debe ser mayor o igual a ${TRANSFER_MIN_AMOUNT} ${label_lc}`
      : `El monto debe ser entre ${TRANSFER_MIN_AMOUNT} y ${this.maximum()} ${label_lc} por operación`;
  }
}
