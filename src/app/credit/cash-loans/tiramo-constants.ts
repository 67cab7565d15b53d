export const TiramoConstants = {
  /** Answers when the life insurance is asked for. All but the first mean that this customer can't have it. */
  InsuranceCodes: {
    EMAIL_PHONENUMBER_NOTFOUND: 600,
    GEOGRAPHIC_LOCATION: 601,
    RENIEC: 602,
    NOT_INSURANCE_LIFE: 603,
    ERROR_INSURANCE_LIFE: 604,
  },
} as const;
