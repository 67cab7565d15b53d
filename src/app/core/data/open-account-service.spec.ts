import { TestBed } from '@angular/core/testing';
import { HttpService } from '@app/core/http/http-service';
import { keepInSession } from '@app/core/session/session-keys';
import { OpenAccountService } from './open-account-service';

describe('the progress of an account opening', () => {
  const post = vi.fn();
  let service: OpenAccountService;
  const log = (reasonIdentification: string) =>
    service.logOpenAccount({ reasonIdentification, stepIdentification: 'st1', typeAccount: 'AC001009' });
  const step = () => sessionStorage.getItem('STEP');

  beforeEach(() => {
    post.mockReset().mockResolvedValue(null);
    TestBed.configureTestingModule({ providers: [{ provide: HttpService, useValue: { post } }] });
    service = TestBed.inject(OpenAccountService);
    keepInSession('STEP', 'st1');
  });

  afterEach(() => sessionStorage.clear());

  it('is kept when the customer goes on, or the log fails', async () => {
    await log('rsn4');
    expect(step()).toBe('st1');
    post.mockRejectedValue({ status: 0 });
    await expect(log('rsn1')).rejects.toEqual({ status: 0 });
    expect(step()).toBe('st1');
  });

  it('is forgotten when the customer gives up', async () => {
    await log('rsn1');
    expect(step()).toBeNull();
  });
});

it('asks again for the accounts on offer when an answer names none', async () => {
  const post = vi.fn().mockResolvedValueOnce({ code: 1 });
  TestBed.configureTestingModule({ providers: [{ provide: HttpService, useValue: { post } }] });
  const service = TestBed.inject(OpenAccountService);
  await expect(service.checkBlackList()).rejects.toThrow();
  const offered = { sessionId: 'session', isBlackList: false, accountType: [] };
  post.mockResolvedValue(offered);
  expect(await service.checkBlackList()).toBe(offered);
  await service.checkBlackList();
  expect(post).toHaveBeenCalledTimes(2);
});

it('confirms an opening by SMS on the channel of the app, but for the code itself', async () => {
  const post = vi.fn().mockResolvedValue(null);
  TestBed.configureTestingModule({ providers: [{ provide: HttpService, useValue: { post } }] });
  const service = TestBed.inject(OpenAccountService);
  await service.preRegister({ typeAccount: 'AC001002' });
  await service.sendSms();
  await service.cancelSms();
  await service.validateSms({ pinSMS: '482915' });
  const calls = post.mock.calls.map(([path, body, { headers }]) => [path.split('/').at(-1), body, headers]);
  const app = { Channel: '01' };
  expect(calls).toEqual([
    ['pre-register-account', { typeAccount: 'AC001002' }, app],
    ['send-sms', undefined, app],
    ['cancel-sms', expect.objectContaining({ captchaResponse: '' }), app],
    ['validate-sms', { pinSMS: '482915' }, {}],
  ]);
});

it('takes no list for a customer, to whom documents could be sent', async () => {
  const query = async () => [null];
  TestBed.configureTestingModule({ providers: [{ provide: HttpService, useValue: { query } }] });
  await expect(
    TestBed.inject(OpenAccountService).getDataClient({ typeAccount: 'AC001002' }),
  ).rejects.toThrow();
});
