import { Directive, ElementRef, inject } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { TakeOffAccentMark } from '@app/core/utils/texts';
import { keepOnly } from '@app/shared/fields/keep-only';

/** Keeps a text field to what the card processor takes as a name: the letters from A to Z, without accents, and blanks. */
@Directive({ selector: 'input[alphaInput]', hostDirectives: [PrivateDirective] })
export class AlphaInputDirective {
  constructor() {
    keepOnly(inject(ElementRef).nativeElement, (text) => TakeOffAccentMark(text).replace(/[^a-z ]/gi, ''));
  }
}
