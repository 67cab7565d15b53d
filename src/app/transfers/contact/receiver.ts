import { isLike, entriesLike } from '@app/core/utils/shapes';
import type { BankDirectoryResult, BankEntity } from '../transfer-service';
import type { SelectItem } from './select-search-control-component';

/** Who gets money under a phone number, as the banks' directory says. */
export interface Receiver {
  readonly phoneNumber: string;
  readonly name: string;
  readonly banks: readonly SelectItem[];
  /** Names the search to the bank whenever it is asked for this transfer. */
  readonly sessionKey: string;
}

/** Nothing for an answer without a receiver or a bank. */
export function readReceiver(answer: BankDirectoryResult): Receiver | undefined {
  const banks = entriesLike<BankEntity>(answer.bankEntities, {
    receiverBankCode: '',
    receiverBankShortName: '',
  });
  const isNamed = isLike(answer, { phoneNumber: '', receiverFullName: '', sessionKey: '' });
  if (String(answer.code) !== '0' || !isNamed || !banks.length) return undefined;
  return {
    phoneNumber: answer.phoneNumber,
    name: answer.receiverFullName,
    banks: banks.map(({ receiverBankCode, receiverBankName, receiverBankShortName }) => ({
      code: receiverBankCode,
      name: receiverBankName,
      shortName: receiverBankShortName,
    })),
    sessionKey: answer.sessionKey,
  };
}
