import type { PassiveAccount } from '@app/core/data/passive-account';

/** A kind of transfer, with what its page says and how the analytics reports call it. */
export interface TransferType {
  /** Also the `option` that the menu hands to the page. */
  readonly label: string;
  /** On receipts. */
  readonly code: string;
  readonly subCategory: string;
  readonly pageTitle: string;
  readonly pageSubtitle: string;
  readonly destinationLabel: string;
  /** Whether money may leave the account this way. */
  readonly canSend: (account: PassiveAccount) => boolean;
}

const ITF_NOTICE = 'Ten en cuenta que tu operación puede estar afecta al ITF';

export const TransferTypes = {
  OWN_ACCOUNTS: {
    label: 'Transferencia entre mis cuentas',
    code: 'MYACCOUNTS',
    subCategory: 'entre mis cuentas',
    pageTitle: 'entre mis cuentas Riraz Zelmar',
    pageSubtitle: '',
    destinationLabel: 'Cuenta de destino',
    canSend: (account) => account.isAvailableForOwnAccountsTransfer,
  },
  THIRD_PARTY: {
    label: 'Transferencia a otra cuenta Riraz Zelmar',
    code: 'THIRDACCOUNTS',
    subCategory: 'cuenta banco zelmar',
    pageTitle: 'a otra cuenta Riraz Zelmar',
    pageSubtitle: ITF_NOTICE,
    destinationLabel: 'Nº cuenta de destino',
    canSend: (account) => account.isAvailableForThirdPartiesTransfer && !account.hasRestrictions,
  },
  OTHER_BANK: {
    label: 'Transferencia a cuenta de otro banco',
    code: 'OTHERBANKS',
    subCategory: 'interbancaria',
    pageTitle: 'a cuenta de otro banco',
    pageSubtitle: ITF_NOTICE,
    destinationLabel: 'Código de cuenta interbancaria (CCI)',
    canSend: (account) => account.isAvailableForInterbankTransfer,
  },
} as const satisfies Record<string, TransferType>;

/** What the menu hands to a transfer's page. */
export interface TransferRouteState {
  category: 'Transferencias';
  /** The `label` of a transfer type. */
  option: string;
}
