import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { form, validate } from '@angular/forms/signals';
import { AmountRangeValidator } from './amount-range-validator';

describe('an amount between 0.05 and 9000', () => {
  it.each([
    [0.04, false],
    [0.05, true],
    [9000, true],
    [9000.01, false],
    [null, false],
  ])('%s: %s', (amount, isValid) => {
    const field = TestBed.runInInjectionContext(() =>
      form(signal<number | null>(amount), (path) => validate(path, AmountRangeValidator(0.05, 9000))),
    );
    expect(field().valid()).toBe(isValid);
  });
});
