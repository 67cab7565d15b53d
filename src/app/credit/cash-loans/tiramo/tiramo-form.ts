import { computed, signal } from '@angular/core';
import { form, required, validate } from '@angular/forms/signals';
import type { LoanOffer } from '@app/core/data/loan-offer';
import type { ReengagementDetail } from '@app/core/data/simulator-service';
import { AmountRangeValidator } from '../amount-range-validator';
import { switchesOf } from '../cash-loan';
import { checkContactPhone, type ContactPhone } from '../simulator/contact-phone-component';
import { describeLimits, findLimits } from '../simulator/loan-limits';

/** From so many instalments on, the insurance of the debt can give its premiums back. */
export const MIN_TERM_WITH_RETURN = 25;

/** Every choice is a text, as its `select` has it. */
export interface TiramoAnswers {
  amount: number | null;
  /** Number of instalments. */
  term: string;
  day: string;
  /** Months before the first instalment. */
  grace: string;
  cellphone: ContactPhone;
  /** "true" for an insurance of the debt that gives its premiums back. */
  disencumbrance: string;
}

/** The questions of the simulator. */
export class TiramoForm {
  private readonly limits;
  private readonly initial: TiramoAnswers;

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
      cellphone: null,
      disencumbrance: 'false',
    };
    this.value = signal(this.initial);
    this.fields = form(this.value, (path) => {
      validate(path.amount, AmountRangeValidator(this.limits.least, this.limits.most));
      required(path.term);
      required(path.day);
      checkContactPhone(path.cellphone, switchesOf(offer));
    });
  }

  /** For the next visit. */
  reset(): void {
    this.fields().reset(this.initial);
  }

  readonly amountError = computed(() => (this.fields.amount().valid() ? '' : describeLimits(this.limits)));
  readonly choiceError = computed(() => {
    if (this.fields.amount().invalid()) return '';
    if (this.fields.term().invalid()) return '*Seleccione un número de cuotas para simular';
    return this.fields.day().invalid() ? '*Seleccione el día de pago para simular' : '';
  });
}
