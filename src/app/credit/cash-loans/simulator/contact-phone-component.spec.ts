import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { form } from '@angular/forms/signals';
import { checkContactPhone, type ContactPhone } from './contact-phone-component';

it.each([
  ['the number that the bank knows', null, true, true],
  ['no number in place of it', '', true, false],
  ['no number where none is required', '', false, true],
  ['half a number', '9123', false, false],
])('a loan with %s', (_, phone, phoneRequired, isValid) => {
  const field = TestBed.runInInjectionContext(() =>
    form(signal<ContactPhone>(phone), (path) => checkContactPhone(path, { phoneRequired })),
  );
  expect(field().valid()).toBe(isValid);
});
