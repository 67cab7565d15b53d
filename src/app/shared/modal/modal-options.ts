import type { Observable } from 'rxjs';
import type { ConfiguredDialogs } from '@app/core/cloud/configured-texts';

/**
 * What the generic modal shows. `title`, `message` and `messageSecondary` are HTML fragments, sanitised when shown.
 * Dialogs that need more extend this with fields of their own.
 */
export interface ModalOptions {
  title?: string;
  /** Class of the picture above the title; '' shows none, and an absent field the phone. */
  icon?: string;
  extraClass?: string;
  message?: string;
  /** Each text it emits replaces `message` while the modal is open. */
  dynamicSource?: Observable<string>;
  messageSecondary?: string;
  iconmessageSecondary?: string;
  primaryButtonText?: string;
  secondaryButtonText?: string;
  thirdButtonText?: string;
  /** What the button leads to besides closing the modal: a page, or a number to call. */
  primaryButtonLink?: string;
  secondaryButtonLink?: string;
  /** Added to the row of buttons. */
  extraClass1?: string;
  /** Added to the secondary button. */
  extraClass2?: string;
  showCloseButton?: boolean;
  /** Where the bank may have put texts of its own, which come first. */
  configuredAs?: (typeof ConfiguredDialogs)[number];
  /** The message says why this very operation failed: no ready-made one takes its place. */
  saysWhy?: boolean;
  /** Opening reports a functional error of this flow to analytics. */
  flow?: string;
  dataString?: string;
  /** The secondary button signs the customer out before it closes the modal. */
  closeSesion?: boolean;
  /** The opening page's sign-in button, pressed again after the sign-out by `closeSesion`. */
  buttonSign?: HTMLButtonElement;
  /** Hides the secondary button everywhere but on the login page. */
  active?: boolean;
}

/** Which button closed the modal; `undefined` for its cross, Escape or a tap beside it. */
export type ModalResultRole =
  'primaryButtonPressed' | 'secondaryButtonPressed' | 'thirdButtonPressed' | undefined;
