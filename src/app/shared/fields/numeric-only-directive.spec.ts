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

it.each([
  ['text', 10, '3406628114[]', '350-2287145', '3502287145'],
  ['text', 10, '34[]', '350-2287145', '3502287145'],
  ['text', 10, '34[]06628114', '7', '3406628114'],
  ['text', 10, '34[0]6628114', '555', '3406628114'],
  ['text', 10, '34[066]28114', '555', '3455528114'],
  ['tel', 9, '94[]1530762', '+51 940 125 873', '940125873'],
  // Numbers in the United States and in India.
  ['tel', 9, '941530762[]', '+1 940 125 8734', ''],
  ['tel', 9, '[]', '+91 94012 58731', ''],
])(
  'a field of type %s for %i digits that holds %s makes of a pasted %s %j',
  async (type, length, before, pasted, after) => {
    const fixture = TestBed.createComponent(Entry);
    fixture.componentRef.setInput('type', type);
    fixture.componentRef.setInput('length', length);
    await fixture.whenStable();
    const field: HTMLInputElement = fixture.nativeElement.querySelector('input');
    field.value = before.replace(/\D/g, '');
    field.setSelectionRange(before.indexOf('['), before.indexOf(']') - 1);
    const paste = { inputType: 'insertFromPaste', data: pasted, cancelable: true };
    if (field.dispatchEvent(new InputEvent('beforeinput', paste)))
      field.setRangeText(pasted, field.selectionStart!, field.selectionEnd!, 'end');
    field.dispatchEvent(new InputEvent('input', paste));
    expect(field.value).toBe(after);
  },
);
