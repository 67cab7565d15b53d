import { TestBed } from '@angular/core/testing';
import { DeviceService } from '@app/core/data/device-service';
import { DigitalAuthService } from './digital-auth-service';
import { IdnowService } from './idnow-service';

type Answer = Record<string, string> | Error;

function serviceFor(block: Answer, status: Answer): IdnowService {
  const give = async (answer: Answer) => {
    if (answer instanceof Error) throw answer;
    return answer;
  };
  const digitalAuth = {
    getOAuthToken: async () => 'token',
    blockDeviceOnBoardingApi: () => give(block),
    getDeviceStatusOnBoardingApi: () => give(status),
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
  [{ code: '00', status: 'nf' }, false],
  [{ code: '00', status: 'I' }, false],
  [{ code: '07', status: 'R' }, undefined],
  [{ code: '00' }, undefined],
  [{ code: '99' }, undefined],
  [{}, undefined],
])('a phone of which the service says %o is enrolled: %s', async (status, isEnrolled) => {
  const service = serviceFor({}, status);
  vi.spyOn(service, 'getDeviceStatusSDK').mockResolvedValue({ uuidDevice: 'phone' } as never);
  vi.spyOn(service, 'isActivationComplete').mockResolvedValue(true);
  for (const answer of [service.getDeviceStatus('45871236', 'phone'), service.getDeviceStatus('45871236')]) {
    if (isEnrolled === undefined) await expect(answer).rejects.toThrow();
    else await expect(answer).resolves.toEqual({ isEnrolled, uuidDeviceReturn: 'phone' });
  }
});

test.each([
  ['confirmed', { code: '00' }, { code: '00', status: 'R' }, true],
  ['unconfirmed, but the phone is no longer enrolled', {}, { code: '00', status: 'B' }, true],
  ['lost on the way back', new Error('No answer'), { code: '00', status: 'B' }, true],
  ['unconfirmed, and the phone could still approve', { code: '07' }, { code: '00', status: 'R' }, false],
  ['unconfirmed, and nobody knows of the phone', new Error('No answer'), { code: '99' }, false],
])('a block that is %s', async (_case, block, status, succeeds) => {
  const blocked = serviceFor(block, status).blockDevice('45871236', 'phone');
  await (succeeds ? expect(blocked).resolves.toBeUndefined() : expect(blocked).rejects.toThrow());
});
