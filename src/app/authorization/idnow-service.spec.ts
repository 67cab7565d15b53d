import { TestBed } from '@angular/core/testing';
import { DeviceService } from '@app/core/phone/device-service';
import { DigitalAuthService } from './digital-auth-service';
import { IdnowService } from './idnow-service';

function serviceFor(block: Record<string, string>, status: Record<string, string>): IdnowService {
  const digitalAuth = {
    getOAuthToken: async () => 'token',
    blockDeviceOnBoardingApi: async () => block,
    getDeviceStatusOnBoardingApi: async () => status,
  };
  TestBed.configureTestingModule({
    providers: [
      { provide: DigitalAuthService, useValue: digitalAuth },
      { provide: DeviceService, useValue: { getIP: async () => ({ ip: '' }) } },
    ],
  });
  return TestBed.inject(IdnowService);
}

test.each([
  [{ code: '00', status: 'r' }, true],
  [{ code: '00', status: 'B' }, false],
  [{ code: '07', status: 'R' }, false],
  [{}, false],
])('a phone of which the service says %o is enrolled: %s', async (status, isEnrolled) => {
  const answer = await serviceFor({}, status).getDeviceStatus('45871236', 'phone');
  expect(answer).toEqual({ isEnrolled, uuidDeviceReturn: 'phone' });
});

test('a phone that has Kelvo is not taken for a removed one because the service says nothing', async () => {
  const service = serviceFor({}, {});
  vi.spyOn(service, 'getDeviceStatusSDK').mockResolvedValue({} as never);
  const marker = vi.spyOn(service, 'isActivationComplete').mockResolvedValue(true);
  await expect(service.getDeviceStatus('45871236')).rejects.toThrow();
  marker.mockResolvedValue(false);
  await expect(service.getDeviceStatus('45871236')).resolves.toMatchObject({ isEnrolled: false });
});

test.each([
  ['confirmed', { code: '00' }, { code: '00', status: 'R' }, true],
  ['unconfirmed, but the phone is no longer enrolled', {}, { code: '00', status: 'B' }, true],
  ['unconfirmed, and the phone could still approve', { code: '07' }, { code: '00', status: 'R' }, false],
])('a block that is %s', async (_case, block, status, succeeds) => {
  const blocked = serviceFor(block, status).blockDevice('45871236', 'phone');
  await (succeeds ? expect(blocked).resolves.toBeUndefined() : expect(blocked).rejects.toThrow());
});
