import { Directive, ElementRef, inject } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { TakeOffAccentMark } from '@app/core/utils/texts';

/** Keeps a text field to what the card processor takes as a name: the letters from A to Z, without accents, and blanks. */
@Directive({ selector: 'input[alphaInput]', hostDirectives: [PrivateDirective] })
export class AlphaInputDirective {
  constructor() {
    const field: HTMLInputElement = inject(ElementRef).nativeElement;
    const keepLetters = (event: Event) => {
      // Text that a keyboard is still composing must stay as it is, or the keyboard enters it twice.
      if ((event as InputEvent).isComposing) return;
      const letters = TakeOffAccentMark(field.value).replace(/[^a-z ]/gi, '');
      if (letters !== field.value) field.value = letters;
    };
    // Capturing, so that it runs before the form reads the field.
    field.addEventListener('input', keepLetters, { capture: true });
    field.addEventListener('compositionend', () => field.dispatchEvent(new Event('input')));
  }
}
