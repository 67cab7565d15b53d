import { DALVERO_EXEMPTION } from '@app/core/constants/account-codes';

export interface SavingsBenefit {
  readonly icon: string;
  /** HTML. */
  readonly content: string;
  /** Its last day, written as dd/mm/yyyy. */
  readonly until?: string;
}

const interest = row('i-money-bill-pink', 'Tasa de interés Efectiva Anual en soles.');
const twoWithdrawals = row(
  'i-money-exchange',
  'Dos retiros gratuitos en cualquier cajero de la red MasterCard.',
);
const debitCard = 'Tarjeta de Débito para realizar compras en el Perú y en el extranjero.';
const service = [
  row('i-cellphone', 'Acceso a la Banca por Internet para realizar tus pagos y transferencias.'),
  row('i-question', 'Atención en horario extendido de lunes a domingo en las agencias.'),
];

export const BenefitListPlus: readonly SavingsBenefit[] = [
  interest,
  row('i-cost-zero', DALVERO_EXEMPTION.text, DALVERO_EXEMPTION.until),
  twoWithdrawals,
  row('i-credit-card', debitCard),
  ...service,
];

export const BenefitListSalaryMax: readonly SavingsBenefit[] = [
  interest,
  row('i-cost-zero', 'Sin costo de mantenimiento.'),
  row('i-money-exchange', 'Retiros ilimitados sin costo en cualquier cajero de la red Mastercard.'),
  row('i-credit-card', debitCard),
  ...service,
];

export const BenefitListNimbrel: readonly SavingsBenefit[] = [
  interest,
  row('i-cost-zero', 'Intangibilidad garantizada de tu dinero.'),
  twoWithdrawals,
  row('i-credit-card', debitCard),
  ...service,
];

export const BenefitListSimple: readonly SavingsBenefit[] = [
  row('i-money-bill-pink', 'Cero costo de mantenimiento tengas el saldo que tengas.'),
  row('i-cost-zero', '10 retiros libres en cualquier cajero de la red MasterCard.'),
  row('i-money-exchange', debitCard),
  row('i-credit-card', 'Tasa de interés Efectiva Anual de 0.15% en soles y 0.10% en dólares.'),
  ...service,
];

export const BenefitListCts: readonly SavingsBenefit[] = [
  row('i-money-bill-pink', 'Todas sus transacciones son gratuitas.'),
  row('i-cost-zero', 'Estado de cuenta totalmente gratis en mayo y noviembre.'),
  row(
    'i-money-exchange',
    'Disposición de fondos en todas las cajas de Tiendas Financieras de Riraz Zelmar o Centros de Tarjetas en Tiendas Zelmar.',
  ),
  row('i-credit-card', 'Cuenta exonerada del Impuesto a las Transacciones Financieras (ITF).'),
  row(
    'i-credit-card',
    'Tarjeta de Débito para disposición de efectivo de su disponible. No válido para compras.',
  ),
];

function row(icon: string, content: string, until?: string): SavingsBenefit {
  return { icon, content, until };
}
