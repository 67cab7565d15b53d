import { inject, Service } from '@angular/core';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import { ANSWER_LIMIT_MS, HttpService } from '@app/core/http/http-service';
import { keepInSession } from '@app/core/session/session-keys';
import type { LoanOffer } from './loan-offer';
import { describePage } from './request-fields';
import { ResponseLog } from './response-log';

const { KWANTA_CODE, LEAD_EXECUTION_CODE, OFFERS_LOAN, ORIGIN_LOAN_PWA, TIRAMO_CODE } = LoanOfferConstants;

/** Where on the screen the customer met the offer. */
export type LoanOrigin = keyof typeof LoanOfferConstants.LOAN_ORIGINS;

export interface LoanPreRegisterRequest {
  codeProduct: string;
  originLoanPwa: LoanOrigin;
  /** True for an answer to the loan survey, which the last two fields hold. */
  isFeedback: boolean;
  descriptionQuestions?: string;
  detailInput?: string;
}

/** Tells the bank which of its loan offers a customer opens. */
@Service()
export class OfferingService {
  private readonly http = inject(HttpService);
  private readonly log = inject(ResponseLog);

  startLoanRegister(request: LoanPreRegisterRequest): Promise<{ code: number; executionCode?: string }> {
    const call = this.http.post<{ code: number; executionCode?: string }>(
      '/financialsoffers/loans/pre-registerV2',
      { ...request, ...describePage() },
      { timeout: ANSWER_LIMIT_MS },
    );
    return this.log.follow(call, { collection: 'offeringResponses', request });
  }

  /**
   * Pre-registers an offer before its flow begins. The flow goes on without, but the customer can't leave a lead
   * until a later one succeeds.
   */
  async startLoan(codeProduct: string, origin: LoanOrigin): Promise<void> {
    keepInSession(ORIGIN_LOAN_PWA, origin);
    try {
      const { executionCode } = await this.startLoanRegister({
        codeProduct,
        originLoanPwa: origin,
        isFeedback: false,
      });
      if (!executionCode) return;
      keepInSession(LEAD_EXECUTION_CODE, executionCode);
      keepInSession(OFFERS_LOAN, 'true');
    } catch {
      // Nothing was registered, and nothing depends on it yet.
    }
  }

  /** Pre-registers an offer, unless one has been pre-registered in this session. */
  async startFirstLoan(codeProduct: string, origin: LoanOrigin): Promise<void> {
    if (!sessionStorage.getItem(OFFERS_LOAN)) await this.startLoan(codeProduct, origin);
  }

  /** Notes the amounts that home shows. */
  loadCustomerOffersService(offers: LoanOffer[]): void {
    const amountOf = (code: string) =>
      offers.find(({ codeProduct }) => codeProduct === code)?.maximumAmount ?? null;
    this.log.add('customerOffersResponses', {
      tiramoAmount: amountOf(TIRAMO_CODE),
      kwantaAmount: amountOf(KWANTA_CODE),
    });
  }
}
