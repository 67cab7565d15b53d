import { afterRenderEffect } from '@angular/core';

/**
 * Moves the focus to what is news to the customer: screen readers read on from there. Others see nothing of it. Dialogs
 * and the open menu keep the focus that they have.
 */
export function takeFocus(element: HTMLElement): void {
  if (document.activeElement?.closest('ion-modal') || element.closest('.menu-content-open')) return;
  if (!element.matches('a, button, [tabindex]')) element.tabIndex = -1;
  element.focus({ preventScroll: true });
}

/** For constructors: `find` gives what takes the focus whenever `state` becomes another one that is not `false`. */
export function takeFocusOnChange(state: () => unknown, find: () => HTMLElement): void {
  let isFirst = true;
  afterRenderEffect(() => {
    if (state() !== false && !isFirst) takeFocus(find());
    isFirst = false;
  });
}
