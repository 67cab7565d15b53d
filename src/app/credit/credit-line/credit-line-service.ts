import { inject, Service } from '@angular/core';
import { AppConstants } from '@app/core/constants/app-constants';
import { HttpService } from '@app/core/http/http-service';
import type { Refusal } from '@app/core/http/refusal';

/** The higher line that the bank offers on a card, in soles. A campaign hands it over. */
export interface CreditLineOffer {
  numberCard: string;
  initialLine: number;
  promotionLine: number;
}

export interface CreditLineExtensionRequest {
  /** The code that the customer got by SMS. */
  Pin: string;
  /** The whole new line. */
  AmountIncrement: number;
  Email: string;
}

@Service()
export class CreditLineService {
  private readonly http = inject(HttpService);

  /** Any answer is a success, unless it has a code that says otherwise. */
  createCreditLineExtension(request: CreditLineExtensionRequest): Promise<Refusal | null> {
    return this.http.post('/hbk/promotion/incrementlinehb/validateOTPlineIncrement', {
      ...request,
      channel: AppConstants.CHANNEL_NAME,
    });
  }
}
