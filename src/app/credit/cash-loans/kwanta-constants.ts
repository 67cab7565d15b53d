import { settings } from '@settings';

export const KwantaConstants = {
  /** Where the money goes when the customer takes it to an account of this bank. Tiramo says the same. */
  OWN_BANK_NAME: 'Riraz Zelmar',
  OWN_BANK_CODE: settings.OWN_BANK_CODE,
} as const;
