import { refuse, type Api } from './api.ts';
import type { Authorizations } from './authorizations.ts';
import type { Bank } from './bank.ts';
import { sendCode } from './codes.ts';
import { writeDay } from './debts.ts';
import { toCents } from './money.ts';
import { maskMobile } from './profile.ts';
import type { Customer } from './records.ts';

/** What the authorization widget calls the increase of a credit line. */
const OPERATION = 'INCREMENTO LINEA CREDITO';

/** More credit: on the first card with a code by SMS, or on the card of a campaign with the authorization widget. */
export function addCreditLineEndpoints(api: Api, bank: Bank, authorizations: Authorizations): void {
  const path = '/hbk/promotion/incrementlinehb';
  const codes = new Map<Customer, string>();
  bank.onReset(() => codes.clear());

  api.post(`${path}/contactdataincrement`, ({ customer }) => ({
    email: customer.email || null,
    mobileNumber: maskMobile(customer.mobile) || null,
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

  api.get('/parameterhbk/get-widget-token', ({ customer }) =>
    JSON.stringify(authorizations.issue(customer, OPERATION)),
  );

  api.post<{ amount: string; structureWidget: string; extraData: string }>(
    '/creditlinehbk/increase',
    ({ customer, body }) => {
      const { credit } = JSON.parse(body.extraData) as { credit: string };
      const card = customer.cards.find(({ number }) => number === credit);
      authorizations.spend(customer, OPERATION, body.structureWidget);
      const line = toCents(Number(body.amount));
      if (!card || line <= card.line)
        return { sms: 'Tu tarjeta ya tiene esa línea de crédito.', Code: 1, message: 'Sin incremento' };
      card.line = line;
      return {
        sms: 'OK',
        html: '<p>Tu nueva línea de crédito ya está <b>disponible</b>.</p>',
        details: [
          { label: 'Tarjeta', value: `**** ${card.number.slice(-4)}` },
          { label: 'Operación', value: 'Incremento de línea' },
          { label: 'Fecha', value: writeDay(new Date()) },
        ],
      };
    },
  );
}
