/*
 * Pins down which passwords `hasCombinations` accepts, first with runs of four forbidden, then
 * six.
 */
import { hasCombinations } from './password-rules';

describe('hasCombinations', () => {
  // 905150 fails because its neighbouring pairs 51 and 50 differ by 1.
  it.each([
    ['274905', true],
    ['901357', true],
    ['27490', false],
    ['111111', false],
    ['112233', false],
    ['272727', false],
    ['121314', false],
    ['905150', false],
    ['581234', false],
    ['984321', false],
    ['345678', false],
    ['987654', false],
  ])('%s: %s', (password, good) => {
    expect(hasCombinations(password, 4)).toBe(good);
  });

  // 581234 contains the run 1234, but no run of six.
  it('may forgive runs that are shorter than the password', () => {
    expect(['581234', '984321', '345678', '987654'].map((one) => hasCombinations(one, 6))).toEqual([
      true,
      true,
      false,
      false,
    ]);
  });
});
