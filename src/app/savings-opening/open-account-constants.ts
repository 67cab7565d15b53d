import type { WidgetTransactionInfo } from '@app/core/constants/widget-transaction-info';

/** What the pages of the online account opening share. */
export const OpenAccountConstants = {
  /** Answers of the sworn declaration. */
  ANSWER_YES: 'SI',
  ANSWER_NO: 'NO',
  TAX_DOMICILE_TOOLTIP:
    'Domicilio para efectos tributarios. (El domicilio fiscal es el fijado por el contribuyente dentro del territorio nacional para efectos tributarios)',
  /** Digits of an employer's RUC. */
  RUC_LENGTH: 11,
  COMPANY_NAME_MAX_LENGTH: 100,
  CURRENCY_PEN: 'PEN',
  CURRENCY_USD: 'USD',
  REGISTER_OK_CODE: 1,
} as const;

export const OpenAccountWidgetInfo: WidgetTransactionInfo = {
  operation: 'CTAHORRO',
  transactionType: 'CTAHORRO',
  transactionName: 'APERTURA_CUENTA_AHORRO',
  subTypeTransaction: 'APERTURA_CUENTA_AHORRO',
};
