import { inject, Service } from '@angular/core';
import { AccountCodes, type OpenableAccount } from '@app/core/constants/account-codes';
import {
  type OpenAccountClientData,
  type OpenAccountCurrency,
  OpenAccountService,
} from '@app/core/data/open-account-service';
import { entriesLike } from '@app/core/utils/shapes';
import type { OpenAccountNavState } from '../opening';
import { AccountCodePriority, type AccountOffer, AccountOffers } from './account-offers';

/** A card, and what goes with the customer who chooses it. */
export interface OfferedAccount {
  offer: AccountOffer;
  opening: OpenAccountNavState;
}

type Client = OpenAccountClientData['dataClient'];

/** What the bank has to know of whoever wants to read more about an account. Where none is named, nobody can. */
const neededFields: Partial<Record<string, (keyof Client)[]>> = {
  [AccountCodes.DALVERO]: ['cellphone', 'email'],
  [AccountCodes.DALVERO_MINIMUM]: undefined,
  [AccountCodes.NIMBREL]: undefined,
  [AccountCodes.ZELMAR_MAX]: ['cellphone', 'email'],
  [AccountCodes.SALARY_CUSTOMER]: ['cellphone', 'documentNumber', 'email', 'fullName'],
  [AccountCodes.SALARY_STORE]: ['cellphone', 'documentNumber', 'email', 'fullName'],
  [AccountCodes.SALARY_BANK]: ['cellphone', 'documentNumber', 'email', 'fullName'],
} satisfies Record<OpenableAccount, (keyof Client)[] | undefined>;

/** The accounts that a customer may open online. */
@Service()
export class OfferedAccountsService {
  private readonly openAccount = inject(OpenAccountService);

  /** The accounts with the `wanted` codes, or all that the bank offers. */
  async getOffers(wanted?: readonly string[]): Promise<OfferedAccount[]> {
    const { sessionId, accountType } = await this.openAccount.checkBlackList();
    const codes = wanted ?? accountType;
    if (!codes.length) return [];
    const typeAccount = pickAccount(codes);
    const answer = await this.openAccount.getDataClient({ typeAccount });
    const responseDataClient = readClientData(answer);
    // On the page with all offers, this one leads to no benefits.
    const isDalvero = wanted && typeAccount === AccountCodes.DALVERO_MINIMUM;
    const needed = neededFields[isDalvero ? AccountCodes.DALVERO : typeAccount];
    const isDataValid = !!needed?.every((field) => responseDataClient.dataClient[field]);
    const offered = (Object.keys(AccountOffers) as OpenableAccount[]).filter((code) => codes.includes(code));
    return offered.map((accountCode) => ({
      offer: AccountOffers[accountCode],
      opening: { accountCode, sessionId, responseDataClient, isDataValid },
    }));
  }
}

/** The first of the most important accounts decides which of the customer's data are asked for. */
function pickAccount(codes: readonly string[]): string {
  const priority = (code: string) => AccountCodePriority[code] ?? -1;
  return codes.reduce((best, code) => (priority(code) > priority(best) ? code : best));
}

/** Some answers are the customer's record alone. A list that is missing counts as empty. */
function readClientData(answer: OpenAccountClientData): OpenAccountClientData {
  return {
    ...answer,
    dataClient: answer.dataClient ?? (answer as unknown as Client),
    dataCurrency: entriesLike<OpenAccountCurrency>(answer.dataCurrency, { currency: '', code: 'PEN' }),
    dataAmountNetSoles: entriesLike<string>(answer.dataAmountNetSoles, ''),
    dataAmountNetDollars: entriesLike<string>(answer.dataAmountNetDollars, ''),
  };
}
