import { TestBed } from '@angular/core/testing';
import { StorageService } from '@app/core/session/storage-service';
import { MessageQueue } from './message-queue';
import { SERVICE_ERROR_MODAL } from './messages/cash-loan-messages';
import { CTS_DESTINATION_MODAL } from './messages/transfer-messages';
import { ModalService } from './modal-service';

const refusal = { ...CTS_DESTINATION_MODAL, message: 'La cuenta está bloqueada' };

it.each([
  ["in the bank's own words", SERVICE_ERROR_MODAL, 'Hoy no Vuelve mañana'],
  ['with the reason for this refusal', refusal, 'Hoy no La cuenta está bloqueada'],
])('a failure is told %s', async (_name, options, text) => {
  const show = vi.fn();
  TestBed.configureTestingModule({ providers: [{ provide: MessageQueue, useValue: { show } }] });
  const configured = { title: 'Hoy no', message: 'Vuelve mañana' };
  await TestBed.inject(StorageService).set(options.configuredAs, configured);
  await TestBed.inject(ModalService).open(options);
  localStorage.clear();
  expect(show).toHaveBeenCalledWith(text, expect.anything());
});
