import type { AuthorizationMethod } from '@app/authorization/authorization';
import { AppConstants } from '@app/core/constants/app-constants';
import { isNative } from '@app/core/phone/platform';
import { bankClock } from '@app/core/utils/dates';
import { formatAmount } from '@app/shared/money/format-amount';
import type { VoucherTemplate } from '@app/shared/receipt/voucher-template';
import type { VoucherTemplates } from '@app/shared/receipt/voucher-templates';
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
  commission: number;
  itf: number;
  operation: string;
  isDeferred?: boolean;
  method: AuthorizationMethod;
  transactionNumber: string;
  /** Where the bank has sent the receipt, if anywhere. */
  email: string;
}

/** Fills the receipt of a transfer to an account, whichever bank that is at. */
export function fillTransferVoucher(
  create: typeof VoucherTemplates.TRANSFER_PAGE_VOUCHER,
  transfer: CompletedTransfer,
): VoucherTemplate {
  const { type, email, operation, bank } = transfer;
  const now = bankClock();
  const channelCode = isNative() ? 'APP' : 'WEB';
  const format = (amount: number) => formatAmount(amount, transfer.currencySymbol);
  const voucher = create({
    'Cuenta de origen': transfer.originAccount,
    'Cuenta de destino': transfer.destinationAccount,
    'Riraz destinatario': bank,
    Comisión: format(transfer.commission),
    ITF: format(transfer.itf),
    Fecha: now.toLocaleDateString(AppConstants.LOCALE),
    Hora: now.toLocaleTimeString(AppConstants.LOCALE),
    Canal: AppConstants.RECEIPT_CHANNELS[channelCode],
    Operación: operation,
    'N° Transacción': transfer.transactionNumber,
  });
  const { card } = voucher;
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
    },
  };
}
