import { hideNumbers } from '@app/core/utils/texts';
import { withoutMatrixParameters } from './site-tag';

/** Parts of a purchase's number are as good as none. */
const UNTOUCHED = ['transaction_id', 'user_id'];

/** What may leave the app: no codes in addresses, and no whole number of a card, account, document or phone. */
export function safeParameters(parameters: object): Record<string, unknown> {
  const safe = Object.entries(parameters).map(([name, value]) => {
    if (typeof value !== 'string' || UNTOUCHED.includes(name)) return [name, value];
    return [name, hideNumbers(name === 'path' ? withoutMatrixParameters(value) : value)];
  });
  return Object.fromEntries(safe);
}
