import { Directive } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { appInForeground } from './app-lifecycle';

/** What whoever reads it could spend: not in the picture that phones keep of the last screen. */
@Directive({ selector: '[appCovered]', host: { '[style.visibility]': "inForeground() ? null : 'hidden'" } })
export class CoveredDirective {
  protected readonly inForeground = toSignal(appInForeground, { initialValue: true });
}
