import { AppConstants } from '@app/core/constants/app-constants';

const { PASSWORD_LENGTH } = AppConstants;

/**
 * Whether a password mixes its digits well enough. `run` is the number of digits in a row that must not count up or
 * down.
 */
export function hasCombinations(password: string, run: number): boolean {
  const pairs = [0, 2, 4].map((start) => Number(password.slice(start, start + 2)));
  return (
    password.length === PASSWORD_LENGTH &&
    new Set(password).size >= 4 &&
    !partsOf(password, run).some((part) => '0123456789'.includes(part) || '9876543210'.includes(part)) &&
    Math.abs(pairs[0] - pairs[1]) !== 1 &&
    Math.abs(pairs[1] - pairs[2]) !== 1
  );
}

function partsOf(text: string, length: number): string[] {
  return Array.from({ length: text.length - length + 1 }, (_, start) => text.slice(start, start + length));
}
