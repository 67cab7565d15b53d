import { Directive, ElementRef, inject } from '@angular/core';
import { TakeOffAccentMark } from '@app/core/utils/texts';
import { keepOnly } from '@app/shared/fields/keep-only';

/** Writes the name of a company as the bank does: in plain letters. */
@Directive({ selector: 'input[appCompanyName]' })
export class CompanyNameDirective {
  constructor() {
    keepOnly(inject(ElementRef).nativeElement, (text) => TakeOffAccentMark(text).replace(/["_°¿¨]/g, ''));
  }
}
