import { explainPaidLoan, type PayableLoan } from './debt';

it.each([
  [0, 0, 'No tienes deuda'],
  [0, 3000, '¡Estás al día en tus pagos!'],
  [437.07, 3000, undefined],
  // The bank does not say how much is left in all.
  [437.07, null, undefined],
])('of a loan with %s due and %s in all, a customer who wants to pay reads %s', (due, total, title) => {
  const loan = { deferredDuesAmount: due, totalDebtAmount: total } as PayableLoan;
  expect(explainPaidLoan(loan)?.title).toBe(title);
});
