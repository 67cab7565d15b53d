import { type TransferType, TransferTypes } from '../transfer-types';

export interface OldTransferType extends TransferType {
  readonly destinationLength: number;
  /** Whose account the money goes to, on the receipt. The customer's own have names. */
  readonly destinationKind: string;
}

const { OWN_ACCOUNTS, THIRD_PARTY, OTHER_BANK } = TransferTypes;

/** What the older form knows of each kind of transfer. */
export const OldTransferTypes = {
  OWN_ACCOUNTS: {
    ...OWN_ACCOUNTS,
    pageSubtitle: 'Ahorros Riraz Zelmar',
    destinationLength: 10,
    destinationKind: '',
  },
  THIRD_PARTY: {
    ...THIRD_PARTY,
    destinationLabel: 'Número cuenta de destino',
    destinationLength: 10,
    destinationKind: 'Cuenta de tercero',
  },
  OTHER_BANK: {
    ...OTHER_BANK,
    destinationLabel: 'Número cuenta de destino (CCI)',
    destinationLength: 20,
    destinationKind: 'Cuenta de otro banco',
  },
} as const satisfies Record<string, OldTransferType>;

/** By the `option` that the menu hands to a page. */
export function findType(option?: string): OldTransferType {
  const types: OldTransferType[] = Object.values(OldTransferTypes);
  return types.find(({ label }) => label === option) ?? OldTransferTypes.OWN_ACCOUNTS;
}
