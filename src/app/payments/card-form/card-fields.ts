import { signal, type WritableSignal } from '@angular/core';
import { firstValueFrom, from, timeout } from 'rxjs';
import { Environment } from '@app/core/environment/environment';
import { ANSWER_LIMIT_MS } from '@app/core/http/http-service';
import type { CardPayment } from './card-payment';
import { type FieldError, loadPayform, type Payform, type PayformField } from './payform';

/** How the processor draws its fields. */
const STYLE = {
  base: {
    color: '#666666',
    fontWeight: 500,
    fontFamily: "'Montserrat', sans-serif",
    fontSmoothing: 'antialiased',
    placeholder: { color: '#999999' },
    autofill: { color: '#e39f48' },
  },
  invalid: { color: '#E25950', placeholder: { color: '#FFCCA5' } },
};
const FONT_REM = 13.5 / 16;
/** As a share of the screen's width: the whole number of a card fits. */
const MOST_FONT = 0.055;

/** The processor's fields in a form of the app's, and what is wrong with them. */
export class CardFields {
  private payform?: Payform;
  private fields: Promise<PayformField>[] = [];

  readonly ready = signal(false);
  readonly numberError = signal('');
  readonly expiryError = signal('');
  readonly cvvError = signal('');

  /** Fills the elements "payment-card-number", "payment-card-expiry" and "payment-card-cvv". */
  async create({ session, amount }: CardPayment, checkBin: (bin: string) => void): Promise<void> {
    const payform = (this.payform = await loadPayform());
    const { CHANNEL, LANGUAGE, FONT } = Environment.PAYMENTS_CONFIG;
    payform.setConfiguration({
      sessionkey: session.sessionKey,
      channel: CHANNEL,
      merchantid: session.merchantId,
      purchasenumber: String(session.operationNumber),
      amount: String(amount),
      language: LANGUAGE,
      font: FONT,
    });
    // They know nothing of the text size that the customer has set.
    const rem = parseFloat(getComputedStyle(document.documentElement).fontSize);
    const fontSize = `${Math.min(rem * FONT_REM, innerWidth * MOST_FONT)}px`;
    const style = { ...STYLE, base: { ...STYLE.base, fontSize } };
    const create = (kind: string, place: string, placeholder: string) =>
      payform.createElement(kind, { style, placeholder }, `payment-card-${place}`);
    this.fields = [
      create('card-number', 'number', 'Número de tarjeta de débito'),
      create('card-expiry', 'expiry', 'MM/AA'),
      create('card-cvc', 'cvv', 'CVV'),
    ];
    const [number, expiry, cvv] = await Promise.all(this.fields);
    number.on('change', showIn(this.numberError, 'invalid_number'));
    number.on('bin', checkBin);
    expiry.on('change', showIn(this.expiryError, 'invalid_expiry'));
    cvv.on('change', showIn(this.cvvError, 'invalid_cvc'));
    this.ready.set(true);
  }

  /** Stands for the card in one payment. Fails with the processor's own text, if it has one. */
  async createToken(owner: { name: string; lastName: string; email: string }): Promise<string> {
    const options = { currencyConversion: false, installment: 0, alias: 'KS' };
    const answer = from(this.payform!.createToken(this.fields, { ...owner, ...options }));
    return (await firstValueFrom(answer.pipe(timeout(ANSWER_LIMIT_MS)))).transactionToken;
  }
}

function showIn(message: WritableSignal<string>, code: string): (errors: FieldError[]) => void {
  return ([error]) => message.set(error?.code === code ? error.message : '');
}
