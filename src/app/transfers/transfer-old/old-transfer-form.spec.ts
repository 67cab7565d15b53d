import { ApplicationRef, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { EmptyAccount } from '@app/core/data/passive-account';
import { settings } from '@settings';
import { OldTransferForm } from './old-transfer-form';
import { OldTransferTypes } from './old-transfer-types';

const SOLES = '3406628114';
const DOLLARS = '3201145870';
const OTHER_SOLES = '3109920481';
const CLOSED = '3105518273';
const STRANGER = '3104872956';
const KNOWN_BANK = '04100312345678901234';
const UNKNOWN_BANK = '99900312345678901234';

const open = {
  ...EmptyAccount,
  codeCurrency: '001',
  availableAmount: 10_000,
  isAvailableForInterbankTransfer: true,
  isAvailableForOwnAccountsTransfer: true,
  isAvailableForOwnAccountsTransferAsDestiny: true,
  isAvailableForThirdPartiesTransfer: true,
};
const accounts = [
  { ...open, account: SOLES },
  { ...open, account: DOLLARS, codeCurrency: '002' },
  { ...open, account: OTHER_SOLES },
  { ...EmptyAccount, account: CLOSED, codeCurrency: '001', availableAmount: 10_000 },
];

async function fill(
  type: keyof typeof OldTransferTypes,
  entries: Partial<ReturnType<OldTransferForm['value']>>,
) {
  const limits = signal({ PEN: 9000, USD: 2600 });
  const findBank = async (code: string) => (code === '041' ? 'Banco Andino' : '');
  const form = TestBed.runInInjectionContext(
    () => new OldTransferForm(OldTransferTypes[type], signal(accounts), limits, findBank),
  );
  const complete = {
    originAccount: SOLES,
    destinationAccount: type === 'OTHER_BANK' ? KNOWN_BANK : STRANGER,
    documentNumberBeneficiary: '45871236',
    amount: 100,
    email: 'diego@correo.example',
  };
  form.fields().value.update((value) => ({ ...value, ...complete, ...entries }));
  await TestBed.inject(ApplicationRef).whenStable();
  return form;
}

it.each([
  ['OWN_ACCOUNTS', { destinationAccount: SOLES }, 'Debes escoger una cuenta diferente a la de origen'],
  ['OWN_ACCOUNTS', { destinationAccount: DOLLARS }, 'Debes escoger una cuenta en soles'],
  ['THIRD_PARTY', { destinationAccount: DOLLARS }, 'El nº de cuenta es tuyo. Escribe uno de otra persona.'],
  ['THIRD_PARTY', { destinationAccount: '31048' }, 'Nº de cuenta debe tener 10 caracteres numéricos'],
  ['OTHER_BANK', { destinationAccount: UNKNOWN_BANK }, 'Nº de cuenta CCI inválido'],
  [
    'OTHER_BANK',
    { destinationAccount: settings.OWN_BANK_CODE.padEnd(20, '0') },
    'No puedes realizar Transferencias interbancarias al mismo banco de origen',
  ],
  ['OWN_ACCOUNTS', { amount: 0.99 }, 'El monto debe ser mayor o igual a 1 soles por operación'],
  ['THIRD_PARTY', { amount: 9000.01 }, 'El monto debe ser entre 1 y 9000 soles por operación'],
  ['OTHER_BANK', { amount: 10_000.01 }, 'Saldo insuficiente. El monto excede tu saldo disponible'],
  ['THIRD_PARTY', { documentTypeBeneficiary: '2' }, 'Número de documento debe tener 9 caracteres numéricos'],
  ['THIRD_PARTY', { email: 'Diego@correo.example' }, 'Email inválido'],
] as const)('%s with %o: %s', async (type, entries, message) => {
  const form = await fill(type, entries);
  expect(
    form
      .fields()
      .errorSummary()
      .map((error) => error.message),
  ).toContain(message);
});

it('asks for the other person behind an account at another bank, and forgets it with another origin', async () => {
  const form = await fill('OTHER_BANK', {});
  expect(form.fields().valid()).toBe(true);
  form.fields.ownAccount().value.set(false);
  expect(form.fields().valid()).toBe(false);
  form.fields().value.update((value) => ({ ...value, beneficiaryName: 'Rosa', beneficiaryLastName: 'Vega' }));
  expect(form.fields().valid()).toBe(true);
  expect(form.toRequest()).toMatchObject({ financialInstitution: 'Banco Andino', ownAccount: false });

  form.fields.originAccount().value.set(DOLLARS);
  await TestBed.inject(ApplicationRef).whenStable();
  expect(form.toRequest()).toMatchObject({ baseCurrency: 'USD', ownAccount: true });
});

it.each([
  [SOLES, OTHER_SOLES, true],
  [CLOSED, SOLES, false],
  [SOLES, CLOSED, false],
])(
  'from %s to %s: %s, as the bank may have closed an account since it was chosen',
  async (originAccount, destinationAccount, valid) => {
    const form = await fill('OWN_ACCOUNTS', { originAccount, destinationAccount });
    expect(form.fields().valid()).toBe(valid);
  },
);
