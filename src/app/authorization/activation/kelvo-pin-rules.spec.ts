import { KelvoPinRules } from './kelvo-pin-rules';

it.each([
  ['012345', false, true],
  ['456789', false, true],
  ['543210', false, true],
  ['567890', true, true],
  ['321098', true, true],
  ['777777', true, false],
  ['777778', true, true],
  ['11223', false, false],
])('PIN %s: no run %s, different digits %s', (pin, noRun, different) => {
  expect([KelvoPinRules.hasNoRun(pin), KelvoPinRules.hasDifferentDigits(pin)]).toEqual([noRun, different]);
});
