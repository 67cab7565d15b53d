import { arrangeVoucher } from './voucher-page';
import { VoucherTemplates } from './voucher-templates';

it.each([
  ['latam', []],
  ['repsol', ['Código', 'Código de autorización']],
  ['entradas', ['Código']],
])('a redemption of "%s" shows the codes %j', (category, codes) => {
  const dates = { 'Fecha de emisión': '14/05/2026', 'Fecha de expiración': '14/08/2026' };
  const { rows } = arrangeVoucher({ ...VoucherTemplates.POINTS_REDEMPTION_VOUCHER(dates), category });
  expect(rows.map(({ label }) => label)).toEqual([...codes, 'Fecha de emisión', 'Fecha de expiración']);
});
