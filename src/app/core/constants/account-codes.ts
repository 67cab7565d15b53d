/** Products that can be opened online, or that other flows know by their code. */
export const AccountCodes = {
  DALVERO: 'AC001002',
  /** Dalvero with a minimum balance at the end of the month. */
  DALVERO_MINIMUM: 'AC001004',
  SIMPLE: 'AC001006',
  NIMBREL: 'AC001008',
  ZELMAR_MAX: 'AC001009',
  SALARY_CUSTOMER: 'AC001011',
  SALARY_STORE: 'AC001012',
  SALARY_BANK: 'AC001013',
} as const;

/** Codes of the accounts that can be opened online. */
export type OpenableAccount = Exclude<
  (typeof AccountCodes)[keyof typeof AccountCodes],
  typeof AccountCodes.SIMPLE
>;

/** Status of a savings account that money can be paid into. */
export const ACCOUNT_STATUS_ACTIVE = 'Activa';

const lastExemptDay = '31/12/2025';

/** Promised on several pages, as long as it is current. */
export const DALVERO_EXEMPTION = {
  text: `El costo de mantenimiento de cuenta queda exonerado para todos los clientes de Dalvero hasta el ${lastExemptDay}.`,
  until: lastExemptDay,
} as const;
