/** What stands before an amount. Every currency but the sol is written as dollars. */
export function currencySymbol(currencyCode: string): 'S/' | '$' {
  return currencyCode === 'PEN' ? 'S/' : '$';
}

/** By the least number of decimals. The first takes a slow phone longer than a page full of amounts, and comes with the code. */
const formats: Partial<Record<number, Intl.NumberFormat>> = { 2: createFormat(2) };

/**
 * "S/ 1,234.50": in soles where the bank names no currency. What is no number gives an empty text. `decimals` is the least
 * that is shown, two the most.
 */
export function formatAmount(
  amount: number | string | null | undefined,
  symbol?: string | null,
  decimals = 2,
): string {
  const number = typeof amount === 'string' ? (amount.trim() ? Number(amount) : NaN) : (amount ?? NaN);
  if (Number.isNaN(number)) return '';
  const format = (formats[decimals] ??= createFormat(decimals));
  const written = format.format(Math.abs(number));
  const isNegative = number < 0 && /[1-9]/.test(written);
  return `${isNegative ? '-' : ''}${symbol ?? 'S/'} ${written}`;
}

function createFormat(decimals: number): Intl.NumberFormat {
  return new Intl.NumberFormat('en-US', { minimumFractionDigits: decimals, maximumFractionDigits: 2 });
}
