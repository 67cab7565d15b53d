import { Directive } from '@angular/core';

/**
 * For a row to push along. Browsers bring what gets the focus into view, but leave it alone when a few pixels of it are
 * there already.
 */
@Directive({ selector: '[appFocusInSight]', host: { '(focusin)': 'reveal($event)' } })
export class FocusInSightDirective {
  protected reveal({ target }: FocusEvent): void {
    const control = target as HTMLElement;
    // Not on a tap, which would miss what moves away under it.
    if (control.matches(':focus-visible')) control.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  }
}
