import { TestBed } from '@angular/core/testing';
import { UserService } from '@app/core/data/user-service';
import { Environment } from '@app/core/environment/environment';
import { DeviceService } from '@app/core/phone/device-service';
import { HttpService } from './http-service';
import { RemoteConfigService } from './remote-config-service';

describe('without a bank, on sample answers', () => {
  const { PUBLIC_KEY_PEM } = Environment;

  beforeEach(() => Object.assign(Environment, { USING_MOCKS: true, MOCK_DELAY_MILISECONDS: 0 }));

  afterEach(() =>
    Object.assign(Environment, {
      USING_MOCKS: false,
      MOCK_DELAY_MILISECONDS: 1000,
      MOCK_SUCCESS_RATE: 1,
      MAINTENANCE: false,
      PUBLIC_KEY_PEM,
    }),
  );

  it('the app starts, and knows a device and a customer', async () => {
    await TestBed.inject(RemoteConfigService).prepareEnvironment();
    expect(Environment.MAINTENANCE).toBe(false);
    expect(Environment.PUBLIC_KEY_PEM).not.toBe(PUBLIC_KEY_PEM);
    expect(await TestBed.inject(DeviceService).createIdentifier()).toBe(1);
    expect(await TestBed.inject(UserService).getUserInformation()).toMatchObject({ names: 'ROSA ELENA' });
  });

  it('a call fails as often as the environment says', async () => {
    const http = TestBed.inject(HttpService);
    expect(await http.get('/user/health')).toBe('OK');
    Environment.MOCK_SUCCESS_RATE = -1;
    await expect(http.get('/user/health')).rejects.toBe('FAILURE');
    expect(await http.get('/parameterhbk/DTYC')).toBeUndefined();
  });
});
