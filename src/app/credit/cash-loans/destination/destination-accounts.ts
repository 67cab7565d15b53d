import { ACCOUNT_STATUS_ACTIVE, AccountCodes } from '@app/core/constants/account-codes';
import { AppConstants } from '@app/core/constants/app-constants';
import type { DisbursementAccountKind, LoanOffer } from '@app/core/data/loan-offer';
import type { PassiveAccount } from '@app/core/data/passive-account';

export interface DestinationAccounts {
  /** The customer's own accounts that may receive the money. */
  own: PassiveAccount[];
  /** The account that can be opened for the money, unless a better one is there. */
  toOpen?: DisbursementAccountKind;
}

export function findDestinationAccounts(
  { accountPassiveObject }: LoanOffer,
  accounts: readonly PassiveAccount[],
): DestinationAccounts {
  const kinds = accountPassiveObject.flat();
  const own = accounts.filter(
    ({ codeCurrency, productType, statusAccount }) =>
      codeCurrency === AppConstants.SOLES_CURRENCY_CODE &&
      statusAccount === ACCOUNT_STATUS_ACTIVE &&
      kinds.some(({ value }) => value === productType),
  );
  const onlySimple = own.every(({ productType }) => productType === AccountCodes.SIMPLE);
  return { own, toOpen: onlySimple ? kinds[0] : undefined };
}
