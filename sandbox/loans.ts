import { refuse, type Api } from './api.ts';
import type { Authorizations } from './authorizations.ts';
import type { Bank } from './bank.ts';
import { billLoan, writeMoment } from './debts.ts';
import { Errands } from './errands.ts';
import { addMonths, INSURANCE_RATE, type LoanTerms } from './instalments.ts';
import { toCents, toDecimal } from './money.ts';
import { findOffer } from './offers.ts';
import { openAccount } from './openings.ts';
import { BANKS } from './parameters.ts';
import { describePlan } from './plans.ts';
import type { Customer, Loan } from './records.ts';
import { hash } from './savings.ts';

interface SimulationBody {
  /** "005" Kwanta, "001" Tiramo, "032" renewal of a Tiramo. */
  codeProduct: string;
  principalAmount: number;
  paymentTerm: number | string;
  /** 0 for any. */
  paymentDay: number;
  gracePeriod: number;
  insuranceReliefWithReturn: boolean;
  hasLifeInsurance?: boolean;
}

interface DisbursementBody {
  productCode: string;
  /** Empty for the promoted loan of an offer. */
  simulatorKey: string;
  /** Names the plan that the customer accepted. */
  simulatorSelectedKey: string;
  authToken: string;
  /** Hash of an account here. `cciDestination` names one at another bank. */
  accountNumber: string;
  cciDestination: string;
  transferType: 'inmediate' | 'deferred';
}

/** A loan that the customer could take. Amounts in whole cents. */
interface Simulation {
  terms: LoanTerms;
  /** Reaches the customer. */
  paidOut: number;
  /** Pays off the loan that this one renews. */
  prepaid: number;
}

interface Disbursement extends Simulation {
  number: string;
  to: string;
}

const PATH = '/financialsoffers/loans';
/** What the authorization widget calls the disbursement of each product. */
const OPERATIONS: Record<string, string> = { '005': 'KWANTA', '001': 'TIRAMO', '032': 'TIRAMO_REENGANCHE' };
const LIFE_INSURANCE = 0.012;
const DONE = { code: 0, message: '' };

export function addLoanEndpoints(api: Api, bank: Bank, authorizations: Authorizations): void {
  const simulations = new Errands<Simulation>(bank);
  addLeads(api, bank);
  addSimulations(api, simulations);
  addDisbursements(api, authorizations, simulations);
}

function addLeads(api: Api, bank: Bank): void {
  const registrations = new Errands<null>(bank);
  const leads = new Set<string>();
  bank.onReset(() => leads.clear());

  api.post(`${PATH}/pre-registerV2`, ({ customer }) => ({
    ...DONE,
    executionCode: registrations.start(customer, null),
  }));

  api.post<{ executionCode: string; codeProduct: string }>(`${PATH}/leadV2`, ({ customer, body }) => {
    registrations.find(customer, body.executionCode);
    const lead = `${customer.id} ${body.codeProduct}`;
    if (leads.has(lead)) return { code: 660, message: 'Ya existe una solicitud' };
    leads.add(lead);
    return DONE;
  });

  api.post(`${PATH}/generate-lead`, () => DONE);
}

function addSimulations(api: Api, simulations: Errands<Simulation>): void {
  for (const path of ['simulatorV2', 'tiramo/simulator']) {
    api.post<SimulationBody>(`${PATH}/${path}`, ({ customer, body }) => {
      const offer = findOffer(customer, body.codeProduct);
      const asked = toCents(body.principalAmount);
      if (asked > offer.maximum) return { code: 624, message: 'El monto supera el límite de tu oferta.' };
      const prime = body.hasLifeInsurance ? Math.round(asked * LIFE_INSURANCE) : 0;
      const prepaid = body.codeProduct === '032' ? billLoan(findTiramo(customer)).debt : 0;
      const paymentDay = body.paymentDay || new Date().getDate();
      const terms = {
        amount: asked + prime,
        rate: offer.rate,
        months: Number(body.paymentTerm),
        // Next month, or after the months of grace.
        firstDue: addMonths(new Date(), 1 + body.gracePeriod, paymentDay),
        paymentDay,
        grace: body.gracePeriod,
        insurance: INSURANCE_RATE * (body.insuranceReliefWithReturn ? 2 : 1),
      };
      const simulation = { terms, paidOut: asked - prepaid, prepaid };
      const hashCode = simulations.start(customer, simulation);
      return {
        ...DONE,
        hashCode,
        amount: toDecimal(simulation.paidOut),
        contractedAmount: toDecimal(terms.amount),
        prime: toDecimal(prime),
        loanSimulator: [{ hashCode: hash(hashCode), ...describePlan(terms) }],
      };
    });
  }

  api.post<{ codeProduct: string }>(`${PATH}/installments-by-amountsv2`, ({ customer, body }) => ({
    months: findOffer(customer, body.codeProduct).months,
  }));

  api.post(`${PATH}/tiramo/retrieve-insurance`, () => DONE);

  // Whether money can reach the account at once.
  api.post<{ IBAN: string }>(`${PATH}/financial-entity-info`, ({ body }) =>
    BANKS.some(({ code }) => body.IBAN.startsWith(code))
      ? DONE
      : { code: 730, message: 'La cuenta no existe' },
  );

  api.post(`${PATH}/reengagementtiramo/detail-debt`, ({ customer }) => {
    const loan = findTiramo(customer);
    const { capital, current, debt, lateInterest, open } = billLoan(loan);
    return {
      ...DONE,
      loansInformation: {
        originLoan: '2',
        originalAmount: toDecimal(loan.amount),
        paidDueAmount: loan.paid,
        numberOfDues: loan.months,
        deferredDuesAmount: toDecimal(open[0].total),
        capital: toDecimal(capital),
        interest: toDecimal((current?.interest ?? 0) + lateInterest),
        insurance: toDecimal(current?.insurance ?? 0),
        balanceInFavor: 0,
        totalTiramoDebt: toDecimal(debt),
        minimumDisbursementAmount: Math.ceil(toDecimal(debt) / 100) * 100 + 500,
      },
    };
  });
}

