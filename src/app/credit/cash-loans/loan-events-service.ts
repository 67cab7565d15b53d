import { inject, Service } from '@angular/core';
import { LoanAnalyticsEvents, type LoanEventParams } from '@app/core/analytics/events/loan-analytics-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { SyneriseService } from '@app/core/analytics/synerise-service';
import { TakeOffAccentMark } from '@app/core/utils/texts';
import { cashLoans, type DestinationAccount, isAtOtherBank, productOf, type SettledLoan } from './cash-loan';

const {
  BTN_CLICK_EVENT,
  OTHER_BANK,
  OWN_BANK,
  RELIEF_INSURANCE,
  RELIEF_INSURANCE_WITH_RETURN,
  WITH_LIFE_INSURANCE,
  WITHOUT_LIFE_INSURANCE,
} = LoanAnalyticsEvents;

/** What an event's loan is known by: at first by its offer alone, then by the customer's answers, then by its plan. */
export type ReportedLoan = Omit<SettledLoan, 'simulatorOption'> & {
  simulatorOption?: { amount: number; term: number };
};

/** Reports how customers get on with a cash loan: each event says what is settled about the loan by then. */
@Service()
export class LoanEventsService {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly engagement = inject(SyneriseService);

  /**
   * One of the kinds of `LoanAnalyticsEvents`. What is known fills the fields that an event of the catalogue leaves blank, and
   * is all added to any other. The event's own word comes first.
   */
  report(
    kind: string,
    loan: ReportedLoan,
    event: LoanEventParams,
    known: LoanEventParams = {},
  ): LoanEventParams {
    const action = kind === BTN_CLICK_EVENT ? 'click' : 'pageview';
    const facts: LoanEventParams = { category: 'prestamos', action, ...describeLoan(loan), ...known };
    const sent = event.category ? fillBlanks(event, facts) : { ...facts, ...event };
    void this.analytics.gtagPushEventWithId(kind, sent);
    return sent;
  }

  /** Tells the engagement vendor, too. */
  reportEverywhere(kind: string, loan: ReportedLoan, event: LoanEventParams, known?: LoanEventParams): void {
    this.engagement.trackEvent(kind, this.report(kind, loan, event, known));
  }
}

function fillBlanks(event: LoanEventParams, facts: LoanEventParams): LoanEventParams {
  const fields = Object.entries(event) as [keyof LoanEventParams, unknown][];
  return Object.fromEntries(fields.map(([name, word]) => [name, word || (facts[name] ?? word)]));
}

export function describeDestination(account?: DestinationAccount): LoanEventParams {
  return account && isAtOtherBank(account)
    ? { type: OTHER_BANK, destination_bank: TakeOffAccentMark(account.bankName.toLowerCase()) }
    : { type: OWN_BANK, destination_bank: '' };
}

function describeLoan(loan: ReportedLoan): LoanEventParams {
  const { offeringData, simulatorOption, reengagement, enteredAmount } = loan;
  const { name } = cashLoans[productOf(offeringData)];
  const category = { sub_category: name.toLowerCase(), sub_category2: reengagement ? 'renovacion' : '' };
  if (!simulatorOption) return category;
  const { amount: received, term: fee } = simulatorOption;
  const amount = enteredAmount ?? received;
  return { ...category, ensurance_type: name === 'Tiramo' ? describeInsurance(loan) : '', amount, fee };
}

/** The life insurance is named once the customer has decided on it. */
function describeInsurance({ ensuranceType, chkLifeInsurance }: ReportedLoan): string {
  const relief = ensuranceType ? RELIEF_INSURANCE_WITH_RETURN : RELIEF_INSURANCE;
  if (chkLifeInsurance === undefined) return relief;
  return `${relief} ${chkLifeInsurance ? WITH_LIFE_INSURANCE : WITHOUT_LIFE_INSURANCE}`;
}
