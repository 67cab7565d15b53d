import { AppConstants } from '@app/core/constants/app-constants';
import { OtpConstants } from '@app/core/constants/otp-constants';
import { answerRefusal, readPackedRefusal } from '@app/core/http/refusal';
import { bankClock } from '@app/core/utils/dates';
import { CTS_DESTINATION_MODAL } from '@app/shared/modal/messages/transfer-messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { formatAmount } from '@app/shared/money/format-amount';
import type { VoucherTemplate } from '@app/shared/receipt/voucher-template';
import { VoucherTemplates } from '@app/shared/receipt/voucher-templates';
import { refusedAmounts, TRANSFER_ERROR_CODE_MODALS, withinBankRefusals } from '../transfer-errors';
import type { LegacyTransferRequest, TransferResult } from '../transfer-service';
import type { OldTransferForm } from './old-transfer-form';
import { type OldTransferType, OldTransferTypes } from './old-transfer-types';

/** A transfer as the customer has settled on it: the form may change afterwards, this does not. */
export interface OldTransfer {
  type: OldTransferType;
  request: LegacyTransferRequest;
  /** HTML. */
  question: string;
  /** The transfer's receipt, which has no number before the bank gives one. */
  toVoucher(transactionNumber: string): VoucherTemplate;
}

export function settle(type: OldTransferType, form: OldTransferForm): OldTransfer {
  const request = form.toRequest();
  const amount = formatAmount(request.amount, form.currency().symbol);
  const originName = form.origin()!.productName;
  const destinationName = form.destination()?.productName;
  const destination = destinationName
    ? `tu ${destinationName}`
    : `la cuenta Nº ${request.destinationAccount}`;

  return {
    type,
    request,
    question: `¿Estás seguro que quieres realizar una transferencia por ${unbroken(amount)} desde tu ${originName} a ${destination}?`,
    toVoucher: (transactionNumber) => {
      const voucher = VoucherTemplates.LEGACY_TRANSFER_VOUCHER({
        Origen: [originName, `Nº${request.originAccount}`],
        Destino: [type.destinationKind || destinationName!, `Nº${request.destinationAccount}`],
        Fecha: bankClock().toLocaleDateString(AppConstants.LOCALE),
        'Nº Transacción': transactionNumber,
      });
      const { header, subHeader } = voucher.card;
      voucher.title = `<strong>¡Todo Listo!</strong> La transferencia ${type.pageTitle} fue realizada con éxito.`;
      header.dynamicText = amount;
      header.dynamicText2 = originName;
      header.dynamicText3 = destination;
      subHeader.dynamicText = request.email ?? '';
      subHeader.hidden = type === OldTransferTypes.OWN_ACCOUNTS;
      return voucher;
    },
  };
}

/** Keeps a symbol and its amount on one line. */
export function unbroken(amount: string): string {
  return amount.replace(' ', '\u00a0');
}

/** Fills an analytics entry. Only transfers to other banks say to which, and whose account it is there. */
export function describeForAnalytics(
  { TAG, TAG1 }: { TAG: object; TAG1: object },
  { type, request }: OldTransfer,
): object {
  if (type !== OldTransferTypes.OTHER_BANK) return { ...TAG, sub_category: type.subCategory };
  return {
    ...TAG1,
    sub_category: `${type.subCategory} - ${request.ownAccount ? 'cuenta propia' : 'otra cuenta'}`,
    destination_bank: request.financialInstitution?.toLowerCase(),
  };
}

/** The bank's own explanation, if it has given one. */
export function explainRefusal(failure: unknown): ModalOptions | undefined {
  const { message } = readPackedRefusal(failure);
  return message ? { ...CTS_DESTINATION_MODAL, message } : undefined;
}

/** For a transfer's own call. One that failed for any reason but these may have moved the money. */
export function answerTransferRefusal(type: OldTransferType, failure: unknown): TransferResult {
  const reasons = Object.keys({ ...TRANSFER_ERROR_CODE_MODALS, ...withinBankRefusals });
  // Between own accounts no code is used up: the balance may lack what the first of two calls has moved.
  const known =
    type === OldTransferTypes.OWN_ACCOUNTS
      ? reasons.filter((code) => !refusedAmounts[Number(code)])
      : [...reasons, ...OtpConstants.OTP_REFUSALS];
  return answerRefusal(failure, known);
}
