import { toReceipt } from '@app/shared/receipt/receipt';
import { VoucherTemplates } from '@app/shared/receipt/voucher-templates';
import { chooseRows } from './voucher-transfer-page';

it.each([
  ['MYACCOUNTS', false, ['Comisión', 'ITF']],
  ['THIRDACCOUNTS', false, ['Comisión']],
  ['OTHERBANKS', true, ['Comisión']],
  ['OTHERBANKS', false, []],
  ['INTEROP', false, ['Monto', 'N° Transacción', 'ITF', 'Comisión', 'Monto total']],
])('a receipt of %s (deferred: %s) leaves out %j', (transferTypeCode, isDeferredTransfer, absent) => {
  const kind = transferTypeCode === 'INTEROP' ? 'PHONE_TRANSFER_VOUCHER' : 'TRANSFER_PAGE_VOUCHER';
  const { rows } = toReceipt(VoucherTemplates[kind]({} as never));
  const shown = chooseRows(rows, { transferTypeCode, isDeferredTransfer }, false);
  expect(rows.filter((row) => !shown.includes(row)).map(({ label }) => label)).toEqual(absent);
});

it('is saved in a browser, which has no share sheet, whatever it says of the channel', () => {
  const voucher = VoucherTemplates.INCOMPLETE_TRANSFER_VOUCHER();
  expect(toReceipt({ ...voucher, channelCode: 'APP' }).shared).toBe(false);
});
