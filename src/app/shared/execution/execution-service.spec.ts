import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { AuthService } from '@app/core/auth/auth-service';
import { ObserverService } from '@app/core/data/observer-service';
import { SessionEnd } from '@app/core/session/session-end';
import { ModalService } from '@app/shared/modal/modal-service';
import { ExecutionService, type Operation } from './execution-service';

@Component({ template: '' })
class Page {}

const silence = () => new Promise<never>(() => undefined);

describe('something that the bank must do once', () => {
  let customer: string;
  /** Resolves when the customer closes the advice. */
  let read: (button?: string) => void;
  const advise = vi.fn<(advice: { message: string }) => Promise<unknown>>();
  const finish = vi.fn<Operation<object>['finish']>();
  let execution: ExecutionService;

  beforeEach(() => {
    vi.useFakeTimers();
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    localStorage.clear();
    finish.mockReset();
    advise.mockReset().mockImplementation(() => new Promise((resolve) => (read = resolve)));
    customer = 'ana';
    TestBed.configureTestingModule({
      providers: [
        provideRouter([{ path: '**', component: Page }]),
        { provide: AuthService, useValue: { getUserIdToken: () => customer } },
        { provide: ModalService, useValue: { open: advise, closeShown: () => undefined } },
      ],
    });
    execution = TestBed.inject(ExecutionService);
  });
  afterEach(() => vi.useRealTimers());

  const pass = (milliseconds = 0) => vi.advanceTimersByTimeAsync(milliseconds);
  const carryOut = (call: Operation<object>['call']) => execution.carryOut({ doubt: 'loan', call, finish });

  it.each<[string, 'told' | 'in doubt', Operation<object>['call']]>([
    ['done', 'told', async () => ({ code: 0 })],
    ['refused', 'told', async () => ({ code: '736' })],
    ['answered with something else', 'in doubt', async () => [null]],
    ['answered with nothing', 'in doubt', async () => null!],
    ['answered with an empty code', 'in doubt', async () => ({ code: null })],
    ['cut off', 'in doubt', () => Promise.reject({ status: 0 })],
    ['never answered', 'in doubt', silence],
  ])('when it is %s, the customer is %s', async (_case, outcome, call) => {
    void carryOut(call);
    expect(execution.atWork()).toBe(true);
    expect(await carryOut(call)).toBe(false);
    await pass(60_000);
    expect(finish).toHaveBeenCalledTimes(outcome === 'told' ? 1 : 0);
    expect(advise).toHaveBeenCalledTimes(outcome === 'told' ? 0 : 1);
    expect(execution.atWork()).toBe(outcome === 'in doubt');

    await execution.resolveDoubt();
    expect(advise).toHaveBeenCalledTimes(outcome === 'told' ? 0 : 1);
  });

  it('each call of a row has a minute, and nothing follows one without an answer', async () => {
    const calls = [vi.fn(async () => 1), vi.fn(async () => 2), vi.fn(async () => 3)];
    const after = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));
    void carryOut(async (ask) => {
      await ask(() => after(50_000).then(calls[0]));
      await ask(() => after(50_000).then(calls[1]));
      await ask(() => after(70_000));
      await ask(calls[2]);
      return { code: 0 };
    });
    await pass(159_000);
    expect(calls[1]).toHaveBeenCalledOnce();
    expect(advise).not.toHaveBeenCalled();
    await pass(60_000);
    expect(advise).toHaveBeenCalledOnce();
    expect(calls[2]).not.toHaveBeenCalled();
  });

  it('an outcome that the session did not live to see is told at the next sign-in, to that customer alone', async () => {
    const { ended } = TestBed.inject(SessionEnd);
    void carryOut(silence);
    await pass();
    ended.next();
    expect(execution.atWork()).toBe(false);
    await pass(60_000);

    customer = 'carmen';
    await execution.resolveDoubt();
    expect(advise).not.toHaveBeenCalled();

    customer = 'ana';
    void execution.resolveDoubt();
    await pass();
    expect(advise.mock.calls[0][0].message).toContain('revisa si el monto ya fue abonado');
    // Something else than the customer has closed it.
    read();
    await pass();
    expect(advise).toHaveBeenCalledTimes(2);
    read('primaryButtonPressed');
    await pass();
    expect(TestBed.inject(Router).url).toBe('/home/credit');
    await execution.resolveDoubt();
    expect(advise).toHaveBeenCalledTimes(2);
  });

  it.each([
    { read: 1000, away: 0, times: 1 },
    { read: 5000, away: 0, times: 0 },
    { read: 1000, away: 23_000, times: 1 },
    { read: 5000, away: 23_000, times: 0 },
  ])(
    'an outcome that was in sight for $read ms, then out of it for $away, is told again after the session: $times',
    async ({ read, away, times }) => {
      await carryOut(async () => ({ code: 0 }));
      await pass(read);
      vi.spyOn(document, 'hidden', 'get').mockReturnValue(away > 0);
      document.dispatchEvent(new Event('visibilitychange'));
      await pass(away);
      TestBed.inject(SessionEnd).ended.next();
      void execution.resolveDoubt();
      await pass();
      expect(advise).toHaveBeenCalledTimes(times);
    },
  );

  it('needs no advice when the outcome was found out in another way', async () => {
    const call = () => Promise.reject({ status: 0 });
    await execution.carryOut({ doubt: 'card', call, finish, lost: async () => true });
    await execution.resolveDoubt();
    expect(advise).not.toHaveBeenCalled();
  });

  it('an answer that could not be shown leaves the customer in doubt', async () => {
    finish.mockRejectedValue(new Error('The receipt can not be loaded'));
    void carryOut(async () => ({ code: 0 }));
    await pass();
    expect(advise).toHaveBeenCalledOnce();
  });

  it('the answer reaches the customer on any page, but for the one where they approved it', async () => {
    const router = TestBed.inject(Router);
    await router.navigateByUrl('/kelvo-auth');
    void carryOut(async () => ({ code: 0 }));
    await pass();
    expect(finish).not.toHaveBeenCalled();
    await router.navigateByUrl('/home/emergency');
    await pass();
    expect(finish).toHaveBeenCalledOnce();
  });

  it('the page that the outcome replaces can have nothing else carried out', async () => {
    finish.mockImplementation(() => TestBed.inject(Router).navigateByUrl('/receipt'));
    void carryOut(async () => ({ code: 0 }));
    await pass(100);
    expect(finish).toHaveBeenCalledOnce();
    expect(await carryOut(async () => ({ code: 0 }))).toBe(false);
    await pass(1000);
    expect(await carryOut(async () => ({ code: 0 }))).toBe(true);
  });

  it('home asks for a minute what became of it, at little cost', async () => {
    const asked = vi.fn();
    TestBed.inject(ObserverService).raised.subscribe(asked);
    void carryOut(() => Promise.reject({ status: 0 }));
    await pass();
    asked.mockClear();
    read('primaryButtonPressed');
    await pass(59_000);
    expect(asked).toHaveBeenCalledTimes(5);
    await pass(120_000);
    expect(asked).toHaveBeenCalledTimes(6);
  });
});
