import { computed, debounced, linkedSignal, type Signal, signal } from '@angular/core';
import { form, maxLength, required, validate } from '@angular/forms/signals';
import { AppConstants } from '@app/core/constants/app-constants';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { DocumentTypes } from '@app/core/environment/document-types';
import { toCents } from '@app/shared/money/to-cents';
import { TRANSFER_MIN_AMOUNT } from '../transfer-limits';
import { currencyOf, findDocumentType, hasLength, INSUFFICIENT_BALANCE, TYPING_MS } from '../transfer-rules';
import { explainCci, requireCci } from './destination';

export const MAX_DESCRIPTION = 200;

const nobody = {
  owner: '' as '' | 'own' | 'other',
  documentTypeBeneficiary: DocumentTypes.DNI.value as string,
  documentNumberBeneficiary: '',
  beneficiaryName: '',
  beneficiaryLastName: '',
};

export type InterbankEntries = ReturnType<InterbankForm['value']>;

/** What the customer enters for a transfer to another bank, step by step, and what is wrong with it. */
export class InterbankForm {
  private readonly entries = signal({
    account: { cci: '' },
    holder: nobody,
    amount: { amount: null as number | null, email: '', description: '' },
  });

  readonly fields = form(this.entries, (path) => {
    requireCci(path.account.cci);

    const { documentNumberBeneficiary, beneficiaryName, beneficiaryLastName } = path.holder;
    required(documentNumberBeneficiary);
    hasLength(documentNumberBeneficiary, 'Deben ser', () => this.documentType().length);
    required(beneficiaryName);
    required(beneficiaryLastName);

    validate(path.amount.email, ({ value }) =>
      AppConstants.EMAIL_PATTERN.test(value()) ? undefined : { kind: 'email', message: 'Email inválido' },
    );
    maxLength(path.amount.description, MAX_DESCRIPTION);
  });

  readonly value = this.entries.asReadonly();
  readonly documentType = computed(() => findDocumentType(this.value().holder.documentTypeBeneficiary));

  /** There is no such account, says the bank. Until the customer changes it. */
  readonly isRefused = linkedSignal({ source: () => this.value().account.cci, computation: () => false });
  readonly accountError = computed(() => explainCci(this.value().account.cci, this.isRefused()));

  private readonly enteredAmount = debounced(() => this.value().amount.amount, TYPING_MS);
  readonly amountError = computed(() => this.explainAmount(this.enteredAmount.value()));

  /** Which steps are answered well enough to go on. */
  readonly complete = {
    account: computed(() => this.fields.account().valid() && !this.accountError()),
    holder: computed(() => {
      const { owner } = this.value().holder;
      return owner === 'own' || (owner === 'other' && this.fields.holder().valid());
    }),
    amount: computed(() => {
      const { amount } = this.value().amount;
      return amount !== null && !this.explainAmount(amount) && this.fields.amount().valid();
    }),
  };

  constructor(
    private readonly origin: Signal<PassiveAccount | undefined>,
    private readonly limits: Signal<{ PEN: number; USD: number }>,
  ) {}

  /** Every visit of a step begins afresh, but for the address and the message. */
  begin(step: keyof InterbankForm['complete']): void {
    const { account, holder, amount } = this.fields;
    if (step === 'account') account().reset({ cci: '' });
    if (step === 'holder') holder().reset(nobody);
    if (step === 'amount') amount.amount().reset(null);
  }

  private explainAmount(amount: number | null): string {
    const origin = this.origin();
    if (amount === null || !origin) return '';
    const { value, symbol } = currencyOf(origin);
    const limit = this.limits()[value];
    if (toCents(amount) > toCents(origin.availableAmount)) return INSUFFICIENT_BALANCE;
    if (toCents(amount) < toCents(TRANSFER_MIN_AMOUNT))
      return `El monto mínimo de transferencia es debe ser ${symbol} ${TRANSFER_MIN_AMOUNT}.`;
    return toCents(amount) > toCents(limit) ? `El límite diario de transferencia es ${symbol} ${limit}.` : '';
  }
}
