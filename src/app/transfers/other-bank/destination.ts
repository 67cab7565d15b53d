import { required, type SchemaPath } from '@angular/forms/signals';
import { AppConstants } from '@app/core/constants/app-constants';
import { isLike } from '@app/core/utils/shapes';
import { settings } from '@settings';
import { hasLength } from '../transfer-rules';
import type { TransferService } from '../transfer-service';

const { CCI_LENGTH } = AppConstants;

/** Whose account it is, as the bank says. */
export interface Holder {
  name: string;
  documentType: string;
  documentNumber: string;
  /** Proves to the bank that it was asked for this very account. */
  detailKey: string;
}

/** An account at another bank. Its holder never outlives its code: for another code there is another record. */
export interface Destination {
  readonly cci: string;
  /** Known where money can arrive at once. */
  readonly holder?: Holder;
}

/** Asks the bank for the account. Answers nothing when there is no such account. */
export async function findDestination(
  transfers: TransferService,
  cci: string,
): Promise<Destination | undefined> {
  const answer = await transfers.getValidateReceiverCci(cci).catch(() => undefined);
  const code = String(answer?.code);
  if (code === '730') return undefined;
  const isNamed = isLike(answer, { receiverFullName: '', receiverDocumentNumber: '', receiverDetailKey: '' });
  if (code !== '0' || !isNamed) return { cci };
  const holder = {
    name: answer.receiverFullName,
    documentType: answer.receiverDocumentType,
    documentNumber: answer.receiverDocumentNumber,
    detailKey: answer.receiverDetailKey,
  };
  return { cci, holder };
}

/** For the field in which customers enter the code of an account. */
export function requireCci(path: SchemaPath<string>): void {
  required(path);
  hasLength(path, 'Nº de cuenta debe tener', () => CCI_LENGTH);
}

/** What is wrong with a complete code. */
export function explainCci(cci: string, isRefused: boolean): string {
  if (cci.length !== CCI_LENGTH) return '';
  if (cci.startsWith(settings.OWN_BANK_CODE))
    return 'No puedes realizar Transferencias interbancarias al mismo banco de origen';
  return isRefused ? 'Nº de cuenta CCI inválido' : '';
}
