import { afterNextRender } from '@angular/core';
import { takeFocus } from './take-focus';

/** What the customer last used on each page. */
const lastUsed = new WeakMap<Element, HTMLElement>();
let page: HTMLElement | undefined;

/**
 * The focus goes with the customer: to the heading of a new page, and back to the control that led away from an earlier
 * one. Ionic's own `focusManagerPriority` would take that control out of the keyboard's reach, or call up a phone's
 * keyboard.
 */
export function keepFocusOnPage(): void {
  // The events of pages don't bubble.
  document.addEventListener('ionViewDidEnter', ({ target }) => enter(target as HTMLElement), true);
  document.addEventListener('focusin', ({ target }) => remember(target as HTMLElement));
  // Menu and dialogs hold the focus as long as they are there, and may have come from a page that is gone.
  for (const closed of ['ionDidClose', 'ionModalDidDismiss']) {
    document.addEventListener(closed, () => setTimeout(settle));
  }
  new MutationObserver(follow).observe(document.body, { childList: true, subtree: true });
}

/** For the constructor of what may replace a pressed button, and tells more than the heading above it. */
export function takeLostFocus(element: HTMLElement): void {
  afterNextRender(() => {
    if (isLost()) takeFocus(element);
  });
}

function enter(entered: HTMLElement): void {
  // Dialogs report like pages.
  if (entered.closest('ion-modal')) return;
  page = entered.querySelector<HTMLElement>('ion-router-outlet > .ion-page:not(.ion-page-hidden)') ?? entered;
  // Without motion, the page has not yet drawn what it changed on entering, such as a button that is dead by then.
  setTimeout(settle);
}

function remember(control: HTMLElement): void {
  const itsPage = control.closest('.ion-page');
  if (itsPage) lastUsed.set(itsPage, control);
}

/** Some headings come with the page's data. And what a press brings may replace the pressed button. */
function follow(changes: MutationRecord[]): void {
  if (document.activeElement === page) settle();
  if (!isLost() && !isTakenByMenu(changes)) return;
  const dialog = topDialog();
  if (dialog) takeFocus(findHeading(dialog, 'h2') ?? dialog);
  else settle();
}

function settle(): void {
  // The menu reports that it is closed before the first page is there.
  if (!page) return;
  const control = lastUsed.get(page);
  for (const target of [control?.matches('a, button') && control, findHeading(page, 'h1')]) {
    if (target && !isInPage()) takeFocus(target);
  }
  if (!isInPage()) takeFocus(page);
}

/** Phones and wide screens may each have their own. An iPhone with iOS 16 has no `checkVisibility`. */
function findHeading(place: Element, level: 'h1' | 'h2'): HTMLElement | undefined {
  return Array.from(place.querySelectorAll(level)).find((heading) => heading.getClientRects().length > 0);
}

/** The focus goes with the control that had it. */
function isLost(): boolean {
  if (document.activeElement !== document.body) return false;
  const shown = topDialog() ?? page;
  return !!shown && lastUsed.get(shown)?.isConnected === false;
}

/** Ionic closes a menu that goes with its page, and that takes the focus from whatever has it by then. */
function isTakenByMenu(changes: MutationRecord[]): boolean {
  if (document.activeElement !== document.body) return false;
  const removed = changes.flatMap(({ removedNodes }) => Array.from(removedNodes));
  return removed.some((node) => node instanceof Element && node.querySelector('ion-menu'));
}

function topDialog(): HTMLElement | null {
  return document.querySelector('ion-modal:last-of-type .ion-page');
}

function isInPage(): boolean {
  const { activeElement } = document;
  return activeElement !== page && !!page?.contains(activeElement);
}
