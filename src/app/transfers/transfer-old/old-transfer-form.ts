import { computed, debounced, effect, linkedSignal, resource, type Signal, signal } from '@angular/core';
import { form, hidden, required, validate } from '@angular/forms/signals';
import { AppConstants } from '@app/core/constants/app-constants';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { DocumentTypes } from '@app/core/environment/document-types';
import { toCents } from '@app/shared/money/to-cents';
import { settings } from '@settings';
import { AccountsForm } from '../accounts-form';
import { TRANSFER_MIN_AMOUNT } from '../transfer-limits';
import {
  canReceive,
  findDocumentType,
  hasLength,
  INSUFFICIENT_BALANCE,
  isWithin,
  TYPING_MS,
} from '../transfer-rules';
import type { LegacyTransferRequest } from '../transfer-service';
import { type OldTransferType, OldTransferTypes } from './old-transfer-types';

const { EMAIL_PATTERN, PHONE_NUMBER_LENGTH } = AppConstants;

/** What the customer enters in the older form, and what is wrong with it. */
export class OldTransferForm extends AccountsForm {
  private readonly entries = signal({
    originAccount: '',
    destinationAccount: '',
    ownAccount: true,
    beneficiaryName: '',
    beneficiaryLastName: '',
    documentTypeBeneficiary: DocumentTypes.DNI.value,
    documentNumberBeneficiary: '',
    beneficiaryPhoneNumber: '',
    amount: null as number | null,
    description: '',
    email: '',
  });

  readonly fields = form(this.entries, (path) => {
    // Since they were chosen, the bank may have closed accounts to transfers.
    validate(path.originAccount, () => (this.origin() ? undefined : { kind: 'account' }));
    required(path.destinationAccount);
    validate(path.destinationAccount, () =>
      this.betweenOwnAccounts && !canReceive(this.destination()) ? { kind: 'account' } : undefined,
    );
    hasLength(path.destinationAccount, 'Nº de cuenta debe tener', () => this.type.destinationLength);
    validate(path.destinationAccount, () => toError(this.destinationError()));
    validate(path.destinationAccount, () =>
      this.toOtherBank && !this.bankName() ? { kind: 'bank' } : undefined,
    );

    for (const field of [path.beneficiaryName, path.beneficiaryLastName, path.beneficiaryPhoneNumber]) {
      hidden(field, { when: () => !this.toOtherBank || this.ownAccount() });
    }
    required(path.beneficiaryName);
    required(path.beneficiaryLastName);
    hasLength(path.beneficiaryPhoneNumber, 'Número de teléfono debe tener', () => PHONE_NUMBER_LENGTH);
    hidden(path.documentNumberBeneficiary, { when: () => this.ownAccount() });
    required(path.documentNumberBeneficiary);
    hasLength(
      path.documentNumberBeneficiary,
      'Número de documento debe tener',
      () => this.documentType().length,
    );

    required(path.amount);
    validate(path.amount, ({ value }) => toError(this.explainAmount(value())));
    validate(path.email, ({ value }) =>
      EMAIL_PATTERN.test(value()) ? undefined : toError('Email inválido'),
    );
  });

  readonly value = this.entries.asReadonly();
  /** The destination is the customer's own. */
  readonly ownAccount = computed(
    () => this.betweenOwnAccounts || (this.toOtherBank && this.value().ownAccount),
  );
  readonly documentType = computed(() => findDocumentType(this.value().documentTypeBeneficiary));

  /** The bank behind an interbank code, once that is complete. */
  readonly bank = resource({
    params: () => {
      const { destinationAccount } = this.value();
      const complete = this.toOtherBank && destinationAccount.length === this.type.destinationLength;
      return complete ? destinationAccount.slice(0, 3) : undefined;
    },
    loader: ({ params }) => this.findBank(params),
  });
  readonly bankName = computed(() => (this.bank.hasValue() ? this.bank.value() : ''));

  readonly destinationError = computed(() => {
    const { originAccount, destinationAccount } = this.value();
    const [origin, destination] = [this.origin(), this.destination()];
    if (!destinationAccount) return '';
    if (destinationAccount === originAccount) return 'Debes escoger una cuenta diferente a la de origen';
    if (this.toOtherBank) {
      if (destinationAccount.slice(0, 3) === settings.OWN_BANK_CODE)
        return 'No puedes realizar Transferencias interbancarias al mismo banco de origen';
      const isLookedUp = this.bank.hasValue() || !!this.bank.error();
      return isLookedUp && !this.bankName() ? 'Nº de cuenta CCI inválido' : '';
    }
    if (!this.betweenOwnAccounts)
      return destination ? 'El nº de cuenta es tuyo. Escribe uno de otra persona.' : '';
    return !origin || !destination || origin.codeCurrency === destination.codeCurrency
      ? ''
      : `Debes escoger una cuenta en ${this.currency().label_lc}`;
  });

  /** What the bank says of the amount, until the customer changes it or asks again. */
  readonly refusedAmount = linkedSignal({ source: () => this.value().amount, computation: () => '' });
  private readonly enteredAmount = debounced(() => this.value().amount, TYPING_MS);
  readonly amountError = computed(
    () => this.refusedAmount() || this.explainAmount(this.enteredAmount.value()),
  );

  constructor(
    protected readonly type: OldTransferType,
    protected readonly accounts: Signal<readonly PassiveAccount[]>,
    private readonly limits: Signal<{ PEN: number; USD: number }>,
    private readonly findBank: (code: string) => Promise<string>,
  ) {
    super();
    // Another account to pay from begins with the usual answer, which is the only one for severance pay.
    effect(() => {
      if (this.fields.originAccount().value()) this.fields.ownAccount().value.set(true);
    });
  }

  get toOtherBank(): boolean {
    return this.type === OldTransferTypes.OTHER_BANK;
  }

  toRequest(): LegacyTransferRequest {
    const entries = this.value();
    return {
      baseCurrency: this.currency().value,
      amount: entries.amount,
      originAccount: entries.originAccount,
      destinationAccount: entries.destinationAccount,
      financialInstitution: this.bankName() || null,
      ownAccount: this.ownAccount(),
      name: null,
      lastName: null,
      documentType: DocumentTypes.DNI.value,
      documentNumber: null,
      beneficiaryName: entries.beneficiaryName || null,
      beneficiaryLastName: entries.beneficiaryLastName || null,
      documentTypeBeneficiary: entries.documentTypeBeneficiary,
      documentNumberBeneficiary: entries.documentNumberBeneficiary || null,
      beneficiaryPhoneNumber: entries.beneficiaryPhoneNumber || null,
      phoneNumber: null,
      description: entries.description || null,
      email: entries.email,
    };
  }

  private explainAmount(amount: number | null): string {
    const origin = this.origin();
    if (amount === null || !origin) return '';
    const { value, label_lc } = this.currency();
    const maximum = this.betweenOwnAccounts ? Infinity : this.limits()[value];
    if (toCents(amount) > toCents(origin.availableAmount)) return INSUFFICIENT_BALANCE;
    if (isWithin(amount, maximum)) return '';
    const range = this.betweenOwnAccounts
      ? `mayor o igual a ${TRANSFER_MIN_AMOUNT}`
      : `entre ${TRANSFER_MIN_AMOUNT} y ${maximum}`;
    return `El monto debe ser ${range} ${label_lc} por operación`;
  }
}

function toError(message: string) {
  return message ? { kind: 'entry', message } : undefined;
}
