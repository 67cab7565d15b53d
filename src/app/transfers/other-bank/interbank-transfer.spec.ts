import { EmptyAccount } from '@app/core/data/passive-account';
import type { UserProfile } from '@app/core/data/user-profile';
import type { TransferWidgetTokenResponse } from '../transfer-service';
import type { Holder } from './destination';
import type { InterbankEntries } from './interbank-form';
import { complete, describeInterbankTransfer, settle } from './interbank-transfer';

const customer = {
  names: 'ANA LUCÍA',
  lastName: 'QUISPE',
  documentType: 'C',
  documentNumber: '45871236',
} as UserProfile;
const nora = { name: 'NORA VERA', documentType: 'C', documentNumber: '56789012', detailKey: 'key' };
const ana = { ...nora, name: 'ANA LUCÍA QUISPE', documentNumber: customer.documentNumber };

/** On the form, somebody else is named: what counts only where the bank names nobody. */
function transfer(isDeferred: boolean, holder?: Holder, owner: 'own' | 'other' = 'other') {
  const entries: InterbankEntries = {
    account: { cci: '' },
    holder: {
      owner,
      documentTypeBeneficiary: '2',
      documentNumberBeneficiary: '001482936',
      beneficiaryName: 'Diego',
      beneficiaryLastName: 'Flores',
    },
    amount: { amount: 100, email: 'ana@correo.example', description: '' },
  };
  const destination = { cci: '04100312345678901234', holder };
  return settle(entries, { origin: EmptyAccount, destination, customer, isDeferred });
}

it.each([
  ['at once', false, nora, undefined, 'NORA VERA', '56789012', false, 'key'],
  ['within days', true, nora, undefined, 'NORA VERA', '56789012', false, undefined],
  ['within days to oneself', true, ana, undefined, 'ANA LUCÍA QUISPE', '45871236', true, undefined],
  [
    'to whom the customer names',
    true,
    undefined,
    'other' as const,
    'Diego Flores',
    '001482936',
    false,
    undefined,
  ],
  [
    'to oneself, as one says',
    true,
    undefined,
    'own' as const,
    'ANA LUCÍA QUISPE',
    '45871236',
    true,
    undefined,
  ],
])('goes %s', (_, isDeferred, holder, owner, name, document, ownAccount, receiverDetailKey) => {
  const { beneficiary, request } = transfer(isDeferred, holder, owner);
  expect(beneficiary).toBe(name);
  expect(request).toMatchObject({ documentNumberBeneficiary: document, ownAccount });
  expect(request.receiverDetailKey).toBe(receiverDetailKey);
});

it('shows the receiver whom the bank names last, and tells the authorization server which way the money goes', () => {
  const common = { userId: '45871236', deviceType: 'desktop' };
  const answer = {
    sameCustomerFlag: true,
    receiverCustomerName: 'NORA VERA DE LEÓN',
    receiverBankName: 'Andino',
  };
  const immediate = complete(transfer(false, nora), answer as TransferWidgetTokenResponse, '');
  expect(describeInterbankTransfer(immediate, common)).toMatchObject({
    'S.Destinatario': 'NORA VERA DE LEÓN',
    'S.Riraz': 'ANDINO',
    'TRNFRS.transferType': '01',
    'TRNFRS.transferSubTypeCode': '02',
    'TRNFRS.transferenciaOpcion': '04',
  });
  const deferred = complete(transfer(true), {} as TransferWidgetTokenResponse, 'Banco Andino del Sur');
  expect(describeInterbankTransfer(deferred, common)).toMatchObject({
    'S.Destinatario': 'Diego Flores',
    'S.Riraz': 'Banco Andino del Sur',
    'TRNFRS.transferType': '02',
    'TRNFRS.transferSubTypeCode': '01',
    'TRNFRS.transferenciaOpcion': '04',
  });
});
