import { inject, Service } from '@angular/core';
import { HttpService } from '@app/core/http/http-service';
import { ResponseLog } from './response-log';

/** A customer's wish to be called by an adviser about an offer. */
export interface LoanLeadRequest {
  codeProduct: string;
  /** Comes from the pre-registration of the offer. */
  executionCode: string;
  callCenterReason: '' | 'LIMIT-AMOUNT-EXCEEDED';
  originLoanPwa?: string | null;
}

@Service()
export class LoanLeadService {
  private readonly http = inject(HttpService);
  private readonly log = inject(ResponseLog);

  /** Answers 0 when the lead is registered, 660 or 600 when there was one already. */
  registerLoanLead(lead: LoanLeadRequest): Promise<{ code: number }> {
    const request = { ...lead, reference: location.href };
    const call = this.http.post<{ code: number }>('/financialsoffers/loans/leadV2', request);
    return this.log.follow(call, { collection: 'leadResponses', request });
  }
}
