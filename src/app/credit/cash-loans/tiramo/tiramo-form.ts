import { computed, signal, type Signal } from '@angular/core';
import { form, required, validate } from '@angular/forms/signals';
import type { LoanOffer } from '@app/core/data/loan-offer';
import type { ReengagementDetail } from '@app/core/data/simulator-service';
import { CellphoneValidator } from '@app/shared/cash-loans/cellphone-validator';
import { AmountRangeValidator } from '@app/shared/money/amount-range-validator';
import { formatAmount } from '@app/shared/money/format-amount';
import { switchesOf } from '../cash-loan';

/** From so many instalments on, the insurance of the debt can give its premiums back. */
export const MIN_TERM_WITH_RETURN = 25;

const phoneErrors: Partial<Record<string, string>> = {
  startsWithNineInvalid: 'Número de celular inválido. Debe comenzar con 9.',
  cellphoneInvalid: 'Número de celular inválido. Por favor ingrese 9 dígitos.',
  required: 'Dato obligatorio.',
};

/** What a loan may come to. What the offer does not limit further goes up to the offer itself. */
export function findLimits(offer: LoanOffer, reengagement?: ReengagementDetail) {
  const { minimumAmount, maximumAmount, minimumAmountLimit, maximumAmountLimit } = offer;
  return {
    least: reengagement?.loansInformation.minimumDisbursementAmount ?? minimumAmountLimit ?? minimumAmount,
    most: maximumAmount,
    /** What the form begins with, and names as the most. */
    offered: Math.floor(Math.min(maximumAmountLimit ?? maximumAmount, maximumAmount)),
  };
}

/** Every choice is a text, as its `select` has it. */
export interface TiramoAnswers {
  amount: number | null;
  /** Number of instalments. */
  term: string;
  day: string;
  /** Months before the first instalment. */
  grace: string;
  /** Empty to keep the number that the bank knows. */
  cellphone: string;
  /** "true" for an insurance of the debt that gives its premiums back. */
  disencumbrance: string;
}

/** The questions of the simulator. */
export class TiramoForm {
  private readonly limits;
  private readonly initial: TiramoAnswers;

  /** The customer types a new number in place of the one that the bank knows. */
  readonly showPhoneInput = signal(false);
  readonly value;
  readonly fields;

  constructor(offer: LoanOffer, reengagement: ReengagementDetail | undefined) {
    const { paymentDay = 0 } = offer;
    const isDay = Number(paymentDay) >= 1 && Number(paymentDay) <= 31;
    this.limits = findLimits(offer, reengagement);
    this.initial = {
      amount: this.limits.offered,
      term: '',
      day: isDay ? String(Number(paymentDay)) : '',
      grace: '0',
      cellphone: '',
      disencumbrance: 'false',
    };
    this.value = signal(this.initial);
    this.fields = form(this.value, (path) => {
      validate(path.amount, AmountRangeValidator(this.limits.least, this.limits.most));
      required(path.term);
      required(path.day);
      validate(path.cellphone, CellphoneValidator);
      required(path.cellphone, { when: () => this.showPhoneInput() && !!switchesOf(offer).phoneRequired });
    });
  }

  /** For the next visit. */
  reset(): void {
    this.showPhoneInput.set(false);
    this.fields().reset(this.initial);
  }

  readonly amountError = computed(() => {
    if (this.fields.amount().valid()) return '';
    const { least, offered } = this.limits;
    const [from, to] = [least, offered].map((limit) => formatAmount(limit, 'S/', 0));
    return `*El monto ingresado debe ${from === to ? `ser ${to}` : `estar entre ${from} y ${to}`}`;
  });
  readonly choiceError = computed(() => {
    if (this.fields.amount().invalid()) return '';
    if (this.fields.term().invalid()) return '*Seleccione un número de cuotas para simular';
    return this.fields.day().invalid() ? '*Seleccione el día de pago para simular' : '';
  });
  readonly phoneError: Signal<string> = computed(() => {
    const phone = this.fields.cellphone();
    return (phone.touched() && phoneErrors[phone.errors()[0]?.kind]) || '';
  });
}
