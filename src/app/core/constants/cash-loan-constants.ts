/** Answers, steps and limits that the cash-loan pages share. */
export const CashLoanConstants = {
  FEEDBACK_QUALIFICATION_CODE: 'DKWANTA',
  FEEDBACK_COMMENT_MAX_LENGTH: 250,

  /** Money asked for before this hour arrives the same day; a countdown shows its last minutes. */
  CUTOFF_HOUR: 16,
  COUNTDOWN_WINDOW_MINUTES: 29,
  COUNTDOWN_SECOND_RESET: 59,

  CODE_WRONG_SMS: 620,
  CODE_OFFER_INACTIVE: 622,
  CODE_AMOUNT_EXCEEDED: 624,
  /** The customer has left a lead for the product before. */
  CODE_LEAD_EXISTS: 660,
  CODE_LEAD_EXISTS_ALT: 600,
} as const;
