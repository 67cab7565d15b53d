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
    const digitsOf = (text: string | null) => text?.replace(/\D/g, '') ?? '';
    const isWhole = (text: string | null) => digitsOf(text).length >= this.appNumericOnly();

    // A whole number that is pasted takes the place of what stands there. What a keyboard composes is added to it.
    const takePasted = (event: Event) => {
      const { data, inputType } = event as InputEvent;
      // A page may have refused it, and emptied the field.
      if (!data || !field.value || !isWhole(data) || inputType.includes('Composition')) return;
      // Cut to the length of a Peruvian one, a phone number from abroad may be a stranger's.
      const isForeign =
        field.type === 'tel' && digitsOf(data).replace(CALLING_CODE, '').length > this.appNumericOnly();
      field.value = isForeign ? '' : data;
    };
    field.addEventListener('input', takePasted, { capture: true });
    keepOnly(field, (text) => {
      const digits = digitsOf(text);
      // A shorter number may begin like this because its first digit is missing.
      const isPhone = field.type === 'tel' && isWhole(field.value);
      return (isPhone ? digits.replace(CALLING_CODE, '') : digits).slice(0, this.appNumericOnly());
    });
    // What has no room would push out the last digits, unseen.
    field.addEventListener('beforeinput', (event) => {
      const kept = field.value.length - (field.selectionEnd! - field.selectionStart!);
      const hasRoom = kept + (digitsOf(event.data).length || 1) <= this.appNumericOnly();
      // The Enter key counts as a line break: without it, no form is sent.
      const isText = event.inputType.startsWith('insert') && event.inputType !== 'insertLineBreak';
      if (isText && !hasRoom && !isWhole(event.data)) event.preventDefault();
    });
  }
}
