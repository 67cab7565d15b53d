import type { AuthorizedOperation } from '@app/authorization/authorization';
import { isNative } from '@app/core/phone/platform';
import { cashLoans, isAtOtherBank, type LoanDetailNavState, productOf } from '../cash-loan';
import { KwantaConstants } from '../kwanta-constants';
import type { TransferType } from './loan-disbursement-service';

const { OWN_BANK_CODE, OWN_BANK_NAME } = KwantaConstants;

/** What the customer approves. Rows that begin with the loan's name or "CA." are for the authorization server. */
export function describeLoanTransaction(
  { destinationAccount: destination, offeringData, simulatorOption }: LoanDetailNavState,
  transferType: TransferType,
  names: string,
  { userId, deviceType, date }: Parameters<AuthorizedOperation<unknown>['transactionData']>[0],
): ReturnType<AuthorizedOperation<unknown>['transactionData']> {
  const { operation, transactionInfo } = cashLoans[productOf(offeringData)];
  const flow = transactionInfo.operation;
  const { amount } = simulatorOption;
  const otherBank = isAtOtherBank(destination) && destination;
  const { bankName, bankCode } = otherBank || { bankName: OWN_BANK_NAME, bankCode: OWN_BANK_CODE };
  const isDeferred = otherBank && transferType === 'deferred';
  const kindOfDisbursement = destination === 'newAccount' ? '01' : otherBank ? '02' : '03';
  return {
    'S.Canal': isNative() ? 'App' : 'Banca por Internet',
    'S.Operación': operation,
    flow,
    'D.Fecha': date,
    userId,
    deviceType,
    [`${flow}.Monto`]: amount,
    'PEN.Monto': amount,
    'Nombre Destinatario': names,
    'Riraz Destinatario': bankName,
    [`${flow}.CodBanco`]: bankCode,
    Abono: isDeferred ? 'Diferido' : 'Inmediato',
    'CA.TransferenciaSubTipo': isDeferred ? '01' : '02',
    'CA.TransferenciaOpcion': otherBank ? '02' : '01',
    'CA.BeneficiarioBanco': bankCode,
    'CA.BeneficiarioCuenta': destination === 'newAccount' ? '' : destination.cci,
    'CA.BeneficiarioCuentaTipo': '01',
    'CA.BeneficiarioDoc': userId,
    'CA.DesembolsoTipo': kindOfDisbursement,
    'CA.Monto': amount,
  };
}
