import { toReceipt } from '@app/shared/receipt/receipt';
import { VoucherTemplates } from '@app/shared/receipt/voucher-templates';
import { chooseRows } from './voucher-transfer-page';

it.each([
  ['MYACCOUNTS', false, ['Comisión', 'ITF']],
  ['THIRDACCOUNTS', false, ['Comisión']],
  ['OTHERBANKS', true, ['Comisión']],
  ['OTHERBANKS', false, []],
  ['INTEROP', false, ['ITF', 'Fecha', 'Hora', 'Canal', 'Operación', 'N° Transacción']],
])('a receipt of %s (deferred: %s) leaves out %j', (transferTypeCode, isDeferredTransfer, absent) => {
  const { rows } = toReceipt(VoucherTemplates.TRANSFER_PAGE_VOUCHER({} as never));
  const shown = chooseRows(rows, { transferTypeCode, isDeferredTransfer }, false);
  expect(rows.filter((row) => !shown.includes(row)).map(({ label }) => label)).toEqual(absent);
});

it('is saved in a browser, which has no share sheet, whatever it says of the channel', () => {
  const voucher = VoucherTemplates.INCOMPLETE_TRANSFER_VOUCHER();
  expect(toReceipt({ ...voucher, channelCode: 'APP' }).shared).toBe(false);
});
