import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { EmptyAccount } from '@app/core/data/passive-account';
import { TransferTypes } from '../transfer-types';
import { TransferForm } from './transfer-form';

const SOLES = '3104872956';
const OTHER_SOLES = '3109920481';
const DOLLARS = '3107741268';
/** By now: the customer may have chosen it before. */
const CLOSED = '3105518273';

const open = {
  ...EmptyAccount,
  codeCurrency: '001',
  availableAmount: 20_000,
  isAvailableForOwnAccountsTransfer: true,
  isAvailableForOwnAccountsTransferAsDestiny: true,
  isAvailableForThirdPartiesTransfer: true,
};
const accounts = [
  { ...open, account: SOLES, availableAmount: 1000 },
  { ...open, account: OTHER_SOLES },
  { ...open, account: DOLLARS, codeCurrency: '002' },
  { ...EmptyAccount, account: CLOSED, codeCurrency: '001', availableAmount: 20_000 },
];

function create(betweenOwnAccounts: boolean, entries: Partial<ReturnType<TransferForm['value']>>) {
  const limits = signal({ PEN: 9000, USD: 2600 });
  const type = betweenOwnAccounts ? TransferTypes.OWN_ACCOUNTS : TransferTypes.THIRD_PARTY;
  const form = TestBed.runInInjectionContext(() => new TransferForm(type, signal(accounts), limits));
  form.fields().value.update((value) => ({ ...value, ...entries }));
  return form;
}

const NO_FUNDS = 'Saldo insuficiente. El monto excede tu saldo disponible';

it.each([
  ['own', SOLES, 1000, true, ''],
  ['own', SOLES, 1000.01, false, NO_FUNDS],
  ['own', SOLES, 0.99, false, 'El monto debe ser mayor o igual a 1 soles'],
  ['own', OTHER_SOLES, 9000.01, true, ''],
  ['own', '', 10, false, ''],
  ['own', CLOSED, 10, false, ''],
  ['own', SOLES, null, false, ''],
  ['third', OTHER_SOLES, 9000, true, ''],
  ['third', OTHER_SOLES, 9000.01, false, 'El monto debe ser entre 1 y 9000 soles por operación'],
  ['third', DOLLARS, 2600.01, false, 'El monto debe ser entre 1 y 2600 dólares por operación'],
  ['third', SOLES, 1000.01, true, NO_FUNDS],
])('%s transfer from "%s" of %d', async (kind, originAccount, amount, complete, error) => {
  const form = create(kind === 'own', { originAccount, amount });
  expect(form.complete.amount()).toBe(complete);
  await vi.waitFor(() => expect(form.amountError()).toBe(error));
});

it.each([
  ['own', SOLES, OTHER_SOLES, true, ''],
  ['own', SOLES, SOLES, false, 'Debes escoger una cuenta diferente a la de origen'],
  ['own', DOLLARS, SOLES, false, 'Debes escoger una cuenta en Dólares'],
  ['own', SOLES, CLOSED, false, ''],
  ['third', '', '3201145870', true, ''],
  ['third', '', '320114587', false, ''],
  ['third', '', SOLES, false, 'El nº de cuenta destino es tuyo. Escribe uno de otra persona.'],
])('%s transfer from "%s" to "%s"', (kind, originAccount, destinationAccount, complete, error) => {
  const form = create(kind === 'own', { originAccount, destinationAccount });
  expect(form.complete.destination()).toBe(complete);
  expect(form.destinationError()).toBe(error);
});

it('measures the beneficiary document by its kind', () => {
  const entries = {
    originAccount: SOLES,
    documentTypeBeneficiary: 'C',
    documentNumberBeneficiary: '45871236',
  };
  const form = create(false, entries);
  expect(form.complete.beneficiary()).toBe(true);
  form.fields.documentTypeBeneficiary().value.set('2');
  expect(form.complete.beneficiary()).toBe(false);
  form.fields.documentNumberBeneficiary().value.set('001482936');
  expect(form.complete.beneficiary()).toBe(true);
});
