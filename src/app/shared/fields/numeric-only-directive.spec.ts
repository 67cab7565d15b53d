import { Component, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NumericOnlyDirective } from './numeric-only-directive';

@Component({
  imports: [NumericOnlyDirective],
  template: `<input [type]="type()" [appNumericOnly]="length()" />`,
})
class Entry {
  readonly type = input('text');
  readonly length = input.required<number>();
}

it.each([
  ['text', 10, '340 662 8114', '3406628114'],
  ['text', 8, 'DNI 41.530.762', '41530762'],
  ['text', 20, '041-003-12345678901234-99', '04100312345678901234'],
  ['tel', 9, '+51 940 125 873', '940125873'],
  ['tel', 9, '51940125873', '940125873'],
  // A number in Lima.
  ['tel', 9, '01 444-3322', '014443322'],
  // A mobile number that still lacks its 9.
  ['tel', 9, '51 234 567', '51234567'],
  // An account, which begins like Peru's calling code.
  ['text', 10, '519 401 258 73', '5194012587'],
])(
  'a field of type %s for %i digits makes of %j, pasted or typed, %s',
  async (type, length, pasted, digits) => {
    const fixture = TestBed.createComponent(Entry);
    fixture.componentRef.setInput('type', type);
    fixture.componentRef.setInput('length', length);
    await fixture.whenStable();
    const field: HTMLInputElement = fixture.nativeElement.querySelector('input');
    const enter = (text: string) => {
      const key = new InputEvent('beforeinput', { inputType: 'insertText', cancelable: true });
      if (field.dispatchEvent(key))
        field.setRangeText(text, field.selectionStart!, field.selectionEnd!, 'end');
      field.dispatchEvent(new InputEvent('input'));
    };
    enter(pasted);
    expect(field.value).toBe(digits);
    field.value = '';
    for (const key of pasted) enter(key);
    expect(field.value).toBe(digits);
  },
);
