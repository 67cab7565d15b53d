import { TestBed } from '@angular/core/testing';
import { ModalService } from '@app/shared/modal/modal-service';
import { MoneyMovementService } from './money-movement-service';

const advise = vi.fn(() => new Promise(() => undefined));

it.each([
  ['an answer', () => Promise.resolve('done'), 0],
  ['a refusal', () => Promise.reject({ status: 400 }), 0],
  ['a lost connection', () => Promise.reject({ status: 0 }), 1],
  ['a minute of silence', () => new Promise(() => undefined), 1],
])('after %s, a reloaded page advises to check the balance or leaves it', async (_case, move, advices) => {
  vi.useFakeTimers();
  advise.mockClear();
  sessionStorage.clear();
  TestBed.configureTestingModule({ providers: [{ provide: ModalService, useValue: { open: advise } }] });
  const money = TestBed.inject(MoneyMovementService);

  const followed = money.follow(move()).catch(() => undefined);
  await vi.advanceTimersByTimeAsync(60_000);
  await followed;
  money.resolveDoubt();
  expect(advise).toHaveBeenCalledTimes(advices);
  vi.useRealTimers();
});
