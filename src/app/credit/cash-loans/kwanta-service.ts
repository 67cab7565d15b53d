import { inject, Service } from '@angular/core';
import { AppConstants } from '@app/core/constants/app-constants';
import { describePage } from '@app/core/data/request-fields';
import { ResponseLog } from '@app/core/data/response-log';
import type { AttemptCount } from '@app/core/data/validation-service';
import { HttpService } from '@app/core/http/http-service';

const KWANTA = '/financialsoffers/kwanta';

export interface KwantaPromotionalsRequest {
  account: string;
  cardNumber: string;
  /** The offered amount. */
  effectiveLine: number;
  /** DD/MM/YYYY, or empty. */
  paymentDate: string;
}

/** A ready-made offer: so much money in so many instalments. */
export interface KwantaPromotional {
  amount: number;
  months: number;
  recomended: boolean;
  /** Opens the customer's masked contact data. */
  hashCode: string;
  amountFee: number;
  tcea?: number;
  paymentNextDate: string;
}

export interface KwantaRequisitionRequest {
  codeCampaign: string;
  email: string;
  /** Comes with the masked contact data. */
  hashCode: string;
  pinSms: string;
  indicatorCreateAccountBank: 0 | 1;
  indicatorTreatmentData: 0 | 1;
  /** Last day of the offer. */
  toDateTime: string;
}

export interface KwantaRequisitionResult extends AttemptCount {
  /** 0 registered, 620 wrong SMS code. */
  code: number;
  message: string;
}

export interface FeedbackQuestion {
  title: string;
  description: string;
  options: FeedbackOption[];
}

export interface FeedbackOption {
  /** 4 asks for a comment of the customer's own. */
  value: number;
  description: string;
  sequenceNumber: number;
}

export interface FeedbackSaveRequest {
  value: number;
  description: string;
  /** Last day of the offer. */
  dateEnd: string;
  /** The customer's own words. */
  detailInput: string;
}

/** Kwanta in its ready-made form, and the survey that all cash loans share. */
@Service()
export class KwantaService {
  private readonly http = inject(HttpService);
  private readonly log = inject(ResponseLog);

  getPromotionalsDetails(request: KwantaPromotionalsRequest): Promise<KwantaPromotional[]> {
    return this.log.follow(this.http.query<KwantaPromotional[]>(`${KWANTA}/promotionalsV2`, request), {
      collection: 'promotionalResponses',
      request,
      failures: false,
    });
  }

  RegisterRequisition(requisition: KwantaRequisitionRequest): Promise<KwantaRequisitionResult> {
    const request = {
      ...requisition,
      destinationBank: '',
      interbankAccountCode: '',
      reference: location.href,
    };
    return this.log.follow(
      this.http.post<KwantaRequisitionResult>(`${KWANTA}/register-requisitionV2`, request),
      { collection: 'requisitionResponses', request, failures: AppConstants.GENERIC_ERROR_TEXT },
    );
  }

  FeedbackList(request: { qualificationCode: string }): Promise<{ questions: FeedbackQuestion[] }> {
    return this.http.query(`${KWANTA}/qualification/list`, request);
  }

  FeedSave(request: FeedbackSaveRequest): Promise<unknown> {
    return this.http.post(`${KWANTA}/qualification/save`, { ...request, ...describePage() });
  }
}
