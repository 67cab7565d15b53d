/*
 * Lets customers pay off credit cards and loans in steps that the app calls one after another. An
 * Errands store keeps what was prepared and returns an id; the next step finds it by that id, and
 * the execution step finishes it. Money comes either through the card processor, which must
 * confirm a token, or from an account with enough balance. Amounts are whole cents inside and
 * decimals in the answers. Both ways end in pay, which books the move with the bank.
 */
import { randomUUID } from 'node:crypto';
import { refuse, type Api } from './api.ts';
import type { Bank } from './bank.ts';
import { billCard, billLoan, writeDay, writeMoment } from './debts.ts';
import { Errands } from './errands.ts';
import { addMonths, yearlyCost } from './instalments.ts';
import { toCents, toDecimal } from './money.ts';
import type { Processor } from './payment-form/processor.ts';
import { maskEmail } from './profile.ts';
import type { Customer, Loan } from './records.ts';

/** A payment that the customer has prepared. */
interface Payment {
  /** Number of the card or loan. */
  to: string;
  /** In whole cents. */
  amount: number;
  /** With the card processor. */
  sessionKey?: string;
}

/** Credit cards, by the first digits of their numbers. */
const CREDIT_BINS = ['455170', '377753', '422052'];
const DEBIT_CARD = 'Tarjeta de débito';
/**
 * This and NO_CARD are returned, not thrown, and before finish is called, so the prepared payment
 * is not finished by a failed attempt.
 */
const NO_FUNDS = { code: 116, message: 'Fondos insuficientes' };
const NO_CARD = { code: 423, message: 'El procesador no conoce la tarjeta' };

export function addPaymentEndpoints(api: Api, bank: Bank, processor: Processor): void {
  addCardPayments(api, new Errands<Payment>(bank), processor);
  // The loan list has a store of its own for visits, which hold no amount but may remember the
  // loan to be paid ahead.
  addLoanPayments(api, new Errands<{ ahead?: Loan }>(bank), new Errands<Payment>(bank), processor);
}

/** For the credit card and the Tiramo loan, from a debit card of any bank. */
function addCardPayments(api: Api, payments: Errands<Payment>, processor: Processor): void {
  const path = '/productshbk/product/payment';

  // The number may belong to a card or a loan: cards are tried first, and findLoan refuses when
  // neither matches. The errand starts with amount 0, since the customer has yet to choose how
  // much to pay.
  api.post<{ keyCard?: string; cardNumber?: string }>(`${path}/get-information`, ({ customer, body }) => {
    const number = body.keyCard ?? body.cardNumber;
    const card = customer.cards.find((one) => one.number === number);
    const bill = card ? billCard(card) : billLoan(findLoan(customer, number));
    if (!bill.debt) throw refuse(9, 'No tiene deuda pendiente');
    return {
      totalMonthPayment: toDecimal(bill.month),
      minimunMonthPayment: toDecimal(bill.minimum),
      totalDebt: toDecimal(bill.debt),
      lastDatePayment: writeDay(bill.lastDay),
      amountFee: 0,
      email: maskEmail(customer.email),
      identifierId: payments.start(customer, { to: number!, amount: 0 }),
      documentEncrypt: randomUUID(),
    };
  });

  api.post<{ identifierId: string; amount: number; email: string }>(
    `${path}/validate-process`,
    ({ customer, body }) => {
      // Only the target is taken over from the first errand. The chosen amount and the processor's
      // session go into a second one, whose id the execution step needs.
      const { to } = payments.find(customer, body.identifierId);
      const session = processor.open();
      const payment = { to, amount: toCents(body.amount), sessionKey: session.sessionKey };
      return {
        ...session,
        code: 0,
        email: body.email,
        paymentAmount: body.amount,
        identifierId: payments.start(customer, payment),
      };
    },
  );

  // Compares by prefix, so a longer number works too: "45517012" begins with "455170" and gives
  // "C". A number that matches no entry counts as debit.
  api.post<{ bin: string }>(`${path}/validate-card-bin`, ({ body }) => ({
    binType: CREDIT_BINS.some((bin) => body.bin.startsWith(bin)) ? 'C' : 'D',
  }));

  api.post<{ identifierId: string; tokenId: string }>(`${path}/execution`, ({ bank, customer, body }) => {
    const payment = payments.find(customer, body.identifierId);
    // The charge uses up the processor's session when it succeeds, so it has to come before the
    // errand is finished and the loan changed.
    if (!processor.charge(payment, body.tokenId)) return NO_CARD;
    payments.finish(customer, body.identifierId);
    const loan = customer.loans.find(({ number }) => number === payment.to);
    // Moves a loan on by one instalment. A credit card matches no loan, so here only the bank's
    // move records its payment.
    if (loan) loan.paid += 1;
    return pay(bank, DEBIT_CARD, payment);
  });
}

