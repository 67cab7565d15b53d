import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { EmptyAccount } from '@app/core/data/passive-account';
import { type InterbankEntries, InterbankForm } from './interbank-form';

const soles = { ...EmptyAccount, codeCurrency: '001', availableAmount: 50_000 };
const dollars = { ...EmptyAccount, codeCurrency: '002', availableAmount: 50_000 };
const poor = { ...soles, availableAmount: 300 };

function create(
  entries: { [Step in keyof InterbankEntries]?: Partial<InterbankEntries[Step]> },
  origin = soles,
) {
  const limits = signal({ PEN: 30_000, USD: 10_000 });
  const form = TestBed.runInInjectionContext(() => new InterbankForm(signal(origin), limits));
  form.fields().value.update(({ account, holder, amount }) => ({
    account: { ...account, ...entries.account },
    holder: { ...holder, ...entries.holder },
    amount: { ...amount, ...entries.amount },
  }));
  return form;
}

it.each([
  [soles, 30_000, ''],
  [soles, 30_000.01, 'El límite diario de transferencia es S/ 30000.'],
  [dollars, 10_000.01, 'El límite diario de transferencia es $ 10000.'],
  [soles, 0.99, 'El monto mínimo de transferencia es debe ser S/ 1.'],
  [poor, 300, ''],
  [poor, 40_000, 'Saldo insuficiente. El monto excede tu saldo disponible'],
])('of %o, %d may go to another bank, or the customer reads why not', async (origin, amount, error) => {
  const form = create({ amount: { amount, email: 'ana@correo.example' } }, origin);
  expect(form.complete.amount()).toBe(!error);
  await vi.waitFor(() => expect(form.amountError()).toBe(error));
});

it('asks for the whole of another person, and for nothing of the customer', () => {
  const martin = {
    owner: 'other' as const,
    documentNumberBeneficiary: '40125873',
    beneficiaryName: 'Martín',
    beneficiaryLastName: 'Salazar',
  };
  expect(create({}).complete.holder()).toBe(false);
  expect(create({ holder: { owner: 'own' } }).complete.holder()).toBe(true);
  expect(create({ holder: martin }).complete.holder()).toBe(true);
  expect(create({ holder: { ...martin, beneficiaryLastName: '' } }).complete.holder()).toBe(false);
  expect(create({ holder: { ...martin, documentTypeBeneficiary: '2' } }).complete.holder()).toBe(false);
});
