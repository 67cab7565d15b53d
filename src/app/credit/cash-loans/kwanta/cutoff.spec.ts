import { secondsToCutoff } from './cutoff';

it.each([
  ['15:30:00', undefined],
  ['15:30:01', 29 * 60 + 59],
  ['15:45:00', 15 * 60],
  ['15:59:30.900', 30],
  ['16:00:00.400', 0],
  ['16:00:01', undefined],
  ['03:45:00', undefined],
])('at %s in Lima the terms hold for %s more seconds that count', (time, left) => {
  expect(secondsToCutoff(new Date(`2026-12-23T${time}-05:00`))).toBe(left);
});
