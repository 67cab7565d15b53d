import { afterRenderEffect, booleanAttribute, Directive, ElementRef, inject, input } from '@angular/core';
import { AppConstants } from '@app/core/constants/app-constants';
import { isWideScreen } from '@app/core/utils/screen-width';
import { takeFocusOnChange } from '@app/shared/focus/take-focus';
import { scrollToTop } from './scroll-to-top';

/**
 * One step of a page that asks in steps, as `step-form.scss` draws it. When its turn comes, it moves into view, and its
 * heading takes the focus.
 */
@Directive({
  selector: '[appStep]',
  host: { class: 'step', '[class.current]': 'appStep()', '[inert]': '!appStep() && !correctable()' },
})
export class StepDirective {
  /** Whether it is this step's turn. One that asks several questions gives the number of the current one. */
  readonly appStep = input.required<boolean | number>();
  /** The step's links also work when it is not its turn, and what the page leaves enabled may be changed. */
  readonly correctable = input(false, { transform: booleanAttribute });

  constructor() {
    const step = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    takeFocusOnChange(this.appStep, () => step.querySelector('h2') ?? step);
    let isWaiting: boolean | undefined;
    afterRenderEffect(() => {
      const isCurrent = !!this.appStep();
      // A page may also open at a later step.
      isWaiting ??= step.closest('ion-content')?.querySelector('.step') !== step;
      if (isCurrent && isWaiting) show(step);
      isWaiting = !isCurrent;
    });
  }
}

/** Wide screens have a step below those before it, phones in their place. */
function show(step: HTMLElement): void {
  if (isWideScreen()) step.scrollIntoView(AppConstants.SCROLL_INTO_VIEW_OPTIONS);
  else scrollToTop(step);
}
