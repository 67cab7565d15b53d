import { takeFocus } from './take-focus';

/** What the customer last used on each page. */
const lastUsed = new WeakMap<Element, HTMLElement>();
let page: HTMLElement | undefined;
/** Some headings come with the page's data. */
const lateHeading = new MutationObserver(settle);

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
}

function enter(entered: HTMLElement): void {
  // Dialogs report like pages.
  if (entered.closest('ion-modal')) return;
  page = entered.querySelector<HTMLElement>('ion-router-outlet > .ion-page:not(.ion-page-hidden)') ?? entered;
  settle();
}

function remember(control: HTMLElement): void {
  const itsPage = control.closest('.ion-page');
  if (itsPage) lastUsed.set(itsPage, control);
}

function settle(): void {
  lateHeading.disconnect();
  // The menu reports that it is closed before the first page is there.
  if (!page) return;
  const control = lastUsed.get(page);
  for (const target of [control?.matches('a, button') && control, page.querySelector('h1')]) {
    if (target && !isInPage()) takeFocus(target);
  }
  if (isInPage()) return;
  takeFocus(page);
  lateHeading.observe(page, { childList: true, subtree: true });
}

function isInPage(): boolean {
  const { activeElement } = document;
  return activeElement !== page && !!page?.contains(activeElement);
}
