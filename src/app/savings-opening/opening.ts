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

const withSalaryPage: Record<OpenableAccount, boolean> = {
  [AccountCodes.DALVERO]: false,
  [AccountCodes.DALVERO_MINIMUM]: false,
  [AccountCodes.NIMBREL]: false,
  [AccountCodes.ZELMAR_MAX]: true,
  [AccountCodes.SALARY_CUSTOMER]: true,
  [AccountCodes.SALARY_STORE]: true,
  [AccountCodes.SALARY_BANK]: true,
};

/** Whether a page between the declaration and the summary asks for the currency, or for the customer's salary. */
export function hasSalaryPage({ accountCode }: OpenAccountNavState): boolean {
  return withSalaryPage[accountCode];
}
