/** Where the cloud's map of information links keeps those of accounts and cards. */
export const InfoLinkConstants = {
  INFO_LINK_SECTION_ACCOUNTS: 'infoAccounts',
  /** For an account or a card without an entry of its own. */
  INFO_LINK_GENERAL_ACCOUNT: '000000',
  INFO_LINK_GENERAL_CARD: '0000TC',
  INFO_LINK_CREDIT_CARD: 'TARJETA_CREDITO',
  INFO_LINK_ADDITIONAL_CARD: 'TC_ADICIONAL',
} as const;
