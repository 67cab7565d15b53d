import { TestBed } from '@angular/core/testing';
import { HttpService } from '@app/core/http/http-service';
import { DeviceService } from './device-service';
import { LoanPaymentService } from './loan-payment-service';

it.each([
  [
    [
      { name: 'AC', value: 'true' },
      { name: 'PT', value: 'false' },
    ],
    ['AC'],
  ],
  [
    [
      { name: 'PT', value: 'false' },
      { name: 'PT', value: 'true' },
      { name: 'AC', value: true },
    ],
    [],
  ],
  [{ code: 1 }, []],
])('with the switches %j, a loan is paid ahead by %j', async (switches, ways) => {
  const get = async () => ({ value: JSON.stringify(switches) });
  TestBed.configureTestingModule({ providers: [{ provide: HttpService, useValue: { get } }] });
  expect(await TestBed.inject(LoanPaymentService).getEnabledAdvancePayment()).toEqual(ways);
});

it('a loan that the bank leaves the name out of is still owed', async () => {
  const query = async () => ({ code: 0, loansList: [{ accountNumber: '1', description: null }] });
  const getIP = async () => ({});
  TestBed.configureTestingModule({
    providers: [
      { provide: HttpService, useValue: { query } },
      { provide: DeviceService, useValue: { getIP } },
    ],
  });
  const { loansList } = await TestBed.inject(LoanPaymentService).getLoanInformation();
  expect(loansList).toEqual([{ accountNumber: '1', description: 'Préstamo' }]);
});

it.each([
  ['an instalment of unknown amount', [{ totalAmount: null }, { totalAmount: 1 }]],
  ['no list of instalments', null],
])('an advance with %s has no price', async (_name, listQuotaData) => {
  const query = async () => ({ code: 0, listQuotaData });
  TestBed.configureTestingModule({ providers: [{ provide: HttpService, useValue: { query } }] });
  const loan = { sessionId: '', email: '', accountNumber: '', identification: '' };
  const loans = TestBed.inject(LoanPaymentService);
  await expect(loans.validateTotalDebt({ ...loan, productDebtFlow: 'AC' })).rejects.toThrow();
  await expect(loans.validateTotalDebt({ ...loan, productDebtFlow: 'PT' })).resolves.toBeTruthy();
});
