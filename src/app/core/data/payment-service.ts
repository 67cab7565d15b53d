import { inject, Service } from '@angular/core';
import { AppConstants } from '@app/core/constants/app-constants';
import { Environment } from '@app/core/environment/environment';
import { HttpService } from '@app/core/http/http-service';
import { DeviceService } from '@app/core/phone/device-service';
import type { ParameterValue } from './parameter-value';

const PAYMENT = `${Environment.BASE_BACKEND_WORKER}/productshbk/product/payment`;

/** A card by its key; without one by number, as the Tiramo loan always is. */
export type PayableProductId = { keyCard: string } | { cardNumber: string; productType: string };

export interface CardPaymentInformation {
  /** Total payment of the month; for Tiramo the instalment due. */
  totalMonthPayment: number;
  minimunMonthPayment: number;
  totalDebt: number;
  lastDatePayment: string;
  amountFee: number;
  /** Masked with "*". */
  email: string;
  /** Names this payment in the validation that follows. */
  identifierId: string;
  documentEncrypt: string;
}

export interface PaymentValidationRequest {
  amount: number;
  identifierId: string;
  email: string;
  isTermsConditionAccepted: 0 | 1;
}

/** A session with the card payment processor, when `code` is 0. */
export interface PaymentValidationResult {
  code: number;
  message: string;
  sessionKey: string;
  merchantId: string;
  operationNumber: number | string;
  email: string;
  /** Card and Tiramo payments only. */
  paymentAmount?: number;
  identifierId?: string;
  /** Loan payments only. */
  sessionId?: string;
}

export interface PaymentExecutionResult {
  /** 0 when paid, else a result of the processor or the bank that `PaymentErrorCodes` explains. */
  code: number;
  transactionId: string;
  transactionDate: string;
  cardBrand?: string;
  /** The amount charged, when a loan is paid ahead. */
  totalTiramoDebt?: number;
}

/** Pays the bank's credit card and the Tiramo loan with a debit card of any bank. */
@Service()
export class PaymentService {
  private readonly http = inject(HttpService);
  private readonly device = inject(DeviceService);

  /** Seconds that a session with the card payment processor lasts. */
  getNiubizWaitTime(): Promise<ParameterValue> {
    return this.http.get(`${Environment.BASE_BACKEND_WORKER}/parameterhbk/CTPAGNIUB`);
  }

  async getPaymentInformation(product: PayableProductId): Promise<CardPaymentInformation> {
    const { ip: clientIp } = await this.device.getIP();
    const channel = 'cardNumber' in product && { channelCode: AppConstants.CHANNEL_WEB };
    return this.http.post(`${PAYMENT}/get-information`, { clientIp, ...product, ...channel });
  }

  async validatePaymentProcess(request: PaymentValidationRequest): Promise<PaymentValidationResult> {
    const { ip: clientIp } = await this.device.getIP();
    return this.http.post(`${PAYMENT}/validate-process`, { clientIp, ...request });
  }

  /** Tells a credit card ("C") from a debit card by the first digits of its number. */
  valitadeBin(request: { bin: string }): Promise<{ binType: string }> {
    return this.http.post(`${PAYMENT}/validate-card-bin`, request);
  }

  /** `tokenId` stands for the card that the processor's form took. */
  executePayment(request: { identifierId: string; tokenId: string }): Promise<PaymentExecutionResult> {
    return this.http.post(`${PAYMENT}/execution`, request);
  }
}
