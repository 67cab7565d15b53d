import { TestBed } from '@angular/core/testing';
import { SessionEnd } from '@app/core/session/session-end';
import { SharedRequest } from './shared-request';

describe('a request that callers share', () => {
  let request: SharedRequest<string>;
  let asked: { answer: (text: string) => void; fail: () => void }[];

  const ask = () =>
    new Promise<string>((answer, reject) => asked.push({ answer, fail: () => reject(new Error('No line')) }));

  beforeEach(() => {
    asked = [];
    request = TestBed.runInInjectionContext(() => new SharedRequest<string>());
  });

  it('is made once for all who ask while it runs, and afterwards', async () => {
    const both = Promise.all([request.get(ask), request.get(ask)]);
    asked[0].answer('one');
    expect(await both).toEqual(['one', 'one']);
    expect(await request.get(ask)).toBe('one');
    expect(asked).toHaveLength(1);
  });

  it('is made again after a failure', async () => {
    const failed = request.get(ask);
    asked[0].fail();
    await expect(failed).rejects.toThrow('No line');

    const next = request.get(ask);
    asked[1].answer('two');
    expect(await next).toBe('two');
  });

  it('fails when no answer comes, and is made again', async () => {
    vi.useFakeTimers();
    const lost = expect(request.get(ask)).rejects.toThrow();
    await vi.advanceTimersByTimeAsync(30_000);
    await lost;
    vi.useRealTimers();
    void request.get(ask);
    expect(asked).toHaveLength(2);
  });

  it('keeps the newest answer when an older one arrives late, and the running request when an older one fails', async () => {
    const oldest = request.get(ask);
    request.expire();
    const older = request.get(ask);
    request.expire();
    const newest = request.get(ask);
    asked[1].fail();
    await expect(older).rejects.toThrow();
    expect(request.get(ask)).toBe(newest);

    asked[2].answer('new');
    await newest;
    asked[0].answer('old');
    await oldest;
    expect(request.answer()).toBe('new');
    expect(await request.get(ask)).toBe('new');
  });

  it('shows the last answer until an expired one is replaced', async () => {
    const first = request.get(ask);
    asked[0].answer('one');
    await first;
    request.expire();
    const second = request.get(ask);
    expect(request.answer()).toBe('one');
    asked[1].answer('two');
    await second;
    expect(request.answer()).toBe('two');
  });

  it('leaves nothing to the next customer, whenever its answer comes', async () => {
    const answered = request.get(ask);
    asked[0].answer('known');
    await answered;
    request.expire();
    const running = request.get(ask);

    TestBed.inject(SessionEnd).ended.next();
    expect(request.answer()).toBeUndefined();
    asked[1].answer('late');
    await running;
    expect(request.answer()).toBeUndefined();

    void request.get(ask);
    expect(asked).toHaveLength(3);
  });
});
