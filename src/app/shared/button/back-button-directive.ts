import { DestroyRef, Directive, effect, ElementRef, inject, input } from '@angular/core';
import { Platform } from '@ionic/angular/common';
import { keepBackGestureHere } from '@app/core/phone/back-gesture';
import { isNative } from '@app/core/phone/platform';
import { watchPresence } from '@app/core/utils/presence';

/** Above what turns the page, below menus and dialogs. */
const PRIORITY = 10;

/** The phone's back button presses this one, as long as the customer sees it. */
@Directive({ selector: 'button[appBackButton]' })
export class BackButtonDirective {
  readonly appBackButton = input<boolean | ''>('');

  constructor() {
    const button: HTMLButtonElement = inject(ElementRef).nativeElement;
    const isShown = watchPresence();
    const presses = inject(Platform).backButton.subscribe((event) => {
      // A dead arrow keeps the customer on the page: a click does nothing then. In the app it does so out of sight, too.
      const isMeant = button.disabled || this.appBackButton() !== false;
      const isThere = button.checkVisibility() || (button.disabled && isNative());
      // A page that is leaving can still be seen for a moment.
      if (isMeant && isShown() && isThere) event.register(PRIORITY, () => button.click());
    });
    effect(() => this.appBackButton() !== false && keepBackGestureHere());
    inject(DestroyRef).onDestroy(() => presses.unsubscribe());
  }
}
