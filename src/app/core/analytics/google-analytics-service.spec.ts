import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { StorageService } from '@app/core/phone/storage-service';
import { StorageKeys } from '@app/core/session/session-keys';
import { KelvoActivationEvents, tapOn } from './events/kelvo-activation-events';
import { GoogleAnalyticsService } from './google-analytics-service';

/**
 * Keyed by document number: the SHA-256 in lowercase hex that `getUserId` has to return. A changed
 * number needs a new digest.
 */
const digests = {
  '45871236': 'f67afeb73120717b0f26f83a0d6d838a8bbf42b979c0fd13ca66378bfab761d7',
  '40112233': '1cdb466c591fb6265faa3569d1c9acdba992c60ac6216341e59f3d9f952bb30f',
};

describe('an analytics event', () => {
  // Command, event name and parameters of each call, in the order of sending.
  let sent: [string, string, Record<string, unknown>][];
  let analytics: GoogleAnalyticsService;
  let storage: StorageService;

  beforeEach(() => {
    localStorage.clear();
    sessionStorage.clear();
    sent = [];
    // The service calls `window.gtag?.()`, so without this function events would vanish silently
    // and `sent` would stay empty.
    window.gtag = (command, event, parameters) =>
      sent.push([command, event, parameters as Record<string, unknown>]);
    TestBed.configureTestingModule({ providers: [provideRouter([])] });
    analytics = TestBed.inject(GoogleAnalyticsService);
    storage = TestBed.inject(StorageService);
  });

  it('knows a customer by a digest, first of all by the document of a running enrollment', async () => {
    await analytics.gtagPushEventWithId('btn_click');
    sessionStorage.setItem('userInfo', JSON.stringify({ documentNumber: '45871236' }));
    await analytics.gtagPushEventWithId('btn_click');
    // Stored only now because the service's constructor removes this key. From here on both
    // numbers are present, and the enrollment's wins.
    await storage.set(StorageKeys.ENROLL_DOCUMENT, '40112233');
    await analytics.gtagPushEventWithId('btn_click');
    expect(sent.map(([, , { user_id }]) => user_id)).toEqual([0, digests['45871236'], digests['40112233']]);
  });

  it('is not put down to whoever closed the app in the middle of an enrollment', async () => {
    await storage.set(StorageKeys.ENROLL_DOCUMENT, '40112233');
    // Built by hand, since the injector would return the instance it already has. The constructor
    // doesn't wait for its removal of the number, yet the very next event must find it gone.
    const restarted = TestBed.runInInjectionContext(() => new GoogleAnalyticsService());
    await restarted.gtagPushEventWithId('btn_click');
    expect(sent[0][2]['user_id']).toBe(0);
  });

  it('of the first steps to Kelvo does not say whose it is', async () => {
    const { LOGIN_KELVO, LOGIN_KELVO_BTN, SELECT_DNI } = KelvoActivationEvents;
    for (const entry of [LOGIN_KELVO, tapOn(LOGIN_KELVO, LOGIN_KELVO_BTN), SELECT_DNI]) {
      await analytics.pushEntry(entry);
    }
    // Looks for the key and not its value: an anonymous event has no `user_id`, while a stranger's
    // has 0.
    expect(sent.map(([, , parameters]) => 'user_id' in parameters)).toEqual([false, false, true]);
  });

  it('carries no code, card, account or document number', async () => {
    // Two codes to lose: the plain matrix parameters end at the "?", and the one inside
    // `returnUrl` starts with an encoded "%3B" and runs to the end.
    const url = '/home/gift-card;code=GC-1234;pin=77?returnUrl=%2Fhome%2Fx;code%3DGC-1234';
    vi.spyOn(TestBed.inject(Router), 'url', 'get').mockReturnValue(url);
    await analytics.gtagPushEventWithId('functional_error', {
      message: 'La tarjeta 4111 1111 1111 1234 y la cuenta 0012345678 no existen',
      status: '2',
      transaction_id: '202612220001',
    });
    expect(sent[0][2]).toMatchObject({
      path: '/home/gift-card?returnUrl=%2Fhome%2Fx',
      message: 'La tarjeta ****1234 y la cuenta ****5678 no existen',
      status: '2',
      transaction_id: '202612220001',
    });
  });

  it.each([
    ['/home/contact-information', null, 'tus datos'],
    ['/home/contact-information', undefined, 'actualiza tus datos'],
    ['/home/payments', undefined, 'pagos'],
    ['/home/nowhere', undefined, undefined],
  ])('menu choice %s with marker %s is reported as %s', async (path, marker, product) => {
    // A null marker passes over the entry with the product of `HOME_ACTDATOS_BTN`, so the same
    // path finds another one. An unknown path sends nothing, hence the `?.` below.
    await analytics.menuTag(path, marker);
    expect(sent[0]?.[2]['product']).toBe(product);
  });
});
