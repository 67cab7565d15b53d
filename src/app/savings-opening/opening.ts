import { AccountCodes, type OpenableAccount } from '@app/core/constants/account-codes';
import type {
  OpenAccountClientData,
  OpenAccountCurrency,
  OpenAccountRegisterResult,
} from '@app/core/data/open-account-service';

/** What each page of an opening hands to the next one. */
export interface OpenAccountNavState {
  accountCode: OpenableAccount;
  sessionId: string;
  responseDataClient: OpenAccountClientData;
  /** The bank knows all that this kind of account asks of a customer. */
  isDataValid?: boolean;
  currency?: OpenAccountCurrency;
  salaryInfo?: SalaryInfo;
  registerAccountOutput?: OpenAccountRegisterResult;
}

export interface SalaryInfo {
  /** The employer's. */
  ruc: string;
  company: string;
  salaryRange: string;
}

export const SOLES: OpenAccountCurrency = { currency: 'Soles', code: 'PEN' };

/** The steps of an opening, as its progress bar counts them. */
export const OPENING_STEPS = 5;

/** On a page between the declaration and the summary. Who is asked for the salary names its currency, too. */
const asked: Record<OpenableAccount, 'nothing' | 'currency' | 'salary'> = {
  [AccountCodes.DALVERO]: 'nothing',
  [AccountCodes.DALVERO_MINIMUM]: 'nothing',
  [AccountCodes.NIMBREL]: 'nothing',
  [AccountCodes.ZELMAR_MAX]: 'currency',
  [AccountCodes.SALARY_CUSTOMER]: 'salary',
  [AccountCodes.SALARY_STORE]: 'salary',
  [AccountCodes.SALARY_BANK]: 'salary',
};

export function hasSalaryPage({ accountCode }: OpenAccountNavState): boolean {
  return asked[accountCode] !== 'nothing';
}

export function asksForSalary({ accountCode }: OpenAccountNavState): boolean {
  return asked[accountCode] === 'salary';
}
