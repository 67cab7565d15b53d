import { expirationOf, type ProductTransaction } from '../catalogue';

const MONTH_MS = 2_630_016_000;

/** How long a code can still be used, in whole months. */
export function getExpirationDate(transaction: ProductTransaction): string {
  const left = expirationOf(transaction).getTime() - Date.now();
  if (left < 0) return 'Vencido';
  if (transaction.markAsUsed) return 'Utilizado';
  const months = Math.floor(left / MONTH_MS);
  return months === 1 ? 'Vence en 1 mes' : `Vence en ${months} meses`;
}
