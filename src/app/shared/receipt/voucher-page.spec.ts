import { arrangeVoucher } from './voucher-page';
import { VoucherTemplates } from './voucher-templates';

it.each([
  ['latam', []],
  ['repsol', ['Código', 'Código de autorización']],
  ['entradas', ['Código']],
])('a redemption of "%s" shows the codes %j', (category, codes) => {
  const { rows } = arrangeVoucher({ ...VoucherTemplates.POINTS_REDEMPTION_VOUCHER(), category });
  expect(rows.map(({ label }) => label)).toEqual([...codes, 'Fecha de emisión', 'Fecha de expiración']);
});
