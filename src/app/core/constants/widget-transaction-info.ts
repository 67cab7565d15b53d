/** Names an operation to the authorization widget. */
export interface WidgetTransactionInfo {
  operation: string;
  transactionType: string;
  transactionName: string;
  subTypeTransaction: string;
}
