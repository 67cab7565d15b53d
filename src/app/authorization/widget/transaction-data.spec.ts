import { encryptTransactionDataV2 } from './transaction-data';

it('signs the rows as other implementations of HS256 do', async () => {
  const rows = [{ key: 'S.Nombre', value: 'Ñusta Peña' }];
  const token = await encryptTransactionDataV2(rows, 'sandbox-sandbox-sandbox-sandbox-');
  expect(token).toBe(
    [
      'eyJhbGciOiJIUzI1NiIsInR5cCI6IkpXVCJ9',
      'W3sia2V5IjoiUy5Ob21icmUiLCJ2YWx1ZSI6IsORdXN0YSBQZcOxYSJ9XQ',
      'qjPowvztXiIRc3K_sd1wtmrnlQa1MHnPTs8KWmiS_9k',
    ].join('.'),
  );
});
