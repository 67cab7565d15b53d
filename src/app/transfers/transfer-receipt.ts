import { AppConstants } from '@app/core/constants/app-constants';
import { isNative } from '@app/core/phone/platform';
import type { AuthorizationMethod } from '@app/authorization/authorization';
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
  ownAccount: boolean;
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
    icon: 'i-success-purple',
    wasUnsuccessful: false,
    productType: 'TRANSFER',
    transferTypeCode: type.code,
    transferTypeDes: type.label,
    finantialInstitution: bank,
    ownAccount: transfer.ownAccount,
    isDeferredTransfer: transfer.isDeferred,
    operation,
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

/** Turns the receipt of a transfer into the news that it did not take place. */
export function fillTransferVoucherError(voucher: VoucherTemplate): VoucherTemplate {
  const { card } = voucher;
  return {
    ...voucher,
    title: 'Transferencia incompleta',
    mobileTitle: 'Transferencia incompleta',
    icon: 'i-alert-purple',
    wasUnsuccessful: true,
    productType: 'TRANSFER',
    card: {
      ...card,
      header: { staticText: '', dynamicText: 'Lo sentimos' },
      subHeader: {
        staticText: '',
        dynamicText: 'No hemos podido realizar la transferencia',
        hidden: false,
      },
      leftSide: [
        { class: 'title', content: 'Disculpa los inconvenientes' },
        { class: 'title', content: 'Por favor, inténtalo nuevamente' },
      ],
      rightSide: card.rightSide.slice(0, 2),
    },
  };
}
