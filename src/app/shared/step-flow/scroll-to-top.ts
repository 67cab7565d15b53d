/** Scrolls the page that holds the element. On a phone held sideways, its bars scroll with it. */
export function scrollToTop(element: Element): void {
  void element.closest('ion-content')?.scrollToTop();
  const page = element.closest('.ion-page');
  if (page) page.scrollTop = 0;
}
