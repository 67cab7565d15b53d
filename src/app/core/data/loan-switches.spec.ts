import type { LoanOffer } from './loan-offer';
import { applyLoanSwitches, type LoanSwitchConfig } from './loan-switches';

const config: LoanSwitchConfig = {
  kwanta: {
    overRideService: true,
    kwantaAmount: { minAmount: 1000, maxAmount: 5000 },
    tinEnabled: true,
    enableWhiteListTin: true,
  },
  tiramo: {
    overRideService: true,
    tiramoAmount: { minAmount: 0, maxAmount: 20_000 },
    insuranceConfig: { isEnabled: false, isChecked: true, enableWhiteList: true },
  },
};

const merge = (codeProduct: string, minimumAmount: number, maximumAmount: number, customer = {}) =>
  applyLoanSwitches({ codeProduct, minimumAmount, maximumAmount } as LoanOffer, config, customer);

describe('an offer under the loan switches', () => {
  it.each([
    ['005', 500, 5000, { loansV1: false, minimumAmountLimit: 1000, maximumAmountLimit: 5000 }],
    ['005', 500, 5001, { loansV1: true, minimumAmountLimit: 1000, maximumAmountLimit: 5000 }],
    ['001', 300, 20_000, { loansV1: false, minimumAmountLimit: 300, maximumAmountLimit: 20_000 }],
    ['001', 900, 800, { loansV1: true }],
  ])('%s from %d to %d', (code, minimum, maximum, expected) => {
    expect(merge(code, minimum, maximum)).toMatchObject(expected);
  });

  it('gives a customer on the whitelist what others wait for', () => {
    const customer = { tinEnabled: true, insuranceLifeEnabled: true };
    expect(merge('005', 0, 2000).kwantaLoan?.tinEnabled).toBe(false);
    expect(merge('005', 0, 2000, customer).kwantaLoan?.tinEnabled).toBe(true);
    expect(merge('001', 0, 2000, customer).tiramoLoan?.insuranceConfig).toEqual({
      isEnabled: true,
      isChecked: false,
    });
  });
});
