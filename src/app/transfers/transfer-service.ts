import { inject, Service } from '@angular/core';
import type { ParameterValue } from '@app/core/data/parameter-value';
import { HttpService } from '@app/core/http/http-service';
import { answerAnyRefusal } from '@app/core/http/refusal';
import { completeList, isLike } from '@app/core/utils/shapes';

/** Spelled as the bank reads it. */
export interface TransferWidgetTokenRequest {
  description: string | null;
  baseCurrency: string;
  amount: number;
  originAccount: string;
  /** 10 digits, or the 20 of an account at another bank. */
  destinationAccount: string;
  /** Gets the receipt in place of the address that the bank has of the customer. */
  email: string | null;
}

export interface ThirdPartyWidgetTokenRequest extends TransferWidgetTokenRequest {
  beneficiaryName: string;
  beneficiaryLastName: string;
  beneficiaryPhoneNumber: string;
  documentTypeBeneficiary: string;
  documentNumberBeneficiary: string;
}

export interface InterbankWidgetTokenRequest extends ThirdPartyWidgetTokenRequest {
  cCIDestinationAccount: string;
  ownAccount: boolean;
  name: string;
  lastName: string;
  documentType: string;
  documentNumber: string;
  phoneNumber: string;
  /** From `ReceiverCciCheck`, for a transfer that arrives at once. */
  receiverDetailKey?: string;
}

export interface ContactWidgetTokenRequest {
  description: string | null;
  amount: number;
  originAccount: string;
  receiverBankCode: string;
  /** `sessionKey` of the `BankDirectoryResult`. */
  sessionId: string;
}

export interface TransferWidgetTokenResponse {
  /** "0" when there is a token, else why the bank refuses the transfer: `TRANSFER_ERROR_CODE_MODALS`. */
  code: string | number;
  acccessToken: string;
  /** Names the transfer when it is validated. */
  sessionKey: string;
  itfAmount?: number;
  commisionAmount?: number;
  /** Holder of the destination account at this bank. */
  beneficiaryFullName?: string;
  /** Only for transfers that reach another bank at once. */
  sameCustomerFlag?: boolean;
  receiverBankName?: string | null;
  receiverBankShortName?: string;
  receiverCustomerName?: string;
  transferAmount?: number;
  currencyCode?: string;
  operationName?: string;
}

export interface TransferValidateRequest {
  sessionId: string;
  authWidgetToken: string;
  uuidTransaction: string;
  TransferAuthorizationMethod: string;
  /** "OK". Transfers within the bank go without it. */
  StateWidget?: string;
}

export interface TransferResult {
  /** `TRANSFER_SUCCESS_CODE` when the money has moved. */
  code?: string | number;
  transactionalSerialNumber?: string;
  message?: string;
}

/** The older form, whole. */
export interface LegacyTransferRequest {
  baseCurrency: string;
  amount: number | null;
  originAccount: string | null;
  destinationAccount: string | null;
  financialInstitution: string | null;
  ownAccount: boolean;
  name: string | null;
  lastName: string | null;
  documentType: string;
  documentNumber: string | null;
  beneficiaryName: string | null;
  beneficiaryLastName: string | null;
  documentTypeBeneficiary: string;
  documentNumberBeneficiary: string | null;
  beneficiaryPhoneNumber: string | null;
  phoneNumber: string | null;
  description: string | null;
  email: string | null;
}

export interface TransferOtpSendResponse {
  /** 1 when the code is on its way, be it a text or a number. */
  code: string | number;
  sessionId: string;
  /** Masked. */
  phoneNumber: string;
  customerComissionAmount: number;
}

export interface TransferOtpValidation {
  sessionId: string;
  PIN: string;
  transferRequest: LegacyTransferRequest;
}

export interface TransferScheduleShift {
  description: string;
  content: string;
}

export interface ReceiverCciCheck {
  /** 0 when money can arrive there at once, 730 when there is no such account. */
  code: number;
  receiverFullName: string;
  receiverDocumentType: string;
  receiverDocumentNumber: string;
  receiverDetailKey: string;
}

export interface BankEntity {
  receiverBankCode: string;
  receiverBankName: string;
  receiverBankShortName: string;
}

export interface BankDirectoryResult {
  /** 0 when the phone number can receive money. */
  code: number;
  phoneNumber: string;
  receiverFullName: string;
  bankEntities: BankEntity[];
  sessionKey: string;
}

export interface FinancialEntityInfoRequest {
  hashCodeSimulator: string;
  productCode: string;
  /** The interbank code. */
  IBAN: string;
}

const CASH = '/cashmanagement';
const PARAMETERS = '/parameterhbk';

/**
 * The client of every transfer. A transfer is asked for, which gives a token for the authorization widget, and validated
 * once the customer has approved it there. The older ones are confirmed with a code sent by SMS.
 */
@Service()
export class TransferService {
  private readonly http = inject(HttpService);

  getWidgetTokenBetweenMyAccounts(request: TransferWidgetTokenRequest): Promise<TransferWidgetTokenResponse> {
    return this.http.post(`${CASH}/v2/transferbetweenmyaccounts/get-widget-token`, request);
  }

  getWidgetTokenThirdParties(request: ThirdPartyWidgetTokenRequest): Promise<TransferWidgetTokenResponse> {
    return this.http.post(`${CASH}/v2/transfertothirdparties/get-widget-token`, request);
  }

