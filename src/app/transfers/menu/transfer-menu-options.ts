import { HomeRoutes } from '@app/core/constants/route-constants';
import { TransferTypes } from '../transfer-types';

/** A card of the transfers menu. */
export interface TransferMenuOption {
  readonly id: number;
  readonly title: string;
  readonly label: string;
  readonly route: string;
  /** The transfer type that the page runs. */
  readonly tagManagerActionLabel: string;
  /** `label` and `sub_category` of the click in the analytics reports. */
  readonly labelTag: string;
  readonly tagG4: string;
}

const toOtherBank = {
  id: 1,
  title: 'Cuenta de otro banco',
  label: 'A un tercero',
  tagManagerActionLabel: TransferTypes.OTHER_BANK.label,
  labelTag: 'a cuenta de otro banco',
  tagG4: TransferTypes.OTHER_BANK.subCategory,
};
const betweenMyAccounts = {
  id: 2,
  title: 'Entre mis cuentas',
  label: 'Riraz Zelmar',
  tagManagerActionLabel: TransferTypes.OWN_ACCOUNTS.label,
  labelTag: 'entre mis cuentas',
  tagG4: TransferTypes.OWN_ACCOUNTS.subCategory,
};
const toOtherCustomer = {
  id: 3,
  title: 'A otra cuenta',
  label: 'Riraz Zelmar',
  tagManagerActionLabel: TransferTypes.THIRD_PARTY.label,
  labelTag: 'a otra cuenta banco zelmar',
  tagG4: TransferTypes.THIRD_PARTY.subCategory,
};

/** For customers who approve in the authorization widget. */
export const TRANSFER_MENU_OPTIONS: readonly TransferMenuOption[] = [
  { ...toOtherBank, route: HomeRoutes.OTHER_BANK },
  { ...betweenMyAccounts, route: HomeRoutes.TRANSFER },
  { ...toOtherCustomer, route: HomeRoutes.TRANSFER },
  {
    id: 4,
    title: 'A un contacto',
    label: 'Telefónico',
    route: HomeRoutes.TRANSFER_TO_CONTACT,
    tagManagerActionLabel: 'Transferencia a un contacto telefónico',
    labelTag: 'a un contacto telefonico',
    tagG4: 'contacto telefonico',
  },
];

/** For customers who confirm with an SMS code in the older form. */
export const TRANSFER_MENU_OPTIONS_OLD: readonly TransferMenuOption[] = [
  toOtherBank,
  betweenMyAccounts,
  toOtherCustomer,
].map((option) => ({ ...option, route: HomeRoutes.TRANSFER_OLD }));
