import { answerPaymentRefusal } from './payment-errors';

it.each([
  [400, 116, 'refused'],
  [500, 116, 'refused'],
  // Processors say so of a payment that has come twice.
  [400, 913, 'in doubt'],
  [400, 3, 'in doubt'],
])('after status %s with code %s a payment is %s', (status, code, outcome) => {
  const settle = () => answerPaymentRefusal({ status, error: { code } });
  if (outcome === 'refused') expect(settle()).toMatchObject({ code });
  else expect(settle).toThrow();
});