/** For all loans but Tiramo, from a debit card ("NBZ") or one of the customer's accounts ("AHR"). */
function addLoanPayments(
  api: Api,
  visits: Errands<{ ahead?: Loan }>,
  payments: Errands<Payment>,
  processor: Processor,
): void {
  // A customer without matching loans gets code 11 and an empty list, but still a visit. Its id is
  // what the quota and total-debt steps send back.
  const listLoans = (customer: Customer, loans: Loan[]) => ({
    code: loans.length ? 0 : 11,
    sessionId: visits.start(customer, {}),
    loansList: loans.map(describeLoan),
  });

  api.post('/product/loans/payment-information', ({ customer }) =>
    listLoans(
      customer,
      customer.loans.filter(({ kind }) => kind === 'personal'),
    ),
  );

  api.post('/product/loans/information', ({ customer }) => listLoans(customer, customer.loans));

  api.post<{ sessionId: string; identification: string }>(
    '/product/loans/quota-pending',
    ({ customer, body }) => {
      visits.find(customer, body.sessionId);
      const loan = findLoan(customer, body.identification);
      // With no instalment open, the quota is 0 and the due date is undefined, which JSON leaves
      // out. The payment is prepared with month, the same sum that the answer shows as
      // totalAmount.
      const { current, lateInterest, month, overdue, open } = billLoan(loan);
      return {
        quotaAmount: toDecimal(current?.total ?? 0),
        duePaymentDate: open[0] && writeDay(open[0].due),
        amountFee: 0,
        paymentTerms: toDecimal(lateInterest),
        totalAmount: toDecimal(month),
        numberOfDuesPending: overdue,
        email: maskEmail(customer.email),
        sessionId: payments.start(customer, { to: loan.number, amount: month }),
        hasLateFee: overdue > 0,
      };
    },
  );

  api.post<{ sessionId: string; email: string }>(
    '/product/loans/payment/validate-process',
    ({ customer, body }) => {
      // A processor session is opened even if the customer will pay from an account, because that
      // choice arrives only at execution. The amount comes from the prepared payment, not from the
      // request.
      const session = processor.open();
      const payment = { ...payments.find(customer, body.sessionId), sessionKey: session.sessionKey };
      return { ...session, code: 0, email: body.email, sessionId: payments.start(customer, payment) };
    },
  );

  api.post<{ sessionId: string; account?: string; tokenId?: string }>(
    '/product/loans/payment/execution',
    ({ bank, customer, body }) => {
      const payment = payments.find(customer, body.sessionId);
      // An account in the request decides the way of paying: without one the processor must
      // confirm the token, with one the balance must cover the amount. Both checks come before
      // anything is marked as paid.
      if (!body.account && !processor.charge(payment, body.tokenId)) return NO_CARD;
      if (body.account && !covers(customer, body.account, payment.amount)) return NO_FUNDS;
      payments.finish(customer, body.sessionId);
      findLoan(customer, payment.to).paid += 1;
      return pay(bank, body.account ?? DEBIT_CARD, payment);
    },
  );

  api.post<{ sessionId: string; identification: string }>(
    '/product/loans/payment/validate-total-debt',
    ({ customer, body }) => {
      const loan = findLoan(customer, body.identification);
      // Remembers the loan on the visit, because the execution step receives only the session id.
      // Asking about another loan in the same visit replaces it.
      visits.find(customer, body.sessionId).ahead = loan;
      const { debt, open } = billLoan(loan);
      return {
        code: 0,
        email: maskEmail(customer.email),
        totalTiramoDebt: toDecimal(debt),
        listQuotaData: open.map(({ total }) => ({ totalAmount: toDecimal(total) })),
      };
    },
  );

  api.post<{ sessionId: string; account: string; productDebtFlow: 'PT' | 'AC'; numberOfDues: number }>(
    '/product/loans/payment/execution-total-debt',
    ({ bank, customer, body }) => {
      const { ahead: loan } = visits.find(customer, body.sessionId);
      // A visit that skipped validate-total-debt has no loan to pay.
      if (!loan) throw refuse(3, 'No existe la sesión consultada.');
      // Billed afresh, so the sum follows the loan's state at this moment and not the one shown
      // earlier.
      const { debt, open } = billLoan(loan);
      // "PT" pays everything open, any other flow the first numberOfDues instalments.
      const paid = body.productDebtFlow === 'PT' ? open : open.slice(0, body.numberOfDues);
      // Compares the arrays themselves: slice makes a new one, so only "PT" takes the whole debt.
      // Two instalments of 10000 cents each paid by "AC" come to 20000.
      const amount = paid === open ? debt : paid.reduce((sum, { total }) => sum + total, 0);
      if (!covers(customer, body.account, amount)) return NO_FUNDS;
      visits.finish(customer, body.sessionId);
      loan.paid += paid.length;
      return { ...pay(bank, body.account, { to: loan.number, amount }), totalTiramoDebt: toDecimal(amount) };
    },
  );
}

