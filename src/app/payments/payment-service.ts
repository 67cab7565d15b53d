import { inject, Service } from '@angular/core';
import { AppConstants } from '@app/core/constants/app-constants';
import { DeviceService } from '@app/core/data/device-service';
import type { ParameterValue } from '@app/core/data/parameter-value';
import type { PaymentExecutionResult, PaymentValidationResult } from '@app/core/data/payment-results';
import { HttpService } from '@app/core/http/http-service';
import { isLike, readableList } from '@app/core/utils/shapes';

const PAYMENT = '/productshbk/product/payment';

/** A credit card, the Tiramo loan or a Gorvanel, with what is to be paid of it. */
export interface PayableProduct {
  productType: 'TC' | 'TIRAMO' | 'PRES';
  totalMonthPayment?: number;
  totalDebt?: number;
  currencySymbol: string;
  /** The product's number, which may be masked. */
  card: string;
}

/** A card by its key; without one by number, as the Tiramo loan always is. */
export type PayableProductId = { keyCard: string } | { cardNumber: string; productType: string };

export interface CardPaymentInformation {
  /** Total payment of the month; for Tiramo the instalment due. */
  totalMonthPayment?: number;
  minimunMonthPayment?: number;
  /** Only for a card. */
  totalDebt?: number;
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

/** Pays the bank's credit card and the Tiramo loan with a debit card of any bank. */
@Service()
export class PaymentService {
  private readonly http = inject(HttpService);
  private readonly device = inject(DeviceService);

  /** Seconds that a session with the card payment processor lasts. */
  getNiubizWaitTime(): Promise<ParameterValue> {
    return this.http.get('/parameterhbk/CTPAGNIUB');
  }

  async getProducts(): Promise<PayableProduct[]> {
    return readableList<PayableProduct>(await this.query('get-products'), { card: '' });
  }

  async getPaymentInformation(product: PayableProductId): Promise<CardPaymentInformation> {
    const channel = 'cardNumber' in product && { channelCode: AppConstants.CHANNEL_WEB };
    const answer = await this.queryWithIp<CardPaymentInformation>('get-information', {
      ...product,
      ...channel,
    });
    const isDebt = isLike(answer, { totalDebt: 0 }) || isLike(answer, { totalMonthPayment: 0 });
    if (!isDebt) throw new Error('The answer holds no debt');
    return answer;
  }

  validatePaymentProcess(request: PaymentValidationRequest): Promise<PaymentValidationResult> {
    return this.queryWithIp('validate-process', request);
  }

  /** Tells a credit card ("C") from a debit card by the first digits of its number. */
  valitadeBin(request: { bin: string }): Promise<{ binType: string }> {
    return this.query('validate-card-bin', request);
  }

  /** `tokenId` stands for the card that the processor's form took. */
  executePayment(request: { identifierId: string; tokenId: string }): Promise<PaymentExecutionResult> {
    return this.http.post(`${PAYMENT}/execution`, request);
  }

  private async queryWithIp<T>(path: string, request: object): Promise<T> {
    const { ip: clientIp } = await this.device.getIP();
    return this.query(path, { clientIp, ...request });
  }

  private query<T>(path: string, body?: object): Promise<T> {
    return this.http.query(`${PAYMENT}/${path}`, body);
  }
}
