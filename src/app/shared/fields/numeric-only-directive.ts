import { Directive, ElementRef, inject, input } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { keepOnly } from './keep-only';

/** What people dial before a mobile number. No other number of nine digits begins so: in Lima, 01 is not followed by 9. */
const CALLING_CODE = /^((00)?51|0?1(?=9))/;

/**
 * Keeps a text field to digits, and to so many of them: a pasted number keeps all of its digits, where `maxlength` would
 * count the blanks. A field of the type "tel" takes phone numbers with their calling code, too. The form that the field
 * belongs to sees nothing but the digits.
 */
@Directive({
  selector: 'input[appNumericOnly]',
  hostDirectives: [PrivateDirective],
  host: { inputmode: 'numeric' },
})
export class NumericOnlyDirective {
  readonly appNumericOnly = input.required<number>();

  constructor() {
    const field: HTMLInputElement = inject(ElementRef).nativeElement;
    const digitsOf = (text: string) => text.replace(/\D/g, '');
    keepOnly(field, (text) => {
      const length = this.appNumericOnly();
      const digits = digitsOf(text);
      // A shorter number may begin like this because its first digit is missing.
      const isWhole = digitsOf(field.value).length >= length;
      return (field.type === 'tel' && isWhole ? digits.replace(CALLING_CODE, '') : digits).slice(0, length);
    });
    // What gets into the middle of a full field would push out the last digits, unseen.
    field.addEventListener('beforeinput', (event) => {
      const isFull =
        field.value.length === this.appNumericOnly() && field.selectionStart === field.selectionEnd;
      // The Enter key counts as a line break: without it, no form is sent.
      const isText = event.inputType.startsWith('insert') && event.inputType !== 'insertLineBreak';
      if (isFull && isText) event.preventDefault();
    });
  }
}
