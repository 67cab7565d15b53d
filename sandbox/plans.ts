/*
 * Turns loan terms into a plan for display: the instalments are computed once, then written out
 * with decimals for cents and text for dates.
 */
import { writeDay } from './debts.ts';
import {
  INSURANCE_RATE,
  monthlyRate,
  scheduleInstalments,
  yearlyCost,
  type LoanTerms,
} from './instalments.ts';
import { toDecimal } from './money.ts';

/** What the app shows of a loan before the customer takes it. */
export function describePlan(terms: LoanTerms) {
  const { months, rate, firstDue, insurance = INSURANCE_RATE } = terms;
  // Needs at least one instalment, since the monthly amount is read from the first.
  const dues = scheduleInstalments(terms);
  const cost = toPercent(yearlyCost(rate, insurance));
  return {
    term: months,
    amountToPayMonthly: toDecimal(dues[0].total),
    firstPaymentDateStr: writeDay(firstDue),
    tcea: cost,
    chargeRate: cost,
    tea: rate,
    tem: toPercent(monthlyRate(rate) * 100),
    rateInsuranceRelief: toPercent(insurance * 100),
    duesLoan: dues.map((due) => ({
      numberOfDues: due.number,
      expiryDateStr: writeDay(due.due),
      dueCapitalAmount: toDecimal(due.capital),
      amountReliefInsurance: toDecimal(due.insurance),
      requestedSettlementAmount: toDecimal(due.capital),
      accruedInterestAmount: toDecimal(due.interest),
      totalDueAmount: toDecimal(due.total),
    })),
  };
}

/**
 * Rounds to two decimals and returns a number, so 1.5 stays 1.5. Callers multiply fractions by 100
 * first.
 */
function toPercent(value: number): number {
  return Number(value.toFixed(2));
}
