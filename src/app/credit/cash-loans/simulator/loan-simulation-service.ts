import { inject, Service } from '@angular/core';
import { CashLoanConstants } from '@app/core/constants/cash-loan-constants';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import type { LoanOffer } from '@app/core/data/loan-offer';
import type { LoanSimulationResponse } from '@app/core/data/simulator-service';
import type { Refusal } from '@app/core/http/refusal';
import { entriesLike } from '@app/core/utils/shapes';
import { LeadGenericModalComponent } from '@app/shared/loan-offers/lead-generic-modal-component';
import { AMOUNT_LIMIT_LEAD_BODY } from '@app/shared/modal/messages/cash-loan-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { type LoanSimulationSummary, productOf } from '../cash-loan';

type Rate = 'tem' | 'tea' | 'tcea' | 'chargeRate';

/** Reads what the bank answers when it works out a loan. */
@Service()
export class LoanSimulationService {
  private readonly modals = inject(ModalService);

  /**
   * Answers the plan for the amount, or the bank's word on why there is none. Nothing when the customer has been told
   * already. Nobody accepts a loan without knowing what it costs: a plan has the named rates.
   */
  async readPlan(
    offer: LoanOffer,
    amount: number,
    response: LoanSimulationResponse,
    rates: Rate[],
  ): Promise<LoanSimulationSummary | string | undefined> {
    const { code, loanSimulator, hashCode, contractedAmount = 0, prime = 0 } = response;
    if (code === CashLoanConstants.CODE_AMOUNT_EXCEEDED && (await this.offerCall(offer))) return undefined;
    if (String(code) !== '0') return explain(response);
    const [option] = entriesLike<LoanSimulationSummary>(loanSimulator, { term: 0, amountToPayMonthly: 0 });
    const hasRates = rates.every((rate) => !Number.isNaN(parseFloat(String(option?.[rate]))));
    if (!option || !hasRates || !hashCode || !amount) throw response;
    return { ...option, keySimulator: hashCode, amount, contractedAmount, prime };
  }

  /** From an adviser, for more than the limit. False when the bank could not tell whom to call. */
  private async offerCall(offer: LoanOffer): Promise<boolean> {
    const executionCode = sessionStorage.getItem(LoanOfferConstants.LEAD_EXECUTION_CODE);
    if (!executionCode) return false;
    await this.modals.show(LeadGenericModalComponent, AMOUNT_LIMIT_LEAD_BODY.title, {
      leadModalBody: { ...AMOUNT_LIMIT_LEAD_BODY, routeToRedirect: HomeRoutes.CREDIT },
      loanLeadData: {
        codeProduct: productOf(offer),
        executionCode,
        callCenterReason: 'LIMIT-AMOUNT-EXCEEDED',
      },
    });
    return true;
  }
}

/** The bank's own word. An answer without one counts as a failed call. */
export function explain(response: Refusal): string {
  if (!response.message) throw response;
  return response.message;
}
