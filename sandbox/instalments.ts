/** Amounts in whole cents. */
export interface Instalment {
  number: number;
  due: Date;
  capital: number;
  interest: number;
  insurance: number;
  total: number;
}

export interface LoanTerms {
  amount: number;
  /** Yearly effective rate, in percent. */
  rate: number;
  months: number;
  firstDue: Date;
  /** Day of the month. The first month may have been too short for it. */
  paymentDay?: number;
  /** Months before the first instalment in which interest grows. */
  grace?: number;
  /** Insures the debt of a customer who dies, each month, for this share of the balance. */
  insurance?: number;
}

export const INSURANCE_RATE = 0.00066;

export function monthlyRate(yearly: number): number {
  return (1 + yearly / 100) ** (1 / 12) - 1;
}

/** What the loan costs in a year, all told, in percent. */
export function yearlyCost(rate: number, insurance = INSURANCE_RATE): number {
  return ((1 + monthlyRate(rate) + insurance) ** 12 - 1) * 100;
}

/** Equal monthly instalments. The last one takes up what rounding left over. */
export function scheduleInstalments(terms: LoanTerms): Instalment[] {
  const { amount, rate, months, firstDue, grace = 0, insurance: insuranceRate = INSURANCE_RATE } = terms;
  const interestRate = monthlyRate(rate);
  const cost = interestRate + insuranceRate;
  let balance = Math.round(amount * (1 + cost) ** grace);
  const total = Math.round((balance * cost) / (1 - (1 + cost) ** -months));
  return Array.from({ length: months }, (_, index) => {
    const interest = Math.round(balance * interestRate);
    const insurance = Math.round(balance * insuranceRate);
    const isLast = index === months - 1;
    const capital = isLast ? balance : total - interest - insurance;
    balance -= capital;
    return {
      number: index + 1,
      due: addMonths(firstDue, index, terms.paymentDay),
      capital,
      interest,
      insurance,
      total: capital + interest + insurance,
    };
  });
}

/** The same day of another month, or the one that is asked for; the last one of a month that is too short. */
export function addMonths(date: Date, months: number, day = date.getDate()): Date {
  const lastDay = new Date(date.getFullYear(), date.getMonth() + months + 1, 0).getDate();
  return new Date(date.getFullYear(), date.getMonth() + months, Math.min(day, lastDay));
}
