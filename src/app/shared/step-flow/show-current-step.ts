import { afterRenderEffect, ElementRef, inject } from '@angular/core';
import { AppConstants } from '@app/core/constants/app-constants';

/**
 * For the constructor of a page that asks in steps: brings each into view when its turn comes, below the others on wide
 * screens and in their place on phones.
 */
export function showCurrentStep(step: () => unknown): void {
  const page: HTMLElement = inject(ElementRef).nativeElement;
  let isFirst = true;
  afterRenderEffect(() => {
    step();
    if (isFirst) isFirst = false;
    else if (window.innerWidth >= AppConstants.Breakpoints.TABLET)
      page.querySelector('.step.current')?.scrollIntoView(AppConstants.SCROLL_INTO_VIEW_OPTIONS);
    else void page.querySelector('ion-content')?.scrollToTop();
  });
}
