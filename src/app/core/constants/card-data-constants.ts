import { settings } from '@settings';
import type { WidgetTransactionInfo } from './widget-transaction-info';

/** What the card-data view and the cash products authorize, and how the bank answers the card-data view. */
export const CardDataConstants = {
  CARD_DATA_TRANSACTION_INFO: transaction(
    'VDT',
    'VISUALIZACIONTARJETA',
    'VISUALIZACION_DATOS_TARJETA_01',
    'VISUALIZACION_DATOS_TARJETA_0',
  ),
  CREDIT_LINE_TRANSACTION_INFO: transaction(
    'ILC',
    'ILC',
    'INCREMENTO LINEA CREDITO',
    'INCREMENTO_LINEA_CREDITO',
  ),
  TIRAMO_TRANSACTION_INFO: transaction('TIRAMO', 'TIRAMO', 'TIRAMO', 'TIRAMO'),
  TIRAMO_REENGAGEMENT_TRANSACTION_INFO: transaction(
    'TIRAMO',
    'TIRAMO',
    'TIRAMO_REENGANCHE',
    'TIRAMO_REENGANCHE',
  ),
  KWANTA_TRANSACTION_INFO: transaction('KWANTA', 'KWANTA', 'KWANTA', 'KWANTA'),

  CARD_DATA_OK: 0,
  CARD_RESTRICTED_CODE: 25,
  INTERNET_PURCHASES_OFF_CODE: 26,
  INTERNET_PURCHASES_REQUIRED_TEXT:
    'Para visualizar los datos de tu tarjeta, recuerda tener activada la opción <strong>"Compras por internet”</strong>',
  OPERATION_DENIED_TEXT: `Operación denegada. Te invitamos a contactarte con nosotros a través de ViduveZiri <span class="phone-number">${settings.PUBLIC_CONTACTS.CALL_CENTRE_NUMBER_TEXT}</span>`,
} as const;

function transaction(
  operation: string,
  transactionType: string,
  transactionName: string,
  subTypeTransaction: string,
): WidgetTransactionInfo {
  return { operation, transactionType, transactionName, subTypeTransaction };
}
