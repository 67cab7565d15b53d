import { AccountCodes, type OpenableAccount } from '@app/core/constants/account-codes';

type ByAccount<Text> = Readonly<Record<OpenableAccount, Text>>;

/** The account's name in the summary. */
export const AccountTypeNames: ByAccount<string> = {
  [AccountCodes.DALVERO]: 'CUENTA DALVERO',
  [AccountCodes.DALVERO_MINIMUM]: 'CUENTA DALVERO',
  [AccountCodes.ZELMAR_MAX]: 'CUENTA ZELMAR MAX',
  [AccountCodes.SALARY_CUSTOMER]: 'CUENTA SUELDO',
  [AccountCodes.SALARY_STORE]: 'CUENTA SUELDO',
  [AccountCodes.SALARY_BANK]: 'CUENTA SUELDO',
  [AccountCodes.NIMBREL]: 'CUENTA NIMBREL',
};

/** Title of the declaration, salary and summary pages. */
export const OpenAccountTitles: ByAccount<string> = {
  [AccountCodes.DALVERO]: 'Apertura cuenta Dalvero',
  [AccountCodes.DALVERO_MINIMUM]: 'Apertura cuenta Dalvero',
  [AccountCodes.ZELMAR_MAX]: 'Apertura cuenta Zelmar Max',
  [AccountCodes.SALARY_CUSTOMER]: 'Apertura Cuenta Sueldo',
  [AccountCodes.SALARY_STORE]: 'Apertura Cuenta Sueldo Tienda',
  [AccountCodes.SALARY_BANK]: 'Apertura Cuenta Sueldo Riraz',
  [AccountCodes.NIMBREL]: 'Apertura cuenta Nimbrel',
};

/** The account's name in what the customer authorizes. */
export const OperationNames: ByAccount<string> = {
  [AccountCodes.DALVERO]: 'Dalvero',
  [AccountCodes.DALVERO_MINIMUM]: 'Dalvero',
  [AccountCodes.ZELMAR_MAX]: 'Zelmar Max',
  [AccountCodes.SALARY_CUSTOMER]: 'Sueldo Cliente',
  [AccountCodes.SALARY_STORE]: 'Sueldo Tienda',
  [AccountCodes.SALARY_BANK]: 'Sueldo Riraz',
  [AccountCodes.NIMBREL]: 'Nimbrel',
};

export interface AccountSuccessText {
  readonly mobileHeader: string;
  /** HTML. */
  readonly header: string;
  readonly title: string;
  readonly accountLabel: string;
  readonly usageInfo: readonly string[];
  readonly btnDesktop: string;
}

const dalvero = success(
  'Apertura cuenta Dalvero',
  'Dalvero',
  '¡Felicidades! Ya puedes usar tu cuenta Dalvero',
);

/** What the success page says. */
export const AccountSuccessTexts: ByAccount<AccountSuccessText> = {
  [AccountCodes.DALVERO]: dalvero,
  [AccountCodes.DALVERO_MINIMUM]: dalvero,
  [AccountCodes.SALARY_CUSTOMER]: success('Apertura Cuenta Sueldo', 'Sueldo'),
  [AccountCodes.SALARY_STORE]: success('Apertura Cuenta Sueldo Tienda', 'Sueldo'),
  [AccountCodes.SALARY_BANK]: success('Apertura Cuenta Sueldo Riraz', 'Sueldo'),
  [AccountCodes.ZELMAR_MAX]: success('Apertura Cuenta Zelmar Max', 'Zelmar Max'),
  [AccountCodes.NIMBREL]: success(
    'Apertura cuenta Nimbrel',
    'Nimbrel',
    '¡Felicidades! Ya puedes usar tu cuenta Nimbrel',
  ),
};

function success(
  mobileHeader: string,
  name: string,
  title = `¡Felicidades! Ya puedes usar tu cuenta ${name}.`,
): AccountSuccessText {
  return {
    mobileHeader,
    header: `<p><b>¡Todo listo!</b> Tu cuenta ${name} ya está activa</p>`,
    title,
    accountLabel: `Nº Cuenta ${name}:`,
    usageInfo: ['Recibir transferencias desde otros bancos', 'Realizar transferencias hacia otros bancos'],
    btnDesktop: `Ir a tu cuenta ${name}`,
  };
}
