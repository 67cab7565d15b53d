import { calculateAppVersionBreakpoint, isOlder } from './forced-update-service';

describe('the oldest app that may be used', () => {
  it.each([
    ['3.4.1', 1, '3.3.1'],
    ['3.0.2', 1, '2.9.2'],
    ['6.24.0', 1, '6.23.0'],
    ['6.24.0', 0, '6.24.0'],
    ['60.24', 1, '60.23'],
    ['6.3.0', 14, '4.9.0'],
  ])('%s less %i is %s', (version, allowed, expected) => {
    expect(calculateAppVersionBreakpoint(version, allowed)).toBe(expected);
  });

  it.each([
    ['6.1.9', '6.2.0', true],
    ['6.20.0', '6.3.0', false],
    ['6.2', '6.2.0', false],
    ['6.2', '6.2.1', true],
    ['6.2.0', calculateAppVersionBreakpoint('6.24.0', NaN), false],
    ['6.2.0', calculateAppVersionBreakpoint('0.2.0', 5), false],
    ['', '6.2.0', false],
  ])('%j is older than %j: %s', (installed, minimum, expected) => {
    expect(isOlder(installed, minimum)).toBe(expected);
  });
});
