import { TestBed } from '@angular/core/testing';
import { ModalService } from '@app/shared/modal/modal-service';
import { KelvoErrorHandlerService } from './kelvo-error-handler-service';

const dni = 'Tenemos problemas leyendo tu DNI. Por favor vuelve a intentarlo';
const other = 'Algo ha salido mal. Inténtelo más tarde.';

it.each([
  [{ code: 'FC05' }, '¡UPS!', dni, 'DNI'],
  [{ code: '0301' }, '¡UPS!', dni, 'SELFIE'],
  [{ code: '04', mensaje: 'Espera|Tu <b>DNI</b> venció' }, 'Espera', 'Tu &lt;b>DNI&lt;/b> venció', undefined],
  [{ code: '07', message: '|' }, '¡UPS!', other, undefined],
  [{ code: '03', mensaje: 'Espera|Tu DNI venció' }, '¡UPS!', other, undefined],
  [{}, '¡UPS!', other, undefined],
])('%o is told as "%s", "%s"; to be captured anew: %s', async (event, title, message, repeat) => {
  const open = vi.fn().mockResolvedValue('primaryButtonPressed');
  TestBed.configureTestingModule({ providers: [{ provide: ModalService, useValue: { open } }] });
  const errors = TestBed.inject(KelvoErrorHandlerService);
  expect(await errors.handleEvent({ evento: 'InvalidRequest', ...event }, 'SELFIE')).toBe(repeat);
  expect(open.mock.lastCall![0]).toMatchObject({ title, message });
});
