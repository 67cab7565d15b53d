import type { LoanOffer } from '@app/core/data/loan-offer';
import { EmptyAccount, type PassiveAccount } from '@app/core/data/passive-account';
import { findDestinationAccounts } from './destination-accounts';

const simple = { name: 'Ahorro Simple', value: 'AC001006', info: '' };
const salary = { name: 'Cuenta Sueldo', value: 'AC001011', info: '' };
const offer = { accountPassiveObject: [simple, [salary]] } as unknown as LoanOffer;

function account(productType: string, changes: Partial<PassiveAccount> = {}): PassiveAccount {
  return { ...EmptyAccount, productType, statusAccount: 'Activa', codeCurrency: '001', ...changes };
}

it.each([
  ['none', [], 0, true],
  ['only simple ones', [account('AC001006')], 1, true],
  ['a better one', [account('AC001006'), account('AC001011')], 2, false],
  ['one of a kind that the offer leaves out', [account('AC001002')], 0, true],
  ['one in dollars', [account('AC001011', { codeCurrency: '002' })], 0, true],
  ['a blocked one', [account('AC001011', { statusAccount: 'Bloqueada' })], 0, true],
])('with %s, the money can go to as many accounts, or to a new one', (_, accounts, count, canOpen) => {
  const { own, toOpen } = findDestinationAccounts(offer, accounts);
  expect(own).toHaveLength(count);
  expect(toOpen).toBe(canOpen ? simple : undefined);
});
