import type { AuthorizationMethod } from '@app/authorization/authorization';
import { AppConstants } from '@app/core/constants/app-constants';
import { isNative } from '@app/core/phone/platform';
import { formatAmount } from '@app/shared/money/format-amount';
import type { VoucherTemplate } from '@app/shared/receipt/voucher-template';
import type { TransferType } from './transfer-types';

/** A transfer that the bank has carried out. */
export interface CompletedTransfer {
  type: TransferType;
  amount: number;
  currencySymbol: string;
  originAccount: string;
  originName: string;
  destinationAccount: string;
  /** As the sentence ends: whose account it is, or which of the customer's. */
  beneficiary: string;
  bank: string;
  commission?: number;
  itf?: number;
  operation: string;
  isDeferred?: boolean;
  method: AuthorizationMethod;
  transactionNumber: string;
  /** Where the bank has sent the receipt, if anywhere. */
  email: string;
}

/** Fills the receipt of a transfer to an account, whichever bank that is at. */
export function fillTransferVoucher(voucher: VoucherTemplate, transfer: CompletedTransfer): VoucherTemplate {
  const { card } = voucher;
  const { type, email, operation, bank } = transfer;
  const now = new Date();
  const channelCode = isNative() ? 'APP' : 'WEB';
  const format = (amount = 0) => formatAmount(amount, transfer.currencySymbol);
  const values = [
    transfer.originAccount,
    transfer.destinationAccount,
    bank,
    format(transfer.commission),
    format(transfer.itf),
    now.toLocaleDateString(AppConstants.LOCALE),
    now.toLocaleTimeString(AppConstants.LOCALE),
    AppConstants.RECEIPT_CHANNELS[channelCode],
    operation,
    transfer.transactionNumber,
  ];
  return {
    ...voucher,
    title: 'Transferencia exitosa',
    mobileTitle: 'Transferencia exitosa',
    transferTypeCode: type.code,
    transferTypeDes: type.label,
    finantialInstitution: bank,
    isDeferredTransfer: transfer.isDeferred,
    channelCode,
    typeAuth: transfer.method,
    card: {
      ...card,
      header: {
        ...card.header,
        dynamicText: format(transfer.amount),
        dynamicText2: transfer.originName,
        dynamicText3: transfer.beneficiary,
      },
      subHeader: {
        staticText: email && card.subHeader.staticText,
        dynamicText: email,
        hidden: !email,
      },
      rightSide: card.rightSide.map((cell, row) => ({ ...cell, content: values[row] })),
    },
  };
}
