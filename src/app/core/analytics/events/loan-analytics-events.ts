/** Parameters of the loan flows' events. */
export interface LoanEventParams {
  readonly product?: string;
  readonly action?: string;
  readonly category?: string;
  readonly sub_category?: string;
  readonly sub_category2?: string | null;
  readonly class?: string;
  readonly step?: string;
  readonly step_part?: string | null;
  readonly step_error?: string;
  readonly ensurance_type?: string;
  readonly amount?: number | string;
  readonly fee?: number | string;
  readonly type?: string | null;
  readonly destination_bank?: string | null;
  readonly auth_method?: string;
}

/** The words of the loan pages' events: event names, then values of their parameters. */
export const LoanAnalyticsEvents = {
  VIRTUAL_PAGE_EVENT: 'virtual_page',
  BTN_CLICK_EVENT: 'btn_click',
  POP_UP_EVENT: 'pop_up',
  FUNCTIONAL_ERROR_EVENT: 'functional_error',
  END_FLOW_EVENT: 'end_flow',
  PURCHASE_EVENT: 'purchase',

  OTHER_BANK: 'otro banco',
  OWN_BANK: 'banco zelmar',
  AUTH_KELVO: 'kelvo',
  AUTH_SMS: 'sms',
  RELIEF_INSURANCE: 'desgravamen',
  RELIEF_INSURANCE_WITH_RETURN: 'desgravamen con devolucion',
  WITH_LIFE_INSURANCE: 'con seguro de vida',
  WITHOUT_LIFE_INSURANCE: 'sin seguro de vida',
} as const;

export function buildLoanEvent(event: LoanEventParams): LoanEventParams {
  return { category: 'prestamos', sub_category2: '', ...event };
}
