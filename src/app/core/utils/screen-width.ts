import type { Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { fromEvent, map } from 'rxjs';
import { AppConstants } from '@app/core/constants/app-constants';

/** Whether pages have their wide layout, as style sheets give them from 769 pixels on. */
export function isWideScreen(): boolean {
  return window.innerWidth >= AppConstants.Breakpoints.TABLET;
}

/** Whether pages have their wide layout, also when the window changes its width. For constructors and fields. */
export function watchWideScreen(): Signal<boolean> {
  const query = matchMedia(`(min-width: ${AppConstants.Breakpoints.TABLET}px)`);
  return toSignal(fromEvent(query, 'change').pipe(map(() => query.matches)), { initialValue: query.matches });
}
