import { AppConstants } from '@app/core/constants/app-constants';
import type { PassiveAccount } from '@app/core/data/passive-account';
import type { UserProfile } from '@app/core/data/user-profile';
import { bankClock } from '@app/core/utils/dates';
import { formatAmount } from '@app/shared/money/format-amount';
import type { VoucherTemplate } from '@app/shared/receipt/voucher-template';
import { VoucherTemplates } from '@app/shared/receipt/voucher-templates';
import { currencyOf, describeAmount, findTransferOption } from '../transfer-rules';
import type { TransferWidgetTokenResponse } from '../transfer-service';
import type { Receiver } from './receiver';
import type { SelectItem } from './select-search-control-component';

/** A transfer to a contact as the customer has settled on it. */
export interface ContactTransfer {
  receiver: Receiver;
  bank: SelectItem;
  origin: PassiveAccount;
  amount: number;
  description: string;
}

/** A transfer to a contact that the bank has agreed to, with what it costs. */
export interface AgreedTransfer extends ContactTransfer {
  /** Whose account it is, and at which bank, as the bank says now. */
  name: string;
  bankName: string;
  operation: string;
  toOneself: boolean;
  itf: number;
  commission: number;
}

export function agree(transfer: ContactTransfer, answer: TransferWidgetTokenResponse): AgreedTransfer {
  const { receiver, bank, amount } = transfer;
  return {
    ...transfer,
    amount: answer.transferAmount ?? amount,
    name: answer.receiverCustomerName || receiver.name,
    bankName: answer.receiverBankShortName || bank.shortName,
    operation: answer.operationName ?? '',
    toOneself: !!answer.sameCustomerFlag,
    itf: answer.itfAmount ?? 0,
    commission: answer.commisionAmount ?? 0,
  };
}

/** What the customer approves. Rows that begin with "TRNFRS." are for the authorization server. */
export function describeContactTransfer(
  { receiver, bank, origin, amount, name, operation, toOneself, itf, commission }: AgreedTransfer,
  { userId, deviceType, date }: { userId: string; deviceType: string; date: string },
): Record<string, string | number> {
  const currency = currencyOf(origin).value;
  return {
    'S.Nombre': name,
    'S.Origen': origin.productName,
    'S.Operación': operation,
    ...describeAmount(amount, currency),
    ...describeAmount(itf, currency, 'ITF'),
    ...describeAmount(commission, currency, 'Comisión'),
    'D.Fecha': date,
    amount,
    userId,
    deviceType,
    flow: 'TRNFRS',
    'TRNFRS.transferType': '03',
    'TRNFRS.transferTypeCts': '02',
    'TRNFRS.transferSubTypeCode': '01',
    'TRNFRS.TransferenciaTipo': '02',
    'TRNFRS.transferenciaSubTipo': '01',
    'TRNFRS.transferenciaOpcion': findTransferOption(toOneself, bank.code),
    'TRNFRS.origenCuentaTipo': '01',
    'TRNFRS.beneficiarioBanco': bank.code,
    'TRNFRS.beneficiarioCuenta': receiver.phoneNumber,
    'TRNFRS.beneficiarioDoc': '',
    'TRNFRS.transferenciaMonto': amount,
    'TRNFRS.name': 'WIDGET_TRANSFERS',
    'TRNFRS.card': 'WIDGET_TRANSFERS',
  };
}

export function fillContactVoucher(
  { receiver, origin, amount, name, bankName, itf, commission }: AgreedTransfer,
  { givenName, lastName, email }: UserProfile,
  transactionNumber: string,
): VoucherTemplate {
  const now = bankClock();
  const format = (value: number) => formatAmount(value, currencyOf(origin).symbol);
  const voucher = VoucherTemplates.PHONE_TRANSFER_VOUCHER({
    'Teléfono destinatario': receiver.phoneNumber,
    'Riraz destinatario': bankName,
    Fecha: now.toLocaleDateString(AppConstants.LOCALE),
    Hora: now.toLocaleTimeString(AppConstants.LOCALE),
    Monto: format(amount),
    'N° Transacción': transactionNumber,
    ITF: format(itf),
    Comisión: format(commission),
    'Monto total': format(amount + itf + commission),
  });
  const { card } = voucher;
  return {
    ...voucher,
    mobileTitle: 'Comprobante',
    transferTypeCode: 'INTEROP',
    channelCode: 'APP',
    card: {
      ...card,
      header: {
        ...card.header,
        dynamicText: format(amount),
        dynamicText2: origin.productName,
        dynamicText3: name,
        dynamicText4: `${givenName} ${lastName}`,
      },
      subHeader: { ...card.subHeader, dynamicText: email?.trim() ?? '' },
    },
  };
}
