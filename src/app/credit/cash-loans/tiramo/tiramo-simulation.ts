import { inject } from '@angular/core';
import { LoanAnalyticsEvents, type LoanEventParams } from '@app/core/analytics/events/loan-analytics-events';
import { AppConstants } from '@app/core/constants/app-constants';
import { type LoanSimulationResponse, SimulatorService } from '@app/core/data/simulator-service';
import type { LoanOfferNavState } from '@app/shared/loan-offers/loan-offer-flow-service';
import { LIFE_INSURANCE_CONFIRM_MODAL } from '@app/shared/modal/messages/cash-loan-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { productOf, type SettledLoan, switchesOf } from '../cash-loan';
import { LoanEventsService } from '../loan-events-service';
import { LoanExitService } from '../loan-exit-service';
import { explain, LoanSimulationService } from '../simulator/loan-simulation-service';
import { TiramoConstants } from '../tiramo-constants';
import type { TiramoAnswers } from './tiramo-form';

const { BTN_CLICK_EVENT, VIRTUAL_PAGE_EVENT } = LoanAnalyticsEvents;
const { GEOGRAPHIC_LOCATION, RENIEC, NOT_INSURANCE_LIFE, ERROR_INSURANCE_LIFE } =
  TiramoConstants.InsuranceCodes;
const NOT_INSURABLE: (number | undefined)[] = [
  GEOGRAPHIC_LOCATION,
  RENIEC,
  NOT_INSURANCE_LIFE,
  ERROR_INSURANCE_LIFE,
];

const QUESTION = 'step confirmacion no contratar seguro';

/** Has the bank work out what a Tiramo loan costs, with a life insurance or without. For a field of the page. */
export class TiramoSimulation {
  private readonly events = inject(LoanEventsService);
  private readonly exit = inject(LoanExitService);
  private readonly modals = inject(ModalService);
  private readonly simulations = inject(LoanSimulationService);
  private readonly simulator = inject(SimulatorService);

  /** Until the bank says that this customer can't have it. */
  private isLifeInsurable: boolean;

  constructor(private readonly entry: LoanOfferNavState) {
    const { offeringData: offer } = entry;
    this.isLifeInsurable = !!offer.hasLifeInsurance && !!switchesOf(offer).insuranceConfig?.isEnabled;
  }

  /**
   * Answers the loan, or the bank's word on why there is none. Nothing when the customer has not decided, has left, or has
   * been told already.
   */
  async run(answers: TiramoAnswers, visit: AbortSignal): Promise<SettledLoan | string | undefined> {
    try {
      const chkLifeInsurance = await this.settleLifeInsurance(answers, visit);
      if (chkLifeInsurance === undefined || visit.aborted) return undefined;
      const response = await this.simulate(answers, chkLifeInsurance);
      if (visit.aborted) return undefined;
      return await this.judge(response, answers, chkLifeInsurance);
    } catch (failure) {
      if (!visit.aborted) await this.exit.tellFailure(this.entry.offeringData, failure);
      return undefined;
    }
  }

  report(kind: string, answers: TiramoAnswers, params: LoanEventParams): void {
    const { amount, term, disencumbrance } = answers;
    const loan = {
      ...this.entry,
      simulatorOption: { amount: amount ?? 0, term: Number(term) },
      ensuranceType: disencumbrance === 'true',
    };
    if (kind === BTN_CLICK_EVENT) this.events.reportEverywhere(kind, loan, params);
    else this.events.report(kind, loan, params);
  }

  /** Whether it is taken. Nothing while the customer has not said so. */
  private async settleLifeInsurance(
    answers: TiramoAnswers,
    visit: AbortSignal,
  ): Promise<boolean | undefined> {
    const { insuranceConfig } = switchesOf(this.entry.offeringData);
    const answer = await this.simulator.retrieveInsurance(answers.amount!, !!insuranceConfig?.isEnabled);
    if (NOT_INSURABLE.includes(answer.code)) this.isLifeInsurable = false;
    else if (answer.code !== 0) throw answer;
    if (visit.aborted) return undefined;

    this.report(VIRTUAL_PAGE_EVENT, answers, { product: 'seguros', step: 'step seleccionar seguros' });
    if (!this.isLifeInsurable) return false;
    if (insuranceConfig!.isChecked) return true;
    this.report(VIRTUAL_PAGE_EVENT, answers, { product: 'no contratar seguro', step: QUESTION });
    const choice = await this.modals.open(LIFE_INSURANCE_CONFIRM_MODAL, { signal: visit });
    if (!choice) return undefined;
    const isWanted = choice === AppConstants.MODAL_PRIMARY_PRESSED;
    const product = isWanted ? 'si deseo el seguro' : 'continuar sin el seguro';
    this.report(BTN_CLICK_EVENT, answers, { product, step: QUESTION });
    return isWanted;
  }

  private simulate(answers: TiramoAnswers, hasLifeInsurance: boolean): Promise<LoanSimulationResponse> {
    const { offeringData: offer } = this.entry;
    const { minimumAmountLimit = offer.minimumAmount, maximumAmountLimit = offer.maximumAmount } = offer;
    const { minAmountInsurance = minimumAmountLimit, maxAmountInsurance = maximumAmountLimit } = offer;
    return this.simulator.simulateTiramo({
      codeProduct: productOf(offer),
      principalAmount: answers.amount!,
      paymentTerm: Number(answers.term),
      paymentDay: Number(answers.day),
      gracePeriod: Number(answers.grace),
      insuranceReliefWithReturn: answers.disencumbrance === 'true',
      amountMinOfferFirebase: hasLifeInsurance ? minAmountInsurance : minimumAmountLimit,
      amountMaxOfferFirebase: hasLifeInsurance ? maxAmountInsurance : maximumAmountLimit,
      hasLifeInsurance,
      cellphone: answers.cellphone ?? '',
    });
  }

  private async judge(
    response: LoanSimulationResponse,
    { amount: asked, disencumbrance }: TiramoAnswers,
    chkLifeInsurance: boolean,
  ): Promise<SettledLoan | string | undefined> {
    const { offeringData, reengagement } = this.entry;
    const isLess = !reengagement && response.amount! < asked!;
    if (String(response.code) === '0' && isLess) return explain(response);
    // Of a renewal, the customer gets what the old loan leaves.
    const amount = reengagement ? response.amount! : asked!;
    const plan = await this.simulations.readPlan(offeringData, amount, response, [
      'tem',
      'tea',
      'chargeRate',
    ]);
    if (typeof plan !== 'object') return plan;
    return {
      offeringData,
      reengagement,
      enteredAmount: reengagement && asked!,
      ensuranceType: disencumbrance === 'true',
      chkLifeInsurance,
      simulatorOption: plan,
    };
  }
}
