import { AccountCodes } from './account-codes';

/** The `benefits` of a savings account, and the general terms of opening one. */
export const SavingsKinds = { SIMPLE: 'SIMPLE', PLUS: 'PLUS', CTS: 'CTS', TERMINOS: 'TCPROPAS' } as const;

/** Parameters that hold the terms and rates of each kind of savings. */
export const SavingsTermsCodes: Partial<Record<string, string>> = {
  SIMPLE: 'TTCS',
  PLUS: 'PTAP',
  CTS: 'TCTS',
  TCPROPAS: 'TCPROPAS',
};

/** Parameters that hold the terms of accounts with terms of their own. */
export const AccountTermsCodes: Partial<Record<string, string>> = {
  [AccountCodes.SALARY_BANK]: 'PCSB',
  [AccountCodes.ZELMAR_MAX]: 'PTAPM',
  [AccountCodes.NIMBREL]: 'CSAFP',
};
