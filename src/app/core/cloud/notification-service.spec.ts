/*
 * Tests the push service in two parts: when a browser customer is asked for permission, and how
 * the inbox follows the session. Subjects stand for the service worker and the cloud's live query,
 * so each test decides when they answer. Environment, globals and session storage are shared
 * between tests, hence the reset after each one.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, Subject } from 'rxjs';
import { Environment } from '@app/core/environment/environment';
import { SessionEnd } from '@app/core/session/session-end';
import { keepInSession, SessionKeys } from '@app/core/session/session-keys';
import type { CloudQuery } from './cloud-backend';
import { CloudStore } from './cloud-store';
import { NotificationService } from './notification-service';

const customer = { documentType: 'C', documentNumber: '1' };
const signIn = (person: object) => keepInSession(SessionKeys.USER_INFO, JSON.stringify(person));

describe('push messages', () => {
  afterEach(() => {
    sessionStorage.clear();
    vi.unstubAllGlobals();
    vi.restoreAllMocks();
    Environment.ENV = 'sandbox';
    Environment.FIREBASE_CONFIG.apiKey = '';
  });

  it.each([
    ['a customer on their first visit, once the service worker is there', customer, 'production', true],
    ['nobody whose customer has left meanwhile', { ...customer, documentNumber: '2' }, 'production', false],
    ["nobody on a developer's machine", customer, 'local', false],
  ] as const)('are offered to %s', async (_name, whoIsThere, ENV, offered) => {
    // A refusal ends the registration right after the question, so no token is requested or
    // stored.
    const requestPermission = vi.fn().mockResolvedValue('denied');
    vi.stubGlobal('Notification', { permission: 'default', requestPermission });
    const worker = new Subject<object>();
    Object.defineProperty(navigator, 'serviceWorker', {
      value: { ready: firstValueFrom(worker) },
      configurable: true,
    });
    // Has to come before the injection, because the service's factory chooses the stub for `local`
    // at that moment.
    Environment.ENV = ENV;
    Environment.FIREBASE_CONFIG.apiKey = 'key';

    signIn(customer);
    const registered = TestBed.inject(NotificationService).requestPermission(customer);
    // Changes who is signed in while the registration still waits for the worker. In the second
    // case the ids then differ, and nobody is asked.
    signIn(whoIsThere);
    expect(requestPermission).not.toHaveBeenCalled();
    worker.next({});
    await registered;
    expect(requestPermission).toHaveBeenCalledTimes(offered ? 1 : 0);
  });

  it('fill the inbox of the customer who is signed in, newest first', () => {
    const inbox = new Subject<object[]>();
    const watchQuery = vi.fn((_query: CloudQuery) => inbox);
    // Runs the service's request against a cloud that has nothing but `watchQuery`.
    const watch = (run: (cloud: object) => object) => run({ watchQuery });
    TestBed.configureTestingModule({ providers: [{ provide: CloudStore, useValue: { watch } }] });
    const service = TestBed.inject(NotificationService);
    const ids = () => service.notificationList().map(({ inboxMessageId }) => inboxMessageId);

    service.fetchNewNotifications(customer);
    // The first subscription is still open, so this second call must not start another.
    service.fetchNewNotifications(customer);
    expect(watchQuery).toHaveBeenCalledTimes(1);
    // Arrives oldest first, so the expected order can only come from sorting by `sendDate`.
    inbox.next([
      { id: 'old', data: { isRead: true, sendDate: new Date('2026-01-01') } },
      { id: 'new', data: { isRead: false, sendDate: new Date('2026-01-02') } },
    ]);
    expect(ids()).toEqual(['new', 'old']);
    expect(service.hasNewNotifications()).toBe(true);

    // Ending the session empties the list and closes the subscription, which lets the next
    // customer's call open a new query.
    TestBed.inject(SessionEnd).ended.next();
    expect(ids()).toEqual([]);
    service.fetchNewNotifications({ ...customer, documentNumber: '2' });
    expect(watchQuery.mock.lastCall![0].where).toContainEqual(expect.objectContaining({ value: '2' }));
  });
});
