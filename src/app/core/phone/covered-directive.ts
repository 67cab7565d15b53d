import { booleanAttribute, Directive, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { appInForeground } from './app-lifecycle';

/** What whoever reads it could spend: not in the picture that phones keep of the last screen. */
@Directive({ selector: '[appCovered]', host: { '[style.visibility]': "covers() ? 'hidden' : null" } })
export class CoveredDirective {
  readonly appCovered = input(true, { transform: booleanAttribute });

  private readonly inForeground = toSignal(appInForeground, { initialValue: true });

  protected covers(): boolean {
    return this.appCovered() && !this.inForeground();
  }
}
