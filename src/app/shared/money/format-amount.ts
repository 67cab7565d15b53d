/** What stands before an amount. Every currency but the sol is written as dollars. */
export function currencySymbol(currencyCode: string): 'S/' | '$' {
  return currencyCode === 'PEN' ? 'S/' : '$';
}

/** "S/ 1,234.50". What is no number gives an empty text. `decimals` is the least that is shown, two the most. */
export function formatAmount(
  amount: number | string | null | undefined,
  symbol = 'S/',
  decimals = 2,
): string {
  const number = typeof amount === 'string' ? (amount.trim() ? Number(amount) : NaN) : (amount ?? NaN);
  if (Number.isNaN(number)) return '';
  const digits = { minimumFractionDigits: decimals, maximumFractionDigits: 2 };
  return `${number < 0 ? '-' : ''}${symbol} ${Math.abs(number).toLocaleString('en-US', digits)}`;
}
