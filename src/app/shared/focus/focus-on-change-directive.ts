import { Directive, ElementRef, inject, input } from '@angular/core';
import { takeFocusOnChange } from './take-focus';

/** For a text that tells where the customer is: it takes the focus whenever the value becomes another one. */
@Directive({ selector: '[appFocusOnChange]' })
export class FocusOnChangeDirective {
  readonly appFocusOnChange = input.required<unknown>();

  constructor() {
    const { nativeElement } = inject(ElementRef);
    takeFocusOnChange(this.appFocusOnChange, () => nativeElement);
  }
}
