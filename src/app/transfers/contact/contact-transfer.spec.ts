import { EmptyAccount } from '@app/core/data/passive-account';
import { agree, describeContactTransfer } from './contact-transfer';

it('names the costs of a transfer in its own currency', () => {
  const transfer = {
    receiver: { name: 'MARTÍN SALAZAR', phoneNumber: '940125873', banks: [], sessionKey: '' },
    bank: { code: '041', name: 'Banco Andar', shortName: 'Andar' },
    origin: { ...EmptyAccount, codeCurrency: '002' },
    amount: 100,
    description: '',
  };
  const answer = { code: 0, acccessToken: '', sessionKey: '', itfAmount: 0.05, commisionAmount: 2.5 };
  const customer = { userId: '45871236', deviceType: 'mobile', date: '2026-05-14T15:42:18.000Z' };
  expect(describeContactTransfer(agree(transfer, answer), customer)).toMatchObject({
    'S.Monto en dólares': '$ 100.00',
    'S.ITF en dólares': '$ 0.05',
    'S.Comisión en dólares': '$ 2.50',
  });
});
