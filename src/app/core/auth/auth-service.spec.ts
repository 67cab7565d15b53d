/*
 * Plays the bank for the real `AuthService` and interceptors: a test moves the clock, starts
 * requests and answers them one by one, in the order it wants to prove. A renewal can thus come
 * late, fail or cross a sign-out while other requests wait. The outcome shows in the decrypted
 * Authorization headers, in the token held at the end and in `losses`. Requests no test expected
 * are found by `verify` after each case.
 */
import { provideHttpClient, withInterceptors } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { SessionKeys } from '@app/core/session/session-keys';
import { decryptPayload, publicKeyPem } from '../../../../sandbox/payload';
import { Environment } from '@app/core/environment/environment';
import { encryptBodyInterceptor } from '@app/core/http/encrypt-body-interceptor';
import { HttpService } from '@app/core/http/http-service';
import { authInterceptor } from './auth-interceptor';
import { AuthService } from './auth-service';

const MINUTE = 60_000;

describe("the customer's session", () => {
  let auth: AuthService;
  let bank: HttpTestingController;
  // How often the service announced that the session can't be renewed. A sign-out must not count.
  let losses: number;

  beforeEach(() => {
    // Only the date is faked. Real timers keep `vi.waitFor` polling.
    vi.useFakeTimers({ toFake: ['Date'] });
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    // The sandbox's key, so that `decryptPayload` can read what the app encrypts.
    Environment.PUBLIC_KEY_PEM = publicKeyPem;
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptors([encryptBodyInterceptor, authInterceptor])),
        provideHttpClientTesting(),
      ],
    });
    bank = TestBed.inject(HttpTestingController);
    restoreSession();
  });

  afterEach(() => {
    // Fails on any request left open, such as a second renewal or a repeated transfer.
    bank.verify();
    vi.useRealTimers();
    vi.restoreAllMocks();
    sessionStorage.clear();
    localStorage.clear();
  });

  /** The app after a reload, in a tab whose customer signed in just now. */
  function restoreSession(): void {
    // Moments in milliseconds: the access token is due after 3 minutes, the refresh token after
    // 30. The tests advance the clock by these spans.
    const expiries = { token: Date.now() + 3 * MINUTE, refresh: Date.now() + 30 * MINUTE };
    sessionStorage.setItem(SessionKeys.TOKEN, JSON.stringify(tokens('first')));
    sessionStorage.setItem(SessionKeys.TOKEN_EXPIRES, JSON.stringify(expiries));
    auth = TestBed.inject(AuthService);
    losses = 0;
    auth.refreshTokenExpired.subscribe(() => (losses += 1));
  }

  // The name marks the generation: "second-access" in a header proves that the renewed token
  // signed it.
  function tokens(name: string): object {
    return {
      accessToken: `${name}-access`,
      refreshToken: `${name}-refresh`,
      expiresIn: 240,
      refreshExpiresIn: 1800,
      userId: 1,
      sessionHash: 'hash',
    };
  }

  const ask = (path: string) => TestBed.inject(HttpService).get(`${Environment.BASE_BACKEND_WORKER}${path}`);
  // Waits, because signing is asynchronous and a request reaches the bank some time after the
  // call. `expectOne` also fails if two match.
  const next = (path: string) => vi.waitFor(() => bank.expectOne(({ url }) => url.endsWith(path)));

  /** The bank is asked for its key whenever it may not have been able to read a request. */
  const answerKey = async () => (await next('/rsa')).flush({ PUBLIC_KEY: publicKeyPem });

  it('is renewed once, before the requests that start together', async () => {
    auth.isAuthenticated();
    vi.advanceTimersByTime(3 * MINUTE);
    // All three find the token due at once. A renewal for each would make the single
    // `/refresh/token` below fail.
    const answers = Promise.all(['/cards', '/savings', '/offers'].map(ask));

    (await next('/refresh/token')).flush(tokens('second'));
    for (const path of ['/cards', '/savings', '/offers']) {
      const call = await next(path);
      expect(decryptPayload(call.request.headers.get('Authorization')!)).toBe('Bearer second-access');
      call.flush(null);
    }
    await answers;
    // 3 + 29 = 32 minutes, past the 30 of the first refresh token: only the second can still carry
    // the session.
    vi.advanceTimersByTime(29 * MINUTE);
    expect(auth.isAuthenticated()).toBe(true);
  });

  it.each([
    ['renewed', 200],
    ['refused', 400],
  ])(
    'ends for good: one that the bank has %s afterwards is nothing to the next customer',
    async (_, status) => {
      auth.isAuthenticated();
      // The expectation is attached before the sign-out, so the rejection finds a handler when it
      // comes.
      const cards = expect(ask('/cards')).rejects.toThrow('The session ended');
      await next('/cards');
      const renewal = auth.refreshToken();
      const late = await next('/refresh/token');
      auth.signOut();
      await cards;
      // The farewell still needs the token it revokes, although the session has already ended.
      const farewell = await next('/revoke/token');
      expect(decryptPayload(farewell.request.headers.get('Authorization')!)).toBe('Bearer first-access');
      farewell.flush(null);
      // Answers the renewal only after the sign-out. Neither new tokens nor a refusal may bring
      // the session back or report it lost.
      late.flush(tokens('late'), { status, statusText: 'Late' });
      if (status >= 400) await answerKey();
      await renewal;
      expect(auth.isAuthenticated()).toBe(false);
      expect(losses).toBe(0);
    },
  );

  // Only the 400 is a verdict on the session. Status 0, an empty 200 and a 503 leave it open, so
  // the held token stays in use and nobody hears of a loss.
  it.each([
    ['outlives a renewal without an answer', 0, 0],
    ['outlives a renewal whose answer is empty', 200, 0],
    ['outlives a renewal that the bank could not handle', 503, 0],
    ['is lost when the bank refuses to renew it', 400, 1],
  ])('%s', async (_, status, expected) => {
    auth.isAuthenticated();
    vi.advanceTimersByTime(3 * MINUTE);
    const answer = ask('/cards');
    (await next('/refresh/token')).flush(null, { status, statusText: 'Failed' });
    if (status >= 400) await answerKey();
    (await next('/cards')).flush(null);
    await answer;
    expect(auth.currentToken?.accessToken).toBe('first-access');
    expect(losses).toBe(expected);
  });

  it('keeps requests waiting for a few seconds only, and takes a token that comes later', async () => {
    vi.useRealTimers();
    // `setTimeout` is faked here as well, for the limit on waiting is what this test measures.
    vi.useFakeTimers({ toFake: ['Date', 'setTimeout'] });
    auth.isAuthenticated();
    vi.advanceTimersByTime(3 * MINUTE);
    const cards = ask('/cards');
    const renewal = await next('/refresh/token');
    // After 3 seconds `/cards` goes out although the renewal is still open. `/savings` then
    // doesn't wait for it again.
    await vi.advanceTimersByTimeAsync(3000);
    (await next('/cards')).flush(null);
    await cards;
    const savings = ask('/savings');
    (await next('/savings')).flush(null);
    await savings;
    renewal.flush(tokens('late'));
    await vi.waitFor(() => expect(auth.currentToken?.accessToken).toBe('late-access'));
  });

  it('survives another key of the bank', async () => {
    auth.isAuthenticated();
    // Differs as text from the key that `/rsa` answers with, so the 400 is put down to the key and
    // the renewal goes out again. With an unchanged key the same 400 loses the session, as the
    // table above shows.
    Environment.PUBLIC_KEY_PEM = publicKeyPem.replaceAll('\n', ' ');
    const renewed = auth.refreshToken();
    (await next('/refresh/token')).flush(null, { status: 400, statusText: 'Unreadable' });
    await answerKey();
    (await next('/refresh/token')).flush(tokens('second'));
    await renewed;
    expect(auth.currentToken?.accessToken).toBe('second-access');
    expect(losses).toBe(0);
  });

  it('goes on with a new token when the bank refuses the held one; only reads go out again', async () => {
    auth.isAuthenticated();
    const url = `${Environment.BASE_BACKEND_WORKER}/transfer`;
    // A post is not marked repeatable, so its 401 reaches the caller even though a new token is
    // there by then.
    const transfer = expect(TestBed.inject(HttpService).post(url)).rejects.toMatchObject({ status: 401 });
    const cards = ask('/cards');
    const refuse = async (path: string) =>
      (await next(path)).flush(null, { status: 401, statusText: 'Unauthorized' });
    await refuse('/cards');
    (await next('/refresh/token')).flush(tokens('second'));
    const again = await next('/cards');
    expect(decryptPayload(again.request.headers.get('Authorization')!)).toBe('Bearer second-access');
    again.flush('paid');
    expect(await cards).toBe('paid');
    // Refused with the first token after the second has arrived: no further renewal may follow,
    // and `verify` would find one.
    await refuse('/transfer');
    await answerKey();
    await transfer;
    expect(losses).toBe(0);
  });

  it('shows its token to the bank alone', async () => {
    auth.isAuthenticated();
    // An address outside the bank gets the Basic credentials, even with a customer signed in.
    const answer = TestBed.inject(HttpService).post('https://partner.example/get-device-status');
    const call = await next('/get-device-status');
    expect(call.request.headers.get('Authorization')).toMatch(/^Basic /);
    call.flush(null);
    await answer;
  });

  it('refuses every request once it can not be renewed, and says so once', async () => {
    auth.isAuthenticated();
    // The refresh token is over too. Both requests fail before they leave, so the bank has nothing
    // to answer, and the second adds no loss.
    vi.advanceTimersByTime(30 * MINUTE);
    await expect(ask('/cards')).rejects.toThrow('Cannot load service');
    await expect(ask('/savings')).rejects.toThrow('Cannot load service');
    expect(losses).toBe(1);
  });

  it('counts as signed out when it died while the tab was away', async () => {
    // Here the time passes before the first look at the session, unlike in the test above. The
    // stored session is dropped, and a later request goes out as a stranger's and is not refused.
    vi.advanceTimersByTime(30 * MINUTE);
    expect(auth.isAuthenticated()).toBe(false);
    expect(sessionStorage.length).toBe(0);
    const answer = ask('/keyboard');
    (await next('/keyboard')).flush('keypad');
    expect(await answer).toBe('keypad');
  });
});
