export const TiramoConstants = {
  /** Answers of a disbursement that the bank refused by its policies. Any other but 0 is a failure. */
  CHANNEL_REJECTED_CODE: 600,
  REQUEST_REJECTED_CODE: 601,

  /** Answers when the life insurance is asked for. All but the first mean that this customer can't have it. */
  InsuranceCodes: {
    EMAIL_PHONENUMBER_NOTFOUND: 600,
    GEOGRAPHIC_LOCATION: 601,
    RENIEC: 602,
    NOT_INSURANCE_LIFE: 603,
    ERROR_INSURANCE_LIFE: 604,
  },
} as const;
