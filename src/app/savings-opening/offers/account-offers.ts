import { AccountCodes, DALVERO_EXEMPTION, type OpenableAccount } from '@app/core/constants/account-codes';

/**
 * Of several accounts on offer, the one with the highest number decides which of the customer's data are checked. One
 * without a number leaves that to the others.
 */
export const AccountCodePriority: Readonly<Partial<Record<string, number>>> = {
  [AccountCodes.DALVERO]: 1,
  [AccountCodes.DALVERO_MINIMUM]: 1,
  [AccountCodes.NIMBREL]: undefined,
  [AccountCodes.ZELMAR_MAX]: 1,
  [AccountCodes.SALARY_CUSTOMER]: 2,
  [AccountCodes.SALARY_STORE]: 2,
  [AccountCodes.SALARY_BANK]: 2,
} satisfies Record<OpenableAccount, number | undefined>;

export interface AccountOffer {
  readonly accountType: string;
  /** Stands below the price, and may limit it. */
  readonly description: string;
  /** The last day of the price, written as dd/mm/yyyy. */
  readonly until?: string;
}

/** The offer cards, in the order in which they are shown. */
export const AccountOffers: Readonly<Record<OpenableAccount, AccountOffer>> = {
  [AccountCodes.DALVERO]: {
    accountType: 'CUENTA DALVERO',
    description: DALVERO_EXEMPTION.text,
    until: DALVERO_EXEMPTION.until,
  },
  [AccountCodes.DALVERO_MINIMUM]: {
    accountType: 'CUENTA DALVERO',
    description: 'Manteniendo un saldo mayor o igual a S/ 500 a fin de período de cada mes.',
  },
  [AccountCodes.NIMBREL]: { accountType: 'CUENTA NIMBREL', description: 'Sin importar el saldo que tengas.' },
  [AccountCodes.ZELMAR_MAX]: {
    accountType: 'CUENTA ZELMAR MAX',
    description: 'Ingresa a un mundo de beneficios exclusivos.',
  },
  [AccountCodes.SALARY_CUSTOMER]: {
    accountType: 'CUENTA SUELDO CLIENTE',
    description: 'Recibiendo tus remuneraciones mes a mes con nosotros.',
  },
  [AccountCodes.SALARY_STORE]: {
    accountType: 'CUENTA SUELDO TIENDA',
    description: 'Recibiendo tus remuneraciones mes a mes con nosotros. ',
  },
  [AccountCodes.SALARY_BANK]: {
    accountType: 'CUENTA SUELDO BANCO',
    description: 'Recibiendo tus remuneraciones mes a mes con nosotros. ',
  },
};
