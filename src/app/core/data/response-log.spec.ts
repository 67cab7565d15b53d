import { TestBed } from '@angular/core/testing';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { ResponseLog } from './response-log';

describe('the log of answers about loans', () => {
  const write = vi.fn();
  const request = { account: '4551708211236457', pinSms: '123456', authToken: 'secret', amount: 900 };
  const collection = 'voucherResponses';
  let log: ResponseLog;

  beforeEach(() => {
    write.mockReset();
    TestBed.configureTestingModule({
      providers: [{ provide: FirebaseService, useValue: { addTiramoKwantaServiceResponse: write } }],
    });
    sessionStorage.setItem('userInfo', JSON.stringify({ documentType: 'C', documentNumber: '45871236' }));
    log = TestBed.inject(ResponseLog);
  });

  afterEach(() => sessionStorage.clear());

  it('holds the answer, but no code, token or card number', async () => {
    const answer = { code: 622 };
    expect(await log.follow(Promise.resolve(answer), { collection, request })).toBe(answer);
    await vi.waitFor(() => expect(write).toHaveBeenCalled());
    expect(write).toHaveBeenCalledWith(
      expect.objectContaining({
        userId: 'C-45871236',
        code: 622,
        requestBody: { account: '6457', amount: 900 },
      }),
      collection,
    );
  });

  it.each([
    ['in its words', true, 'Http failure'],
    ['in those of the call', 'Ocurrio un error', 'Ocurrio un error'],
  ])('hands a failure on, and notes it %s', async (_case, failures, error) => {
    const failure = { status: 500, message: 'Http failure' };
    const call = log.follow(Promise.reject(failure), { collection, request, failures });
    await expect(call).rejects.toBe(failure);
    await vi.waitFor(() => expect(write.mock.lastCall?.[0]).toMatchObject({ failed: true, error }));
  });
});
