import { signToken } from './json-web-token';

/**
 * One row of what the customer approves. The key tells how it is shown: "S.", "N.", "D.", "P." or "PEN." and a label
 * for a text, a number, a moment (`toISOString`), a percentage or soles. What begins with a flow's code, as in
 * "VDT.card", is for the bank only, like "flow", "userId", "deviceType" and "amount".
 */
export interface WidgetTransactionDataRow {
  key: string;
  value: string | number | boolean | null | undefined;
}

/** Signs the rows for the widget's provider: a JSON Web Token with the list itself as its payload. */
export function encryptTransactionDataV2(rows: WidgetTransactionDataRow[], secret: string): Promise<string> {
  return signToken(rows, secret);
}
