/** For comparing amounts: a sum of decimal numbers may miss the amount it stands for, its whole cents never do. */
export function toCents(amount: number): number {
  return Math.round(amount * 100);
}
