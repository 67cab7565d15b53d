import { afterNextRender, Directive, ElementRef, inject, Injector, input } from '@angular/core';

/** Shows that a button's work is under way. Until it ends the button takes no second tap, but keeps the focus. */
@Directive({
  selector: 'button[busy]',
  host: { '[attr.aria-busy]': 'busy() || null', '[attr.aria-disabled]': 'busy() || null' },
})
export class BusyDirective {
  readonly busy = input(false);

  constructor() {
    const button: HTMLButtonElement = inject(ElementRef).nativeElement;
    const injector = inject(Injector);
    // What the first tap began shows in `busy` from the next rendering on. A second tap can be faster.
    let tapped = false;
    button.addEventListener(
      'click',
      (event) => {
        if (this.busy() || tapped) {
          event.preventDefault();
          event.stopImmediatePropagation();
          return;
        }
        tapped = true;
        afterNextRender(() => (tapped = false), { injector });
      },
      { capture: true },
    );
  }
}
