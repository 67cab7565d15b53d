import { TestBed } from '@angular/core/testing';
import { Environment } from '@app/core/environment/environment';
import { HttpService } from '@app/core/http/http-service';
import { RemoteConfigService } from '@app/core/http/remote-config-service';
import { DeviceService } from './device-service';
import { UserService } from './user-service';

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