function addDisbursements(api: Api, authorizations: Authorizations, simulations: Errands<Simulation>): void {
  /** Tiramo loans that are approved and wait for their transfer. */
  const approved = new WeakMap<Customer, Disbursement>();

  api.post<{ productCode: string }>(`${PATH}/widgettoken`, ({ customer, body }) =>
    authorizations.issue(customer, OPERATIONS[body.productCode]),
  );

  api.post<DisbursementBody & { productIdentification: string }>(
    `${PATH}/save-accountV2`,
    ({ bank, customer, body }) => {
      authorizations.check(customer, OPERATIONS[body.productCode], body.authToken);
      const { number, cci } = body.cciDestination
        ? { number: '', cci: body.cciDestination }
        : openAccount(bank, customer, body.productIdentification, 'PEN');
      return {
        ...DONE,
        accountNumber: number,
        interbankAccountCode: cci,
        hashAccountNumber: hash(number),
        hashInterbankAccountCode: hash(cci),
        sessionId: body.simulatorKey,
      };
    },
  );

  /** Uses up authorization, simulation and offer, so that no loan is paid out twice. */
  const approve = (bank: Bank, customer: Customer, body: DisbursementBody) => {
    const account = customer.accounts.find(({ number }) => hash(number) === body.accountNumber);
    const to = body.cciDestination || account?.number;
    if (!to) throw refuse(28, 'La cuenta de destino no existe');
    if (body.simulatorKey && body.simulatorSelectedKey !== hash(body.simulatorKey))
      throw refuse(3, 'El plan elegido no es de esta simulación');
    const offer = findOffer(customer, body.productCode);
    authorizations.spend(customer, OPERATIONS[body.productCode], body.authToken);
    const simulation = body.simulatorKey
      ? simulations.finish(customer, body.simulatorKey)
      : { terms: offer.promotion!, paidOut: offer.promotion!.amount, prepaid: 0 };
    customer.offers = customer.offers.filter((one) => one !== offer);
    const loan = { ...simulation, to, number: String(70_040_000 + bank.entries.length).padStart(10, '0') };
    const answer = {
      ...DONE,
      disbursementDate: writeMoment(new Date()),
      transactionalSerialNumber: loan.number,
      transferType: body.transferType === 'deferred' ? 'Diferida' : 'Inmediata',
      totalTiramoDebt: toDecimal(loan.prepaid),
    };
    return { loan, answer };
  };

  const payOut = (bank: Bank, from: string, { to, paidOut }: Disbursement) =>
    bank.move({ from, to, amount: paidOut, currency: 'PEN', kind: 'loan' });

  api.post<DisbursementBody>(`${PATH}/disbursement-automaticV2`, ({ bank, customer, body }) => {
    const { loan, answer } = approve(bank, customer, body);
    payOut(bank, customer.cards[0].number, loan);
    return answer;
  });

  for (const path of ['tiramo/disbursement-automatic', 'reengagementtiramo/disbursement']) {
    api.post<DisbursementBody>(`${PATH}/${path}`, ({ bank, customer, body }) => {
      const { loan, answer } = approve(bank, customer, body);
      approved.set(customer, loan);
      return answer;
    });
  }

  const findApproved = (customer: Customer): Disbursement => {
    const loan = approved.get(customer);
    if (!loan) throw refuse(3, 'No hay un desembolso en curso');
    return loan;
  };

  api.post(`${PATH}/reengagementtiramo/cancel-previous-loan`, ({ bank, customer }) => {
    findApproved(customer);
    const previous = findTiramo(customer);
    const amount = billLoan(previous).debt;
    bank.move({ from: 'Tiramo', to: previous.number, amount, currency: 'PEN', kind: 'payment' });
    previous.paid = previous.months;
    return DONE;
  });

  for (const path of ['tiramo/transfer-loan', 'reengagementtiramo/transfer-loan']) {
    api.post(`${PATH}/${path}`, ({ bank, customer }) => {
      const loan = findApproved(customer);
      approved.delete(customer);
      payOut(bank, 'Tiramo', loan);
      const { number, terms } = loan;
      customer.loans.push({
        ...terms,
        number,
        name: 'Tiramo',
        kind: 'tiramo',
        prepayable: false,
        paid: 0,
        paidOut: new Date(),
      });
      return DONE;
    });
  }
}

/** The loan that a renewal pays off. */
function findTiramo({ loans }: Customer): Loan {
  const loan = loans.find(({ kind, paid, months }) => kind === 'tiramo' && paid < months);
  if (!loan) throw refuse(11, 'No tienes un Tiramo vigente');
  return loan;
}
