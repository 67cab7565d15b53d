import { fromEvent, interval, merge, Observable } from 'rxjs';
import { AppConstants } from '@app/core/constants/app-constants';

const SECOND = AppConstants.TIMER_TICK_MS;
const QUIET_MS = AppConstants.IDLE_SECONDS * 750;

const touches = merge(
  fromEvent(window, 'mousemove'),
  fromEvent(window, 'resize'),
  fromEvent(document, 'keydown'),
  fromEvent(document, 'touchmove'),
);

/**
 * Counts the seconds since an app that nobody touches began to say goodbye: 1, 2, 3 … A touch comes too late then.
 * It goes by the clock: timers stand still in a sleeping laptop, and slow down in a tab behind others.
 */
export const idleCountdown = new Observable<number>((listener) => {
  let touched = false;
  // Quiet begins with a whole second without a touch.
  let quietSince = Date.now() + SECOND;
  let last = Date.now();
  const touching = touches.subscribe(() => (touched = true));
  const looking = interval(SECOND).subscribe(() => {
    const now = Date.now();
    // A clock that is set back makes the quiet no shorter.
    if (now < last) quietSince -= last - now;
    last = now;
    const seconds = Math.round((now - quietSince - QUIET_MS) / SECOND);
    if (seconds > 0) listener.next(seconds);
    else if (touched) quietSince = now + SECOND;
    touched = false;
  });
  return () => {
    touching.unsubscribe();
    looking.unsubscribe();
  };
});
