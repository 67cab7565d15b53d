import { EmptyAccount } from '@app/core/data/passive-account';
import { describeTransfer, type SettledTransfer } from './settled-transfer';

const common = { userId: '45871236', deviceType: 'desktop', date: '2026-05-14T15:42:18.000Z' };

function rowsFor(baseCurrency: string, benefits: string, beneficiary?: SettledTransfer['beneficiary']) {
  const request = {
    baseCurrency,
    amount: 100,
    originAccount: '3104872956',
    destinationAccount: '3201145870',
    description: null,
    email: null,
  };
  const names = { beneficiaryName: '', symbol: '$', itf: 0 };
  return describeTransfer({ request, origin: { ...EmptyAccount, benefits }, beneficiary, ...names }, common);
}

it('tells the authorization server which way the money goes', () => {
  expect(rowsFor('PEN', 'CTS')).toMatchObject({
    'TRNFRS.transferTypeCts': '01',
    'TRNFRS.origenCuentaTipo': '02',
    'TRNFRS.transferenciaOpcion': '01',
    'TRNFRS.beneficiarioCuenta': '3104872956',
    'TRNFRS.beneficiarioDoc': '',
  });
  const martin = { documentTypeBeneficiary: 'C', documentNumberBeneficiary: '40125873' };
  expect(rowsFor('PEN', 'CTS', martin)).toMatchObject({
    'TRNFRS.transferTypeCts': '02',
    'TRNFRS.origenCuentaTipo': '02',
    'TRNFRS.transferenciaOpcion': '03',
    'TRNFRS.beneficiarioCuenta': '3201145870',
    'TRNFRS.beneficiarioDoc': '40125873',
  });
});

it('shows dollars as dollars, right after the amount that the server reads', () => {
  const rows = Object.entries(rowsFor('USD', 'SIMPLE'));
  const amount = rows.findIndex(([key]) => key === 'PEN.Monto');
  expect(rows.slice(amount, amount + 2)).toEqual([
    ['PEN.Monto', 100],
    ['S.Monto en dólares', '$ 100.00'],
  ]);
  expect(rowsFor('PEN', 'SIMPLE')).not.toHaveProperty(['S.Monto en dólares']);
});
