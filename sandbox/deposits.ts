import type { Api } from './api.ts';
import { writeDay } from './debts.ts';
import { toDecimal } from './money.ts';
import type { Deposit } from './records.ts';

const YEAR = 360;

export function addDepositEndpoints(api: Api): void {
  api.get('/productshbk/passive/investment/list-deposits', ({ customer }) => ({
    code: 0,
    data: customer.deposits.map(describeDeposit),
  }));
}

function describeDeposit({ number, kind, currency, amount, rate, days, opened }: Deposit): object {
  const interest = Math.round(amount * ((1 + rate / 100) ** (days / YEAR) - 1));
  const end = new Date(opened);
  end.setDate(end.getDate() + days);
  return {
    accountNumber: number,
    productType: kind,
    accountType: kind,
    baseCurrency: currency,
    grossAmount: toDecimal(amount),
    interest: toDecimal(interest),
    principalAmount: toDecimal(amount + interest),
    numberOfDays: `${days} días`,
    openingDate: writeDay(opened),
    expirationDate: writeDay(end),
    isRenewal: kind === 'Tradicional',
    trea: rate.toFixed(2),
  };
}
