import { HideTextPipe } from './hide-text-pipe';

it.each([
  ['4111222233334444', 4, '**** **** **** 4444 '],
  ['3104872956', 4, '**** **29 56'],
  ['******482', 3, '*** *** 482 '],
  ['123', 4, '123'],
  [null, 4, ''],
])('%s shows its last %i characters', (text, visible, masked) => {
  expect(new HideTextPipe().transform(text, visible)).toBe(masked);
});
