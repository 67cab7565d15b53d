/** Why the bank refuses a step of a rescheduling. */
export const ReschedulingCodes = {
  SESSION_NOT_FOUND: 3,
  NO_FACILITY: 20,
  SURVEY_ERROR: 30,
  QUESTION_IDS: 31,
  QUOTA_ID: 32,
  RECENT_PAYMENT: 35,
  MINIMUM_DEBT: 36,
  OUT_OF_HOURS: 40,
  NO_CARDS: 715,
  NO_TITULAR_CARD: 716,
  PROCESS_ERROR: 750,
  RECAPTCHA: 1,
  /** With these the bank's own message is shown. */
  WITH_MESSAGE: [16, 630],
} as const;
