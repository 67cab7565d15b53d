import { refuse, type Api } from './api.ts';
import type { Bank } from './bank.ts';
import { sendCode } from './codes.ts';
import { toCents } from './money.ts';
import { maskMobile } from './profile.ts';
import type { Customer } from './records.ts';

/** More credit on the first card, confirmed with a code by SMS. */
export function addCreditLineEndpoints(api: Api, bank: Bank): void {
  const path = '/hbk/promotion/incrementlinehb';
  const codes = new Map<Customer, string>();
  bank.onReset(() => codes.clear());

  api.post(`${path}/contactdataincrement`, ({ customer }) => ({
    email: customer.email,
    mobileNumber: maskMobile(customer.mobile),
  }));

  api.post(`${path}/sendOTP`, ({ customer }) => {
    codes.set(customer, sendCode(bank, customer));
    return { code: 1 };
  });

  api.post<{ Pin: string; AmountIncrement: number }>(
    `${path}/validateOTPlineIncrement`,
    ({ customer, body }) => {
      const [card] = customer.cards;
      const code = codes.get(customer);
      if (!card || !code || code !== body.Pin) throw refuse(711, 'Código incorrecto');
      codes.delete(customer);
      card.line = toCents(body.AmountIncrement);
      return { code: 1 };
    },
  );
}
