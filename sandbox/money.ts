/** The bank keeps whole cents; its API speaks decimal amounts. */
export function toDecimal(cents: number): number {
  return cents / 100;
}

export function toCents(amount: number): number {
  return Math.round(amount * 100);
}
