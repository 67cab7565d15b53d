import type { WidgetTransactionInfo } from '@app/core/constants/widget-transaction-info';

/** What the transfer pages share. */
export const TransferConstants = {
  TRANSFER_SUCCESS_CODE: '00',
  OWN_BANK_NAME: 'Riraz Zelmar Perú',
  DEFERRED_TRANSFER: 'Transferencia diferida',
  IMMEDIATE_TRANSFER: 'Transferencia inmediata',

  /** Features that the bank grants to some customers: approval in the widget, and transfers to a phone contact. */
  WTM08: 'WTM08',
  TRC09: 'TRC09',

  PEN_CURRENCY_SEGMENT: { label: 'Soles', label_lc: 'soles', symbol: 'S/', value: 'PEN' },
  USD_CURRENCY_SEGMENT: { label: 'Dólares', label_lc: 'dólares', symbol: '$', value: 'USD' },

  BENEFICIARY_DOCUMENT_TYPES: [
    { title: 'DNI', value: 'C' },
    { title: 'Carné de extranjería', value: '2' },
  ],
  /** Whose account a deferred transfer goes to. */
  DEFERRED_ACCOUNT_OWNER_OPTIONS: [
    { value: 'own', title: 'A una cuenta propia' },
    { value: 'other', title: 'A la cuenta de otra persona' },
  ],

  INTERBANK_STEP_TITLES: ['Cuenta de destino', 'Ingresa un monto', 'Autorización'],
  CONTACT_STEP_TITLES: ['Tus contactos', 'Ingresar datos', 'Autorización'],
  AFFILIATION_STEP_TEXTS: {
    OWN_NUMBER: {
      title: 'Confirma tu número de teléfono',
      subtitle: 'Este será el número que usarás para enviar y recibir dinero',
    },
    OTHER_NUMBER: {
      title: 'Ingresa un nuevo número',
      subtitle: 'Este número solo quedará registrado para que realices transferencias a un contacto',
    },
    CODE: { title: 'Confirma con el código SMS' },
  },

  /** Where the device keeps the bank's texts for refused transfers: by flow, then by operation. */
  TRANSFER_ERROR_FLOW: 'transfer',
  IOP_ERROR_OPERATIONS: {
    GET_DIRECTORY_IOP: 'getDirectoryIop',
    GET_WIDGET_TOKEN_IOP: 'getWidgetTokenIop',
    VALIDATE_TOKEN: 'validateTokenIop',
  },
} as const;

export const TRANSFER_TRANSACTION_INFO: WidgetTransactionInfo = {
  operation: 'TRANSFERENCIAS',
  transactionType: 'TRANSFERENCIAS',
  transactionName: 'TRANSFERENCIAS',
  subTypeTransaction: 'TRANSFERENCIAS',
};
