import { refuse, type Api } from './api.ts';
import type { Bank } from './bank.ts';
import { sendCode } from './codes.ts';
import { writeDay } from './debts.ts';
import { Errands } from './errands.ts';
import type { LoanTerms } from './instalments.ts';
import { toDecimal } from './money.ts';
import { campaignOf, findOffer } from './offers.ts';
import { describePlan } from './plans.ts';
import type { Customer } from './records.ts';

/** A plan that waits for its code. */
interface Plan {
  terms: LoanTerms;
  code?: string;
}

const PATH = '/product/rescheduling/tc';
const OFFER = '019';
const LEAST_DEBT = 50_000;

const QUESTIONS = [
  [
    '¿Por qué quieres reprogramar tu deuda?',
    'Mis ingresos bajaron',
    'Tuve un gasto imprevisto',
    'Quiero pagar menos cada mes',
  ],
  ['¿Tus ingresos son los mismos cada mes?', 'Sí, siempre', 'Cambian un poco', 'Cambian mucho'],
];

/** A card's debt in monthly instalments, confirmed with a code by SMS or e-mail. */
export function addReschedulingEndpoints(api: Api, bank: Bank): void {
  const debts = new Errands<null>(bank);
  const plans = new Errands<Plan>(bank);

  api.post<{ customerOfferReference: string }>(`${PATH}/questions-list`, ({ customer, body }) => {
    checkOffer(customer, body.customerOfferReference);
    return {
      id: `Q${customer.id}`,
      questions: QUESTIONS.map(([title, ...options], question) => ({
        questionId: `P${question + 1}`,
        title,
        options: options.map((description, index) => ({
          optionId: `P${question + 1}R${index + 1}`,
          value: String(index + 1),
          description,
        })),
      })),
    };
  });

  api.post<{ customerOfferReference: string }>(`${PATH}/consult`, ({ customer, body }) => {
    const { months } = checkOffer(customer, body.customerOfferReference);
    const [card] = customer.cards;
    if (card.used < LEAST_DEBT) return { code: 36, message: 'La deuda es menor al monto mínimo' };
    return {
      code: 0,
      reschedulingKey: debts.start(customer, null),
      debtAmount: toDecimal(card.used),
      quotas: months.map((value) => ({ value, code: `C${value}` })),
    };
  });

  api.post<{ reschedulingKey: string; codeQuota: string }>(`${PATH}/simulate`, ({ customer, body }) => {
    debts.find(customer, body.reschedulingKey);
    const { months, rate } = findOffer(customer, OFFER);
    const chosen = months.find((value) => body.codeQuota === `C${value}`);
    if (!chosen) throw refuse(32, 'No existe el id de la cuota');
    const today = new Date();
    const firstDue = new Date(today.getFullYear(), today.getMonth() + 2, 1);
    const terms = { amount: customer.cards[0].used, rate, months: chosen, firstDue, insurance: 0 };
    return { reschedulingKey: plans.start(customer, { terms }), ...describe(terms) };
  });

  api.post<{ reschedulingKey: string; actionTypeOTP: 'sms' | 'email' }>(
    `${PATH}/send-otp`,
    ({ customer, body }) => {
      plans.find(customer, body.reschedulingKey).code = sendCode(bank, customer, body.actionTypeOTP);
      return { code: 0, message: '' };
    },
  );

  api.post<{ reschedulingKey: string; pin: string }>(`${PATH}/validate-otp-execute`, ({ customer, body }) => {
    const { terms, code } = plans.find(customer, body.reschedulingKey);
    if (!code || code !== body.pin) return { code: 630, message: 'El código ingresado es incorrecto.' };
    plans.finish(customer, body.reschedulingKey);
    const offer = findOffer(customer, OFFER);
    customer.offers = customer.offers.filter((one) => one !== offer);
    // The debt stays on the card, but nothing of it is due this month.
    const { number } = customer.cards[0];
    bank.move({ from: number, to: number, amount: terms.amount, currency: 'PEN', kind: 'rescheduling' });
    return { code: 0, message: '', ...describe(terms), transactionDate: writeDay(new Date()) };
  });
}

function checkOffer(customer: Customer, reference: string) {
  const offer = findOffer(customer, OFFER);
  if (reference !== campaignOf(customer.id, OFFER)) throw refuse(30, 'La oferta no es de este cliente');
  return offer;
}

function describe(terms: LoanTerms) {
  const { amountToPayMonthly, duesLoan, firstPaymentDateStr, tcea, tea, tem } = describePlan(terms);
  return {
    totalDebtAmount: toDecimal(terms.amount),
    numberOfQuotas: terms.months,
    tem,
    tea,
    tcea,
    firstPaymentDate: firstPaymentDateStr,
    interestToPay: Number(duesLoan.reduce((sum, due) => sum + due.accruedInterestAmount, 0).toFixed(2)),
    quotaAmount: amountToPayMonthly,
  };
}
