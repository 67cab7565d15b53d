import { Directive, ElementRef, inject, input } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { cleanPhoneNumber } from '@app/core/utils/phone-number';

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
    const keepDigits = () => {
      const length = this.appNumericOnly();
      let digits = field.value.replace(/\D/g, '');
      // Only what is too long has a calling code: numbers in Lima begin like one.
      if (field.type === 'tel' && digits.length > length)
        digits = cleanPhoneNumber(field.value).replace(/\D/g, '');
      digits = digits.slice(0, length);
      if (digits !== field.value) field.value = digits;
    };
    // Capturing, so that it runs before the form reads the field.
    field.addEventListener('input', keepDigits, { capture: true });
    // What gets into the middle of a full field would push out the last digits, unseen.
    field.addEventListener('beforeinput', (event) => {
      const isFull =
        field.value.length === this.appNumericOnly() && field.selectionStart === field.selectionEnd;
      if (isFull && event.inputType.startsWith('insert')) event.preventDefault();
    });
  }
}
