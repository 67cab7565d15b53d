import { Directive, ElementRef, inject, input } from '@angular/core';
import { takeFocusOnChange } from '@app/shared/focus/take-focus';

/** One step of a page that asks in steps, as `step-form.scss` draws it. Its heading takes the focus when its turn comes. */
@Directive({
  selector: '[appStep]',
  host: { class: 'step', '[class.current]': 'appStep()', '[inert]': '!appStep() && !correctable()' },
})
export class StepDirective {
  /** Whether it is this step's turn. One that asks several questions gives the number of the current one. */
  readonly appStep = input.required<boolean | number>();
  /** It is done, but what was entered may still be changed. */
  readonly correctable = input(false);

  constructor() {
    const step = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    takeFocusOnChange(this.appStep, () => step.querySelector('h2') ?? step);
  }
}
