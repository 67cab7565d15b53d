import { explainPaidLoan, type PayableLoan, toLoanDebt } from './debt';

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

it.each([
  [0, 12, 'Cuota 0 de 12'],
  [null, 12, 'Cuota'],
  [3, undefined, 'Cuota'],
])('of a loan with %s of %s instalments paid, the list says "%s"', (numberPaidDues, paymentTime, dues) => {
  expect(toLoanDebt({ numberPaidDues, paymentTime } as PayableLoan).dues).toBe(dues);
});