  getWidgetTokenInterbankTransfer(
    request: InterbankWidgetTokenRequest,
  ): Promise<TransferWidgetTokenResponse> {
    return this.http.post(`${CASH}/v2/interbanktransfer/get-widget-token`, request);
  }

  getWidgetTokenImmediateInterbankTransfer(
    request: InterbankWidgetTokenRequest,
  ): Promise<TransferWidgetTokenResponse> {
    return this.http.post(`${CASH}/immediate-interbanktransfer/get-widget-token`, request);
  }

  getWidgetTokenInterop(request: ContactWidgetTokenRequest): Promise<TransferWidgetTokenResponse> {
    return this.http.post(`${CASH}/interoperability-interbanktransfer/get-widget-token`, request);
  }

  getWidgetTokenInteropV2(request: ContactWidgetTokenRequest): Promise<TransferWidgetTokenResponse> {
    return this.http.post(`${CASH}/v2/interoperability-interbanktransfer/get-widget-token`, request);
  }

  validateWidgetTokenBetweenMyAccounts(request: TransferValidateRequest): Promise<TransferResult> {
    return this.http.post(`${CASH}/v2/transferbetweenmyaccounts/validate-widget-token`, request);
  }

  validateWidgetTokenTokenThirdParties(request: TransferValidateRequest): Promise<TransferResult> {
    return this.http.post(`${CASH}/v2/transfertothirdparties/validate-widget-token`, request);
  }

  validateWidgetTokenInterbankTransfer(request: TransferValidateRequest): Promise<TransferResult> {
    return this.http.post(`${CASH}/v2/interbanktransfer/validate-widget-token`, request);
  }

  validateWidgetTokenInmediateInterbankTransfer(request: TransferValidateRequest): Promise<TransferResult> {
    return this.http.post(`${CASH}/immediate-interbanktransfer/validate-widget-token`, request);
  }

  validateWidgetTokenInterop(request: TransferValidateRequest): Promise<TransferResult> {
    return this.http.post(`${CASH}/interoperability-interbanktransfer/validate-widget-token`, request);
  }

  transferBetweenMyAccounts(request: LegacyTransferRequest): Promise<TransferResult> {
    return this.http.post(`${CASH}/transferbetweenmyaccounts`, request);
  }

  sendOTPThirdParties(request: LegacyTransferRequest): Promise<TransferOtpSendResponse> {
    return this.http.post(`${CASH}/transfertothirdparties/send`, request);
  }

  transferToThirdParties(validation: TransferOtpValidation): Promise<TransferResult> {
    return this.http.post(`${CASH}/transfertothirdparties/validate`, validation);
  }

  resendOTPThirdParties(transfer: { sessionId: string }): Promise<unknown> {
    return this.http.post(`${CASH}/transfertothirdparties/resend`, transfer);
  }

  sendOTPOtherBanks(request: LegacyTransferRequest): Promise<TransferOtpSendResponse> {
    return this.http.post(`${CASH}/interbanktransfer/send`, request);
  }

  transferToOtherBanks(validation: TransferOtpValidation): Promise<TransferResult> {
    return this.http.post(`${CASH}/interbanktransfer/validate`, validation);
  }

  resendOTPOtherBanks(transfer: { sessionId: string }): Promise<unknown> {
    return this.http.post(`${CASH}/interbanktransfer/resend`, transfer);
  }

  /** The name of the bank behind an interbank code, by its first three digits. Empty where there is none. */
  async getFinancialInstitution(prefix: string): Promise<string> {
    const bank = await this.http.get(`${PARAMETERS}/bank/${prefix}`);
    return isLike(bank, { name: '' }) ? bank.name : '';
  }

  getShiftsSchedule(): Promise<TransferScheduleShift[]> {
    return this.getSchedule('001');
  }

  getShiftsScheduleWeb(): Promise<TransferScheduleShift[]> {
    return this.getSchedule('005');
  }

  /** By a key of `transfer-limits`. No value while the bank has not set one. */
  getMaxTransferAmount(key: string): Promise<Partial<ParameterValue>> {
    return this.http.get(`${PARAMETERS}/${key}`);
  }

  getValidateReceiverCci(cci: string): Promise<ReceiverCciCheck> {
    return this.http.get(`${CASH}/immediate-interbanktransfer/validate-receiver-cci/${cci}`);
  }

  getbankDirectory(contact: { phoneNumber: string }): Promise<BankDirectoryResult> {
    return this.http
      .query<BankDirectoryResult>(`${CASH}/interoperability-interbanktransfer/get-directory-sweep`, contact)
      .catch(answerAnyRefusal<BankDirectoryResult>);
  }

  /** Whether a cash loan can be paid out at once to an account at another bank: `code` 0. */
  getFinancialEntityAndFees(request: FinancialEntityInfoRequest): Promise<{ code: string | number }> {
    return this.http.query('/financialsoffers/loans/financial-entity-info', request);
  }

  private async getSchedule(channel: string): Promise<TransferScheduleShift[]> {
    const shifts = await this.http.get(`${PARAMETERS}/transferSchedule/${channel}`);
    return completeList<TransferScheduleShift>(shifts, { description: '', content: '' });
  }
}
