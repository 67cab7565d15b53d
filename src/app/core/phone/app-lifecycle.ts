import type { AppState } from '@capacitor/app';
import { fromEvent, map, merge, Observable } from 'rxjs';
import { isNative } from './platform';

/** Emit when the phone's owner leaves the app, and comes back to it; silent in a browser. */
export const appPaused = appEvent('pause');
export const appResumed = appEvent('resume');

/**
 * Tells when the app leaves the foreground and returns to it, in a browser too. Phones keep a picture of the last
 * screen, so the earliest sign counts: on iOS the change of state, on Android the pause.
 */
export const appInForeground: Observable<boolean> = merge(
  appEvent('appStateChange').pipe(map((state) => !!state?.isActive)),
  appPaused.pipe(map(() => false)),
  appResumed.pipe(map(() => true)),
  fromEvent(document, 'visibilitychange').pipe(map(() => !document.hidden)),
);

function appEvent(name: 'pause' | 'resume' | 'appStateChange'): Observable<AppState | undefined> {
  return new Observable((listener) => {
    if (!isNative()) return undefined;
    const handle = import('@capacitor/app').then(({ App }) =>
      App.addListener(name as 'appStateChange', (state?: AppState) => listener.next(state)),
    );
    return () => void handle.then(({ remove }) => remove());
  });
}
