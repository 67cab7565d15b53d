import { Directive, ElementRef, inject, input } from '@angular/core';

/** Shows that a button's work is under way. Until it ends the button takes no second tap, but keeps the focus. */
@Directive({
  selector: 'button[busy]',
  host: { '[attr.aria-busy]': 'busy() || null', '[attr.aria-disabled]': 'busy() || null' },
})
export class BusyDirective {
  readonly busy = input(false);

  constructor() {
    const button: HTMLButtonElement = inject(ElementRef).nativeElement;
    button.addEventListener(
      'click',
      (event) => {
        if (!this.busy()) return;
        event.preventDefault();
        event.stopImmediatePropagation();
      },
      { capture: true },
    );
  }
}
