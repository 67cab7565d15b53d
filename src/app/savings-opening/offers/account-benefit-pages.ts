import { AccountCodes, DALVERO_EXEMPTION, type OpenableAccount } from '@app/core/constants/account-codes';

export interface AccountBenefitPage {
  readonly title: string;
  /** HTML. */
  readonly subtitle: string;
  readonly secondaryBenfitsHeader: string;
  readonly secondaryBenefits: readonly AccountBenefitItem[];
  readonly btnMobile: string;
}

export interface AccountBenefitItem {
  readonly benefitIcon: string;
  readonly title: string;
  /** Its last day, written as dd/mm/yyyy. */
  readonly until?: string;
}

const interest = item('i-statistics', 'Tasa de interés Efectiva Anual en soles.');
const twoWithdrawals = item('i-atm-soles', 'Dos retiros gratuitos en cualquier cajero de la red Mastercard.');
const everyAccount = [
  item('i-debito-card', 'Tarjeta de Débito para realizar compras en el Perú y en el extranjero.'),
  item('i-smartphone', 'Acceso a la Banca por internet para realizar tus pagos y transferencias.'),
  item('i-question-open', 'Atención en horario extendido de Lunes a Domingo en las agencias.'),
];

const dalvero = savingsPage('Dalvero', [
  interest,
  item('i-no-cost', DALVERO_EXEMPTION.text, DALVERO_EXEMPTION.until),
  twoWithdrawals,
  ...everyAccount,
]);

/** What the benefits page says, by account code. */
export const AccountBenefitPages: Readonly<Record<OpenableAccount, AccountBenefitPage>> = {
  [AccountCodes.DALVERO]: dalvero,
  [AccountCodes.DALVERO_MINIMUM]: dalvero,
  [AccountCodes.NIMBREL]: savingsPage('Nimbrel', [
    interest,
    item('i-no-cost', 'Intangibilidad garantizada de tu dinero.'),
    twoWithdrawals,
    ...everyAccount,
  ]),
  [AccountCodes.SALARY_CUSTOMER]: salaryPage(
    'Beneficios cuenta Sueldo',
    'Dos retiros gratuitos en cualquier cajero de la red MasterCard.',
  ),
  [AccountCodes.SALARY_STORE]: salaryPage(
    'Beneficios cuenta Sueldo Tienda',
    'Dos retiros gratuitos en cualquier cajero de la red MasterCard.',
  ),
  [AccountCodes.SALARY_BANK]: salaryPage(
    'Beneficios cuenta Sueldo Riraz',
    'Retiros ilimitados y gratuitos en cualquier cajero de la red Mastercard.',
  ),
  [AccountCodes.ZELMAR_MAX]: onlinePage('Beneficios cuenta Zelmar Max', 'Zelmar Max', [
    item(
      'i-statistics',
      'Acceso a tasa CTS preferente para tu cuenta CTS en Riraz Zelmar al tener abonos mensuales de S/ 1000 en tu Cuenta Zelmar Max.',
    ),
    item('i-no-cost', 'Sin costo de mantenimiento.'),
    item('i-atm-soles', 'Retiros ilimitados y gratuitos en cualquier cajero de la red Mastercard.'),
    ...everyAccount,
    item('i-tovenil', 'Descuentos exclusivos Tovenil.'),
  ]),
};

function savingsPage(name: string, secondaryBenefits: AccountBenefitItem[]): AccountBenefitPage {
  return {
    title: `Beneficios de tu cuenta ${name}`,
    subtitle: `Ahorro fácil y seguro, operaciones digitales mediante la Banca por Internet, retiro de efectivo en cualquier cajero Mastercard, súper tasa de ahorro y más con tu cuenta ${name}.`,
    secondaryBenfitsHeader: `Disfruta los beneficios de tu cuenta ${name}:`,
    secondaryBenefits,
    btnMobile: `Quiero mi cuenta ${name}`,
  };
}

function salaryPage(title: string, withdrawals: string): AccountBenefitPage {
  return onlinePage(title, 'Sueldo', [
    item('i-card-yellow', 'Acceso a la Banca por Internet para realizar tus pagos y transferencias.'),
    item('i-atm-yellow', withdrawals),
    item('i-clock-yellow', 'Atención en horario extendido de lunes a domingo en las agencias.'),
  ]);
}

function onlinePage(
  title: string,
  name: string,
  secondaryBenefits: AccountBenefitItem[],
): AccountBenefitPage {
  return {
    title,
    subtitle: `Descubre todos nuestros beneficios y abre 100% online tu <b>cuenta ${name}</b>`,
    secondaryBenfitsHeader: `Disfruta los beneficios de tu cuenta ${name}`,
    secondaryBenefits,
    btnMobile: `Quiero mi cuenta ${name}`,
  };
}

function item(benefitIcon: string, title: string, until?: string): AccountBenefitItem {
  return { benefitIcon, title, until };
}
