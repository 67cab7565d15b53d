import { TestBed } from '@angular/core/testing';
import { CountdownComponent } from './countdown-component';

it.each([
  ['slept for an hour', 3_600_000],
  ['was set back by an hour', -3_600_000],
])('ends in time on a phone that %s', (_what, change) => {
  vi.useFakeTimers();
  const countdown = TestBed.createComponent(CountdownComponent);
  const finished = vi.fn();
  countdown.componentInstance.finished.subscribe(finished);
  countdown.componentRef.setInput('seconds', 60);
  countdown.detectChanges();
  vi.advanceTimersByTime(10_000);
  vi.setSystemTime(Date.now() + change);
  vi.advanceTimersByTime(51_000);
  expect(finished).toHaveBeenCalledOnce();
  vi.useRealTimers();
});
