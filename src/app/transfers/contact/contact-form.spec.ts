import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { EmptyAccount } from '@app/core/data/passive-account';
import { ContactForm } from './contact-form';

const NO_FUNDS = 'Saldo insuficiente. El monto excede tu saldo disponible';

it.each([
  [1000, 500, ''],
  [1000, 500.01, 'Max 500 soles por operación'],
  [1000, 0.5, 'El monto debe ser mayor o igual a 1'],
  [300, 300, ''],
  [300, 600, NO_FUNDS],
  [0, 1, NO_FUNDS],
])(
  'with %d in the account, %d may go to a contact, or the customer reads why not',
  async (balance, amount, error) => {
    const accounts = signal([{ ...EmptyAccount, account: '3104872956', availableAmount: balance }]);
    const form = TestBed.runInInjectionContext(() => new ContactForm(accounts, signal(500)));
    form.fields().value.set({ originAccount: '3104872956', amount, description: '' });
    expect(form.isComplete()).toBe(!error);
    await vi.waitFor(() => expect(form.amountError()).toBe(error));
  },
);
