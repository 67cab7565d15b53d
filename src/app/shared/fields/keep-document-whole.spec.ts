import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { keepDocumentWhole } from './keep-document-whole';
import { NumericOnlyDirective } from './numeric-only-directive';

@Component({
  imports: [NumericOnlyDirective],
  template: '<input autocomplete="username" [appNumericOnly]="8" />',
})
class Login {
  constructor() {
    keepDocumentWhole(() => 8);
  }
}

const input = (inputType?: string, data?: string) =>
  new InputEvent('input', { bubbles: true, inputType, data });

it.each([
  ['a saved DNI', '45871236', input(), '45871236'],
  ["a saved foreigner's card", '458712369', input(), ''],
  ['the same in Firefox', '458712369', input('insertReplacementText', '458712369'), ''],
  ['a pasted one', '458712369', input('insertFromPaste', '458712369'), ''],
  ['one that is pasted with its name', 'CE 458712369 ', input('insertFromPaste', 'CE 458712369 '), ''],
  ['one that is pasted in groups', '458 712 369', input('insertFromPaste', '458 712 369'), ''],
  ['a DNI in groups', '45.871.236', input('insertFromPaste', '45.871.236'), '45871236'],
  ['a DNI with its check digit', '45871236-4', input('insertFromPaste', '45871236-4'), '45871236'],
  ['a digit too many', '458712369', input('insertText'), '45871236'],
  ['one that a keyboard has composed', '458712369', new CompositionEvent('compositionend'), '45871236'],
])('%s is no other number in the field', async (_what, text, event, kept) => {
  const login = TestBed.createComponent(Login);
  await login.whenStable();
  const field: HTMLInputElement = login.nativeElement.querySelector('input');
  field.value = text;
  field.dispatchEvent(event);
  expect(field.value).toBe(kept);
});
