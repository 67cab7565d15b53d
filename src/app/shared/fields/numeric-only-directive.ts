import { Directive, ElementRef, inject, input } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';

/**
 * Keeps a text field to digits, and with a number to so many of them: a pasted card number keeps all of its digits,
 * where `maxlength` would count the blanks. The form that the field belongs to sees nothing else either.
 */
@Directive({
  selector: 'input[appNumericOnly]',
  hostDirectives: [PrivateDirective],
  host: { inputmode: 'numeric' },
})
export class NumericOnlyDirective {
  readonly appNumericOnly = input<number | ''>('');

  constructor() {
    const field: HTMLInputElement = inject(ElementRef).nativeElement;
    const keepDigits = () => {
      const digits = field.value.replace(/\D/g, '').slice(0, this.appNumericOnly() || undefined);
      if (digits !== field.value) field.value = digits;
    };
    // Capturing, so that it runs before the form reads the field.
    field.addEventListener('input', keepDigits, { capture: true });
    // A digit typed into the middle of a full field would push out the last one, unseen.
    field.addEventListener('beforeinput', (event) => {
      const isFull =
        field.value.length === this.appNumericOnly() && field.selectionStart === field.selectionEnd;
      if (isFull && event.inputType === 'insertText') event.preventDefault();
    });
  }
}