/**
 * Describes a loan for the lists. Without a recorded payout date it counts back from the first due
 * date by one month plus the grace months, so a grace of 2 gives three months. The last of 12
 * instalments falls 11 months after the first. With nothing open, the first due date stands in for
 * the next one.
 */
function describeLoan(loan: Loan): object {
  const { capital, debt, month, open, overdue } = billLoan(loan);
  return {
    identification: loan.number,
    accountNumber: loan.number,
    loanNumber: loan.number,
    description: loan.name,
    loansType: loan.kind === 'tiramo' ? 'TIRAMO' : 'PRESTAMO',
    productCode: loan.prepayable ? 'LD011010' : 'LD011020',
    status: overdue ? 'OVERDUE' : 'CURRENT',
    currencySymbol: 'S/',
    deferredDuesAmount: toDecimal(month),
    totalDebtAmount: toDecimal(debt),
    numberPaidDues: loan.paid,
    paidDueAmount: loan.paid,
    paymentTime: loan.months,
    totalLoanAmount: toDecimal(loan.amount),
    capitalAmount: toDecimal(capital),
    tcea: Number(yearlyCost(loan.rate, loan.insurance).toFixed(2)),
    loanDisbursementDate: writeDay(loan.paidOut ?? addMonths(loan.firstDue, -1 - (loan.grace ?? 0))),
    expiredDate: writeDay(addMonths(loan.firstDue, loan.months - 1, loan.paymentDay)),
    paymentDueDate: writeDay(open[0]?.due ?? loan.firstDue),
  };
}

/**
 * A missing number matches no loan and is refused like an unknown one.
 */
function findLoan(customer: Customer, number?: string): Loan {
  const loan = customer.loans.find((one) => one.number === number);
  if (!loan) throw refuse(3, 'El producto no existe');
  return loan;
}

/**
 * Only accounts in soles count. An unknown number or an account in another currency gives false,
 * the same as too low a balance; a balance equal to the amount is enough.
 */
function covers(customer: Customer, number: string, amount: number): boolean {
  const account = customer.accounts.find((one) => one.number === number && one.currency === 'PEN');
  return !!account && account.balance >= amount;
}

/**
 * The move is booked first, because the transaction id is taken from the number of entries after
 * it: 42 entries give "00000042".
 */
function pay(bank: Bank, from: string, { to, amount }: Payment): object {
  const { at } = bank.move({ from, to, amount, currency: 'PEN', kind: 'payment' });
  return {
    code: 0,
    transactionId: String(bank.entries.length).padStart(8, '0'),
    transactionDate: writeMoment(new Date(at)),
    cardBrand: 'visa',
  };
}
