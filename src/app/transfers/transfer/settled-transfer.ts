import type { PassiveAccount } from '@app/core/data/passive-account';
import { isNative } from '@app/core/phone/platform';
import { settings } from '@settings';
import { describeAmount, findTransferOption } from '../transfer-rules';
import type { TransferWidgetTokenRequest } from '../transfer-service';

/** A transfer as the customer has settled on it: the form may change afterwards, this does not. */
export interface SettledTransfer {
  request: TransferWidgetTokenRequest;
  origin: PassiveAccount;
  /** One of the customer's own. */
  destination?: PassiveAccount;
  symbol: string;
  /** Another customer who gets the money, by document. */
  beneficiary?: { documentTypeBeneficiary: string; documentNumberBeneficiary: string };
  /** Whose account it is. The bank names other customers when it agrees to the transfer, with the tax. */
  beneficiaryName: string;
  itf: number;
}

/** What the customer approves. Rows that begin with "TRNFRS." are for the authorization server. */
export function describeTransfer(
  { request, origin, beneficiary }: SettledTransfer,
  { userId, deviceType, date }: { userId: string; deviceType: string; date: string },
): Record<string, string | number> {
  const { amount, baseCurrency } = request;
  const originKind = origin.benefits.includes('CTS') ? '02' : '01';
  return {
    'S.Canal': isNative() ? 'Aplicación móvil' : 'Plataforma Web',
    'S.Operación': 'Transferencia Inmediata',
    flow: 'TRNFRS',
    amount,
    ...describeAmount(amount, baseCurrency),
    'D.Fecha': date,
    userId,
    deviceType,
    'TRNFRS.transferTypeCts': beneficiary ? originKind : '01',
    'TRNFRS.transferType': '01',
    'TRNFRS.transferSubTypeCode': beneficiary ? '01' : '00',
    'TRNFRS.TransferenciaTipo': '01',
    'TRNFRS.transferenciaSubTipo': '02',
    'TRNFRS.transferenciaOpcion': findTransferOption(!beneficiary, settings.OWN_BANK_CODE),
    'TRNFRS.origenCuentaTipo': originKind,
    'TRNFRS.beneficiarioBanco': settings.OWN_BANK_CODE,
    'TRNFRS.beneficiarioCuenta': beneficiary ? request.destinationAccount : request.originAccount,
    'TRNFRS.beneficiarioDoc': beneficiary?.documentNumberBeneficiary ?? '',
    'TRNFRS.transferenciaMonto': amount,
    'TRNFRS.name': 'WIDGET_TRANSFERS',
    'TRNFRS.card': 'WIDGET_TRANSFERS',
  };
}
