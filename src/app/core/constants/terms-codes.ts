/** Parameters that hold the address of a document of terms and conditions. */
export const TermsCodes = {
  CREDIT_CARD_PAYMENT: 'TCPTC',
  TIRAMO_PAYMENT: 'TCPTIRAMO',
  /** For an instalment, and for a payment ahead of time. */
  LOAN_PAYMENT: 'TCPPRE',
  CREDIT_LINE: 'TCIL',
  /** Under which an account is opened for a loan's money. */
  ACCOUNT_OPENING: 'CSCA',
  /** What a customer of Kwanta accepts about their data. */
  KWANTA: 'TCPD',
  RESCHEDULING: 'TCREPRO',
} as const;
