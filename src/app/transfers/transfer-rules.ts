import { type SchemaPath, validate } from '@angular/forms/signals';
import { AppConstants } from '@app/core/constants/app-constants';
import { UiConstants } from '@app/core/constants/ui-constants';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { DocumentTypes } from '@app/core/environment/document-types';
import { currencySymbol, formatAmount } from '@app/shared/money/format-amount';
import { toCents } from '@app/shared/money/to-cents';
import { settings } from '@settings';
import { TransferConstants } from './transfer-constants';
import { TRANSFER_MIN_AMOUNT } from './transfer-limits';

/** Amounts begin with cents, so an error must not jump at the first digits. */
export const TYPING_MS = 400;

export const INSUFFICIENT_BALANCE = 'Saldo insuficiente. El monto excede tu saldo disponible';

/** A transfer is in the currency of the account that it comes from. */
export function currencyOf(origin: PassiveAccount | undefined) {
  return (origin?.codeCurrency ?? AppConstants.SOLES_CURRENCY_CODE) === AppConstants.SOLES_CURRENCY_CODE
    ? TransferConstants.PEN_CURRENCY_SEGMENT
    : TransferConstants.USD_CURRENCY_SEGMENT;
}

export function findDocumentType(value: string) {
  return value === DocumentTypes.FOREIGN_CARD.value
    ? { ...DocumentTypes.FOREIGN_CARD, placeholder: UiConstants.FOREIGN_CARD_PLACEHOLDER }
    : { ...DocumentTypes.DNI, placeholder: UiConstants.DNI_PLACEHOLDER };
}

/** For numbers with so many digits. `demand` begins the sentence about any other, once there is one. */
export function hasLength(path: SchemaPath<string>, demand: string, length: () => number): void {
  validate(path, ({ value }) =>
    !value() || value().length === length()
      ? undefined
      : { kind: 'length', message: `${demand} ${length()} caracteres numéricos` },
  );
}

export function findAccount(accounts: readonly PassiveAccount[], number: string): PassiveAccount | undefined {
  return accounts.find(({ account }) => account === number);
}

/** Whether money can go there from another account of the same customer. */
export function canReceive(account: PassiveAccount | undefined): boolean {
  return !!account?.isAvailableForOwnAccountsTransferAsDestiny && account.benefits !== 'CTS';
}

export function isWithin(amount: number, maximum: number): boolean {
  return toCents(amount) >= toCents(TRANSFER_MIN_AMOUNT) && toCents(amount) <= toCents(maximum);
}

/** An amount that the customer approves. The server reads it by the same name in any currency. */
export function describeAmount(
  amount: number,
  currency: string,
  name = 'Monto',
): Record<string, string | number> {
  return {
    [`PEN.${name}`]: amount,
    ...(currency !== 'PEN' && { [`S.${name} en dólares`]: formatAmount(amount, currencySymbol(currency)) }),
  };
}

/** How the authorization server calls the way of the money: to the customer or somebody else, here or at another bank. */
export function findTransferOption(toOneself: boolean, bankCode: string): string {
  if (bankCode === settings.OWN_BANK_CODE) return toOneself ? '01' : '03';
  return toOneself ? '02' : '04';
}
