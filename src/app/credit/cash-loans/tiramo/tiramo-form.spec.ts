import { TestBed } from '@angular/core/testing';
import type { LoanOffer } from '@app/core/data/loan-offer';
import type { ReengagementDetail } from '@app/core/data/simulator-service';
import { TiramoForm } from './tiramo-form';

const offer = { codeProduct: '001', minimumAmount: 1500, maximumAmount: 8000, paymentDay: 5 } as LoanOffer;
const debt = { loansInformation: { minimumDisbursementAmount: 3300 } } as ReengagementDetail;

function fill(changes: Partial<LoanOffer>, amount?: number, reengagement?: ReengagementDetail): TiramoForm {
  const form = TestBed.runInInjectionContext(() => new TiramoForm({ ...offer, ...changes }, reengagement));
  if (amount !== undefined) form.fields.amount().value.set(amount);
  return form;
}

it.each([
  ['the offer itself', {}, undefined, '*El monto ingresado debe estar entre S/ 1,500 y S/ 8,000'],
  [
    'the limits of the product',
    { minimumAmountLimit: 500, maximumAmountLimit: 10_000 },
    undefined,
    '*El monto ingresado debe estar entre S/ 500 y S/ 8,000',
  ],
  ['the one amount on offer', { minimumAmount: 8000 }, undefined, '*El monto ingresado debe ser S/ 8,000'],
  ['the loan that it renews', {}, debt, '*El monto ingresado debe estar entre S/ 3,300 y S/ 8,000'],
])('an amount is limited by %s', (_, changes, reengagement, message) => {
  expect(fill(changes, undefined, reengagement).value().amount).toBe(8000);
  expect(fill(changes, 8001, reengagement).amountError().replaceAll('\u00a0', ' ')).toBe(message);
  expect(fill(changes, 8000, reengagement).amountError()).toBe('');
});

it.each([
  [5, '5'],
  [0, ''],
  [32, ''],
  [undefined, ''],
])('a payment day of %s is suggested as "%s"', (paymentDay, day) => {
  expect(fill({ paymentDay }).value().day).toBe(day);
});
