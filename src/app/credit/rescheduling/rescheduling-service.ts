import { inject, Service } from '@angular/core';
import { ANSWER_LIMIT_MS, HttpService } from '@app/core/http/http-service';
import { answerRefusal, readRefusal, type Refusal } from '@app/core/http/refusal';
import { isLike } from '@app/core/utils/shapes';
import { ReschedulingCodes } from './rescheduling-codes';

const PATH = '/product/rescheduling/tc';
const { OUT_OF_HOURS, RECAPTCHA, WITH_MESSAGE } = ReschedulingCodes;
const NOT_BEGUN = [OUT_OF_HOURS, RECAPTCHA, ...WITH_MESSAGE];

export interface ReschedulingQuestionnaire {
  id: string;
  questions: ReschedulingQuestion[];
}

export interface ReschedulingQuestion {
  questionId: string;
  title: string;
  options: ReschedulingOption[];
}

export interface ReschedulingOption {
  optionId: string;
  value: string;
  description: string;
}

export interface ReschedulingConsult {
  customerOfferReference: string;
  qualificationData: {
    qualificationId: string;
    qualificationResponse: {
      questionId: string;
      optionId: string;
      optionValue: string;
      optionDetailDescription: '';
    }[];
  };
}

/** Amounts in soles, rates in per cent, dates as they are shown. */
export interface ReschedulingConsultResult {
  reschedulingKey: string;
  /** Owed on the card today. */
  debtAmount: number;
  quotas: ReschedulingQuotaOption[];
}

/** What can be put into instalments. */
export interface ReschedulableDebt extends ReschedulingConsultResult {
  /** The card's number, as the offer has it. */
  card: string;
}

export interface ReschedulingQuotaOption {
  /** Months. */
  value: number;
  code: string;
}

export interface ReschedulingSimulationRequest {
  reschedulingKey: string;
  codeQuota: string;
  /** Gets the certificate. The bank may have masked it, and there may be none. */
  email: string;
  debtAmount: number;
}

/** What the debt would cost in instalments. */
export interface ReschedulingPlan {
  numberOfQuotas: number;
  /** Simulations may leave out the first two rates. */
  tem?: number;
  tea?: number;
  tcea: number;
  firstPaymentDate: string;
  interestToPay: number;
  quotaAmount: number;
}

export interface ReschedulingSimulation extends ReschedulingPlan {
  /** Replaces the one of the consult. */
  reschedulingKey: string;
  totalDebtAmount: number;
}

/** What was asked for. */
interface Simulated {
  email: string;
  card: string;
  debtAmount: number;
}

/** Waits for the customer's consent. */
export type SimulatedPlan = ReschedulingSimulation & Simulated;

export interface ReschedulingReceipt extends ReschedulingPlan, Simulated {
  transactionDate: string;
}

export type CodeChannel = 'sms' | 'email';

/** What a step was to bring, or why the bank won't. */
type Answer<T> = Promise<Partial<T> & Refusal>;

/** Spreads the debt of a credit card over monthly instalments. Its calls don't fail, except for the last one. */
@Service()
export class ReschedulingService {
  private readonly http = inject(HttpService);

  getReschedulingQuestions(request: { customerOfferReference: string }): Answer<ReschedulingQuestionnaire> {
    return this.ask('questions-list', request);
  }

  getReschedulingConsult(request: ReschedulingConsult): Answer<ReschedulingConsultResult> {
    return this.ask('consult', request);
  }

  simulateRescheduling(request: ReschedulingSimulationRequest): Answer<ReschedulingSimulation> {
    return this.ask('simulate', request);
  }

  /** 0 sent. */
  sendOTP(request: { actionTypeOTP: CodeChannel; reschedulingKey: string }): Promise<Refusal> {
    return this.ask('send-otp', request);
  }

  /** Checks the code, and has the simulated plan begin. */
  validateOTP(request: { reschedulingKey: string; pin: string; email: string }): Answer<ReschedulingReceipt> {
    const body = { ...request, termsConditionAccepted: 1 };
    return this.http
      .post<ReschedulingReceipt>(`${PATH}/validate-otp-execute`, body)
      .catch((failure) => answerRefusal(failure, NOT_BEGUN));
  }

  private async ask<T>(path: string, body: object): Answer<T> {
    const answer = await this.http
      .post<Partial<T>>(`${PATH}/${path}`, body, { timeout: ANSWER_LIMIT_MS })
      .catch((failure) => readRefusal(failure) as Partial<T>);
    return isLike(answer, {}) ? answer : ({} as Partial<T>);
  }
}
