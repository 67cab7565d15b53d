import { answerRefusal } from '@app/core/http/refusal';
import { answerPaymentRefusal } from './payment-errors';

it.each([
  [400, 116, 'refused', 'refused'],
  [400, '116', 'refused', 'refused'],
  [400, 3, 'refused', 'in doubt'],
  [400, undefined, 'in doubt', 'in doubt'],
  [504, 116, 'in doubt', 'in doubt'],
  [0, undefined, 'in doubt', 'in doubt'],
])('after status %s with code %s an operation is %s, a payment %s', (status, code, operation, payment) => {
  const settle = (read: (failure: unknown) => object) => {
    try {
      return read({ status, error: { code } }) && 'refused';
    } catch {
      return 'in doubt';
    }
  };
  expect(settle(answerRefusal)).toBe(operation);
  expect(settle(answerPaymentRefusal)).toBe(payment);
});
