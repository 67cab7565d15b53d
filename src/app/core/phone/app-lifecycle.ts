import { Observable } from 'rxjs';
import { isNative } from './platform';

/** Emit when the phone's owner leaves the app, and comes back to it; silent in a browser. */
export const appPaused = appEvent('pause');
export const appResumed = appEvent('resume');

function appEvent(name: 'pause' | 'resume'): Observable<void> {
  return new Observable((listener) => {
    if (!isNative()) return undefined;
    const handle = import('@capacitor/app').then(({ App }) =>
      App.addListener(name as 'pause', () => listener.next()),
    );
    return () => void handle.then(({ remove }) => remove());
  });
}
