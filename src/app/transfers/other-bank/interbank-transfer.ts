import type { PassiveAccount } from '@app/core/data/passive-account';
import type { UserProfile } from '@app/core/data/user-profile';
import { currencyOf, describeAmount, findTransferOption } from '../transfer-rules';
import type { InterbankWidgetTokenRequest, TransferWidgetTokenResponse } from '../transfer-service';
import type { Destination } from './destination';
import type { InterbankEntries } from './interbank-form';

/** A transfer as the customer has settled on it, and the bank has agreed to it. */
export interface InterbankTransfer {
  isDeferred: boolean;
  request: InterbankWidgetTokenRequest;
  origin: PassiveAccount;
  /** Whose account it is, and at which bank. */
  beneficiary: string;
  bank: string;
  toOneself: boolean;
  itf: number;
  commission: number;
}

/** What stands beside the entries of the form. */
interface Agreed {
  origin: PassiveAccount;
  destination: Destination;
  customer: UserProfile;
  isDeferred: boolean;
}

export function settle(
  entries: InterbankEntries,
  { origin, destination, customer, isDeferred }: Agreed,
): InterbankTransfer {
  const { cci, holder } = destination;
  const { amount, email, description } = entries.amount;
  const { names, lastName, documentType, documentNumber } = customer;
  const beneficiary = holder
    ? {
        ownAccount: holder.documentType === documentType && holder.documentNumber === documentNumber,
        beneficiaryName: holder.name,
        beneficiaryLastName: '',
        documentTypeBeneficiary: holder.documentType,
        documentNumberBeneficiary: holder.documentNumber,
      }
    : askedFor(entries.holder, customer);
  return {
    isDeferred,
    request: {
      description: description || null,
      baseCurrency: currencyOf(origin).value,
      amount: amount!,
      originAccount: origin.account,
      destinationAccount: cci,
      cCIDestinationAccount: cci,
      email,
      name: names,
      lastName,
      documentType,
      documentNumber,
      phoneNumber: '',
      ...beneficiary,
      // The bank reads the name here, too.
      beneficiaryPhoneNumber: beneficiary.beneficiaryName,
      receiverDetailKey: isDeferred ? undefined : holder?.detailKey,
    },
    origin,
    beneficiary: `${beneficiary.beneficiaryName} ${beneficiary.beneficiaryLastName}`.trim(),
    bank: '',
    toOneself: beneficiary.ownAccount,
    itf: 0,
    commission: 0,
  };
}

/** Adds what the bank said when it agreed. Only money that arrives at once has its receiver named. */
export function complete(
  transfer: InterbankTransfer,
  answer: TransferWidgetTokenResponse,
  bank: string,
): InterbankTransfer {
  const itf = answer.itfAmount ?? 0;
  const commission = answer.commisionAmount ?? 0;
  if (transfer.isDeferred) return { ...transfer, itf, commission, bank };
  return {
    ...transfer,
    itf,
    commission,
    bank: (answer.receiverBankName ?? '').toUpperCase(),
    beneficiary: answer.receiverCustomerName || transfer.beneficiary,
    toOneself: answer.sameCustomerFlag ?? transfer.toOneself,
  };
}

/** What the customer approves. Rows that begin with "TRNFRS." are for the authorization server. */
export function describeInterbankTransfer(
  { request, isDeferred, beneficiary, bank, toOneself }: InterbankTransfer,
  { userId, deviceType }: { userId: string; deviceType: string },
): Record<string, string | number> {
  const { amount, baseCurrency, destinationAccount, documentNumberBeneficiary, ownAccount } = request;
  const subType = isDeferred ? '01' : '02';
  const bankCode = destinationAccount.slice(0, 3);
  return {
    flow: 'TRNFRS',
    amount,
    ...describeAmount(amount, baseCurrency),
    userId,
    deviceType,
    'S.Destinatario': beneficiary,
    'S.Riraz': bank,
    'S.CCI': destinationAccount,
    'TRNFRS.transferTypeCts': '01',
    'TRNFRS.transferType': toOneself ? '01' : '02',
    'TRNFRS.transferSubTypeCode': subType,
    'TRNFRS.TransferenciaTipo': '01',
    'TRNFRS.transferenciaSubTipo': subType,
    'TRNFRS.transferenciaOpcion': findTransferOption(ownAccount, bankCode),
    'TRNFRS.origenCuentaTipo': '01',
    'TRNFRS.beneficiarioBanco': bankCode,
    'TRNFRS.beneficiarioCuenta': destinationAccount,
    'TRNFRS.beneficiarioDoc': documentNumberBeneficiary,
    'TRNFRS.transferenciaMonto': amount,
    'TRNFRS.name': 'WIDGET_TRANSFERS',
    'TRNFRS.card': 'WIDGET_TRANSFERS',
  };
}

/** The account that only the customer knows the holder of. */
function askedFor({ owner, ...beneficiary }: InterbankEntries['holder'], customer: UserProfile) {
  if (owner !== 'own') return { ownAccount: false, ...beneficiary };
  return {
    ownAccount: true,
    beneficiaryName: customer.names,
    beneficiaryLastName: customer.lastName,
    documentTypeBeneficiary: customer.documentType,
    documentNumberBeneficiary: customer.documentNumber,
  };
}
