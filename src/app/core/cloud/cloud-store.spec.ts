import { TestBed } from '@angular/core/testing';
import { SessionEnd } from '@app/core/session/session-end';
import { CloudCollection } from './cloud-collection';
import { CloudStore } from './cloud-store';
import { createBackend } from './create-backend';

describe('the way to the cloud', () => {
  let calls: { path: string; authorization: string; answer: (body?: object) => void; fail: () => void }[];
  let store: CloudStore;
  const read = (path: string) => store.call((cloud) => cloud.read(path));
  const arrival = (count: number) => vi.waitUntil(() => calls.length === count);

  // The client is loaded for the first call, which may take longer than `arrival` waits.
  beforeAll(createBackend);

  beforeEach(() => {
    calls = [];
    vi.stubGlobal(
      'fetch',
      (path: string, { headers }: { headers: Record<string, string> }) =>
        new Promise<Response>((resolve, reject) => {
          const answer = (body?: object) => resolve(new Response(JSON.stringify(body)));
          calls.push({ path, authorization: headers['Authorization'], answer, fail: reject });
        }),
    );
    store = TestBed.inject(CloudStore);
  });

  afterEach(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
    sessionStorage.clear();
  });

  it('reads moments as dates', async () => {
    const reading = read('promotions/1');
    await arrival(1);
    calls[0].answer({ until: '2026-03-01T05:00:00.000Z' });
    expect(await reading).toEqual({ until: new Date('2026-03-01T05:00:00Z') });
  });

  it.each([
    ['what the app can do without', 5, () => read('appData/initConfig')],
    [
      'what a page shows',
      30,
      () => new CloudCollection(store, { collection: 'promotions', where: [] }).documents(),
    ],
  ])('waits for %s up to %d seconds', async (_what, seconds, ask) => {
    vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] });
    const outcome = vi.fn();
    ask().catch(outcome);
    await arrival(1);
    vi.advanceTimersByTime((seconds - 1) * 1000);
    await Promise.resolve();
    expect(outcome).not.toHaveBeenCalled();
    vi.advanceTimersByTime(1000);
    await vi.waitFor(() => expect(outcome).toHaveBeenCalled());
  });

  it('reads as the customer, once a sign-in that failed before a reload has succeeded', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    store.signIn('token-of-ana');
    await arrival(1);
    calls[0].fail();
    TestBed.resetTestingModule();
    store = TestBed.inject(CloudStore);

    const reading = read('pushUserConfig/C-1');
    await arrival(2);
    calls[1].answer();
    await arrival(3);
    calls[2].answer({});
    await reading;
    expect(calls.map(({ path }) => path)).toEqual([
      '/cloud/sign-in',
      '/cloud/sign-in',
      '/cloud/documents/pushUserConfig/C-1',
    ]);
    expect(calls[2].authorization).toBe('Bearer token-of-ana');
  });

  it('forgets the customer at the end of the session, even one who is still signing in', async () => {
    store.signIn('token-of-ana');
    await arrival(1);
    const lateForAna = read('pushUserConfig/C-1');
    sessionStorage.clear();
    TestBed.inject(SessionEnd).ended.next();
    await expect(lateForAna).rejects.toBeDefined();

    const reading = read('appData/updateApp');
    calls[0].answer();
    await arrival(2);
    calls[1].answer({});
    await reading;
    expect(calls[1]).toMatchObject({
      path: '/cloud/documents/appData/updateApp',
      authorization: 'Bearer null',
    });
  });
});
