import { AccountCodes, DALVERO_EXEMPTION } from '@app/core/constants/account-codes';

/** Of several accounts on offer, the one with the highest number decides which of the customer's data are checked. */
export const AccountCodePriority: Readonly<Partial<Record<string, number>>> = {
  [AccountCodes.DALVERO]: 1,
  [AccountCodes.DALVERO_MINIMUM]: 1,
  [AccountCodes.ZELMAR_MAX]: 1,
  [AccountCodes.SALARY_CUSTOMER]: 2,
  [AccountCodes.SALARY_STORE]: 2,
  [AccountCodes.SALARY_BANK]: 2,
};

export interface AccountOffer {
  readonly accountCode: string;
  readonly accountType: string;
  readonly description: string;
}

/** The offer cards, in the order in which they are shown. */
export const AccountOffers: readonly AccountOffer[] = [
  offer(AccountCodes.DALVERO, 'CUENTA DALVERO', DALVERO_EXEMPTION),
  offer(
    AccountCodes.DALVERO_MINIMUM,
    'CUENTA DALVERO',
    'Manteniendo un saldo mayor o igual a S/ 500 a fin de período de cada mes.',
  ),
  offer(AccountCodes.NIMBREL, 'CUENTA NIMBREL', 'Sin importar el saldo que tengas.'),
  offer(AccountCodes.ZELMAR_MAX, 'CUENTA ZELMAR MAX', 'Ingresa a un mundo de beneficios exclusivos.'),
  offer(
    AccountCodes.SALARY_CUSTOMER,
    'CUENTA SUELDO CLIENTE',
    'Recibiendo tus remuneraciones mes a mes con nosotros.',
  ),
  offer(
    AccountCodes.SALARY_STORE,
    'CUENTA SUELDO TIENDA',
    'Recibiendo tus remuneraciones mes a mes con nosotros. ',
  ),
  offer(
    AccountCodes.SALARY_BANK,
    'CUENTA SUELDO BANCO',
    'Recibiendo tus remuneraciones mes a mes con nosotros. ',
  ),
];

function offer(accountCode: string, accountType: string, description: string): AccountOffer {
  return { accountCode, accountType, description };
}
