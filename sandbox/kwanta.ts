import type { Api } from './api.ts';
import type { Bank } from './bank.ts';
import { sendCode } from './codes.ts';
import { Errands } from './errands.ts';
import { addMonths, type LoanTerms } from './instalments.ts';
import { toCents, toDecimal } from './money.ts';
import { findOffer } from './offers.ts';
import { openAccount } from './openings.ts';
import { describePlan } from './plans.ts';
import { maskEmail, maskMobile } from './profile.ts';

/** A ready-made offer, and the code that the customer got to confirm it. */
interface ReadyMade {
  terms: LoanTerms;
  code?: string;
  attempts: number;
}

const PATH = '/financialsoffers/kwanta';

/** Shares of the offered amount, each with its number of instalments. */
const TILES = [
  { share: 1, months: 24 },
  { share: 0.6, months: 18 },
  { share: 0.3, months: 12 },
];

const REASONS = [
  'El monto no me alcanza',
  'La cuota es muy alta',
  'No lo necesito por ahora',
  'Otro motivo, cuéntanos',
];

/** Kwanta in its ready-made form, confirmed with a code by SMS. */
export function addKwantaEndpoints(api: Api, bank: Bank): void {
  const offers = new Errands<ReadyMade>(bank);

  api.post<{ effectiveLine: number }>(`${PATH}/promotionalsV2`, ({ customer, body }) => {
    const { rate } = findOffer(customer, '005');
    return TILES.map(({ share, months }, index) => {
      const amount = toCents(Math.floor((body.effectiveLine * share) / 100) * 100);
      const terms = { amount, months, rate, firstDue: addMonths(new Date(), 1) };
      const { amountToPayMonthly, firstPaymentDateStr, tcea } = describePlan(terms);
      return {
        amount: toDecimal(amount),
        months,
        recomended: index === 0,
        hashCode: offers.start(customer, { terms, attempts: 0 }),
        amountFee: amountToPayMonthly,
        tcea,
        paymentNextDate: firstPaymentDateStr,
      };
    });
  });

  api.post<{ hashCode: string }>(`${PATH}/contact-dataV2`, ({ customer, body }) => {
    offers.find(customer, body.hashCode);
    return {
      email: maskEmail(customer.email),
      mobileNumber: maskMobile(customer.mobile),
      hashCode: body.hashCode,
    };
  });

  api.post<{ hashCode: string }>(`${PATH}/send-smsV2`, ({ bank, customer, body }) => {
    offers.find(customer, body.hashCode).code = sendCode(bank, customer);
    return { code: 0 };
  });

  api.post<{ hashCode: string; pinSms: string }>(
    `${PATH}/register-requisitionV2`,
    ({ bank, customer, body }) => {
      const offer = offers.find(customer, body.hashCode);
      offer.attempts += 1;
      const counts = { countNumber: offer.attempts, maxNumberAttemps: 3 };
      if (!offer.code || offer.code !== body.pinSms || offer.attempts > counts.maxNumberAttemps)
        return { code: 620, message: 'El código es incorrecto.', ...counts };
      offers.finish(customer, body.hashCode);
      const account =
        customer.accounts.find(({ currency, kind }) => currency === 'PEN' && kind === 'saving') ??
        openAccount(bank, customer, 'AC001006', 'PEN');
      const { amount } = offer.terms;
      bank.move({
        from: customer.cards[0].number,
        to: account.number,
        amount,
        currency: 'PEN',
        kind: 'loan',
      });
      customer.offers = customer.offers.filter(({ product }) => product !== 'KWANTA');
      return { code: 0, message: '', ...counts };
    },
  );

  api.post(`${PATH}/qualification/list`, () => ({
    questions: [
      {
        title: '¿No te convence ninguno?',
        description: 'Cuéntanos por qué y mejoraremos nuestras ofertas.',
        options: REASONS.map((description, index) => ({
          value: index + 1,
          description,
          sequenceNumber: index + 1,
        })),
      },
    ],
  }));

  api.post(`${PATH}/qualification/save`, () => ({ code: 0 }));
}
