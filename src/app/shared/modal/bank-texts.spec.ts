import { TestBed } from '@angular/core/testing';
import { StorageService } from '@app/core/phone/storage-service';
import { preferBankTexts } from './bank-texts';
import { SERVICE_ERROR_MODAL } from './messages/cash-loan-messages';
import { CTS_DESTINATION_MODAL } from './messages/transfer-messages';

const refusal = { ...CTS_DESTINATION_MODAL, message: 'La cuenta está bloqueada' };

it.each([
  ["in the bank's own words", SERVICE_ERROR_MODAL, 'Vuelve mañana'],
  ['with the reason for this refusal', refusal, 'La cuenta está bloqueada'],
])('a failure is told %s', async (_name, options, message) => {
  const storage = TestBed.inject(StorageService);
  expect(await preferBankTexts(options, storage)).toBe(options);
  await storage.set(options.configuredAs, { title: 'Hoy no', message: 'Vuelve mañana' });
  expect(await preferBankTexts(options, storage)).toMatchObject({ title: 'Hoy no', message });
  localStorage.clear();
});
