/** SMS codes, and the answers of the calls that enroll a customer or change a password. */
export const OtpConstants = {
  OTP_LENGTH: 6,
  OTP_RESEND_SECONDS: 60,
  OTP_SEND_OK_CODE: 1,
  OTP_VALIDATE_OK_CODE: 1,
  OTP_WRONG_CODE: 711,
  /** The bank does not begin with what a code that is unreadable, too old or wrong was to confirm. */
  OTP_REFUSALS: [708, 710, 711],

  ENROLLMENT_OK_CODE: 1,
  PASSWORD_MISMATCH_CODE: 600,
  WEAK_PASSWORD_CODE: 604,
  ENROLLMENT_SESSION_ENDED_CODE: 620,
  NOT_A_CUSTOMER_CODE: 726,
  ALREADY_ENROLLED_CODE: 728,
  ALREADY_ENROLLED_BLOCKED_CODE: 737,

  /** Sent as `typeEnrollment` when a known customer sets a new password. */
  CHANGE_PASSWORD_ENROLLMENT_TYPE: 2,
  MASKED_PHONE_DIGITS: 3,
  CARD_NUMBER_LENGTH: 16,
} as const;
