import { TestBed } from '@angular/core/testing';
import { DeviceService } from '@app/core/data/device-service';
import { HttpService } from '@app/core/http/http-service';
import { SessionEnd } from '@app/core/session/session-end';
import { DatacardService } from './datacard-service';

describe('the service of card data', () => {
  const post = vi.fn();
  let service: DatacardService;

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        { provide: HttpService, useValue: { post } },
        { provide: DeviceService, useValue: { getIP: async () => ({ ip: '' }) } },
      ],
    });
    service = TestBed.inject(DatacardService);
  });

  it.each([
    ['contact-data', () => service.getContactData('session'), { sessionId: 'session' }],
    [
      'send-otp',
      () => service.sendOtp('session', 'VDT'),
      { sessionId: 'session', actionTypeOTP: 'VDT', clientIp: '' },
    ],
    [
      'validate-otp',
      () => service.validateOTP('session', '482913'),
      { sessionId: 'session', pin: '482913', clientIp: '' },
    ],
  ])('asks for %s', async (path, ask, body) => {
    post.mockResolvedValueOnce({ code: 0 });
    expect(await ask()).toEqual({ code: 0 });
    expect(post).toHaveBeenLastCalledWith(`/card/credit-card/visualization/${path}`, body);
  });

  it('keeps nothing of a customer whose session has ended', async () => {
    post.mockResolvedValueOnce({ code: 0, sessionId: 'session' });
    await service.checkVisualizationActivate('card');
    const privateKey = '<RSAParameters><D>AQ==</D><Modulus>AQ==</Modulus></RSAParameters>';
    post.mockResolvedValueOnce({ code: 0, access_token: 'token', privateKey });
    await service.getWidgetToken('session', 'card', '4551');
    expect(service.visualizationEnabled()).toBe(true);

    TestBed.inject(SessionEnd).ended.next();
    expect(service.data()).toBeUndefined();
    expect(service.reveal).toBeUndefined();
    const result = { code: 0, cardNumber: '', expirationDate: '', cvv2: '', maximumViewTime: 60 };
    expect(() => service.decryptCard(result)).toThrow('There is no key');
  });
});
