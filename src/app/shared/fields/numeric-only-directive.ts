import { Directive, ElementRef, inject } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';

/** Keeps a text field to digits. The form that it belongs to sees nothing else either. */
@Directive({
  selector: 'input[appNumericOnly]',
  hostDirectives: [PrivateDirective],
  host: { inputmode: 'numeric' },
})
export class NumericOnlyDirective {
  constructor() {
    const field: HTMLInputElement = inject(ElementRef).nativeElement;
    const keepDigits = () => {
      const digits = field.value.replace(/\D/g, '');
      if (digits !== field.value) field.value = digits;
    };
    // Capturing, so that it runs before the form reads the field.
    field.addEventListener('input', keepDigits, { capture: true });
  }
}
