import type { WidgetTransactionInfo } from '@app/core/constants/widget-transaction-info';

export const RedeemWidgetConstants = {
  REDEEM_POINTS_TRANSACTION_INFO: {
    operation: 'VANTA',
    transactionType: 'VANTA',
    transactionName: 'ZELMAROLTREA',
    subTypeTransaction: 'ZELMAROLTREA',
  },
  VIEW_GIFT_CARD_TRANSACTION_INFO: {
    operation: 'VANTA',
    transactionType: 'VANTA',
    transactionName: 'CONSULTAGIFTCARD',
    subTypeTransaction: 'CONSULTAGIFTCARD',
  },
} as const satisfies Record<string, WidgetTransactionInfo>;

/** The widget expects these rows of both operations, and fills them itself. */
export const WIDGET_ROWS = {
  'VANTA.categoryTitle': '',
  'VANTA.value': '',
  'VANTA.points': '',
  'VANTA.stock': '',
  'VANTA.name': 'WIDGET_VANTA',
  'VANTA.card': 'WIDGET_VANTA',
};

export const PROCESS_TYPE = 'canje';
