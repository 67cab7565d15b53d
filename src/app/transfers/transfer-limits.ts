import { isNative } from '@app/core/phone/platform';
import type { TransferService } from './transfer-service';

/** Where the bank keeps the largest amounts, and what holds while it names none. */
interface TransferLimit {
  /** Parameters by channel. */
  readonly keys: Readonly<Record<'WEB' | 'APP', { readonly PEN: string; readonly USD: string }>>;
  readonly defaults: { readonly PEN: number; readonly USD: number };
}

export const TRANSFER_MIN_AMOUNT = 1;
/** No parameter limits what customers move between accounts of their own. */
export const OWN_ACCOUNTS_MAX_AMOUNT = 9_999_999_999.99;

/** To another customer of the bank, or to another bank within days. */
export const TRANSFER_LIMIT: TransferLimit = {
  keys: { WEB: { PEN: 'WEBMAPEN', USD: 'WEBMAUSD' }, APP: { PEN: 'APPMAPEN', USD: 'APPMAUSD' } },
  defaults: { PEN: 9000, USD: 2600 },
};

/** To another bank at once. The phone app has no dollar parameter of its own. */
export const IMMEDIATE_TRANSFER_LIMIT: TransferLimit = {
  keys: { WEB: { PEN: 'WEBTINMAPEN', USD: 'WEBTINMAUSD' }, APP: { PEN: 'APPTINMAPEN', USD: 'WEBTINMAUSD' } },
  defaults: { PEN: 30_000, USD: 10_000 },
};

/** In the older form, wherever it runs. */
export const LEGACY_TRANSFER_LIMIT: TransferLimit = {
  keys: { WEB: { PEN: 'MAPEN', USD: 'MAUSD' }, APP: { PEN: 'MAPEN', USD: 'MAUSD' } },
  defaults: TRANSFER_LIMIT.defaults,
};

/** To a phone contact: in soles, and from the phone app only. */
export const CONTACT_TRANSFER_LIMIT = { key: 'APPINTOPMAPEN', default: 500 };

/** The largest amounts in soles and dollars. Unless the bank names both, neither of its own holds. */
export async function getTransferLimit(
  transfers: TransferService,
  { keys, defaults }: TransferLimit,
): Promise<TransferLimit['defaults']> {
  const { PEN, USD } = keys[isNative() ? 'APP' : 'WEB'];
  try {
    const answers = await Promise.all([PEN, USD].map((key) => transfers.getMaxTransferAmount(key)));
    const [soles, dollars] = answers.map((answer) => Number(answer?.value));
    return soles > 0 && dollars > 0 ? { PEN: soles, USD: dollars } : defaults;
  } catch (failure) {
    console.error('The transfer limits could not be read', failure);
    return defaults;
  }
}
