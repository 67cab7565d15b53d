import { Component, signal } from '@angular/core';

/**
 * The buttons that end a page, primary last: on phones a bar at the foot of a `.page`, primary on top; on wide screens
 * a row under what they finish. The bar gives its room to an open keyboard.
 */
@Component({
  selector: 'app-generic-bottom-sheet-control',
  host: {
    '[class.keyboard-open]': 'keyboardOpen()',
    '(window:keyboardWillShow)': 'keyboardOpen.set(true)',
    '(window:keyboardWillHide)': 'keyboardOpen.set(false)',
  },
  template: '<ng-content />',
  styles: `
    :host {
      position: sticky;
      order: 1;
      z-index: 1;
      bottom: 0;
      display: flex;
      flex-direction: column-reverse;
      gap: var(--space-2);
      margin: auto calc(-1 * var(--page-margin)) calc(-1 * var(--page-margin));
      padding: var(--space-3) var(--page-margin) calc(var(--space-3) + var(--ion-safe-area-bottom, 0px));
      background: var(--color-white);
      box-shadow: var(--shadow-bar);
    }
    /* On a phone held sideways, it scrolls with the page. */
    @media (max-height: 479px) and (min-width: 482px) {
      :host {
        position: static;
        flex-direction: row;
      }
    }
    @media (max-width: 768px) {
      :host(.keyboard-open) {
        display: none;
      }
    }
    @media (min-width: 769px) {
      :host {
        position: static;
        flex-direction: row;
        justify-content: flex-end;
        gap: var(--space-3);
        margin: 0;
        padding: 0;
        background: none;
        box-shadow: none;
      }
    }
  `,
})
export class GenericBottomSheetControlComponent {
  protected readonly keyboardOpen = signal(false);
}
