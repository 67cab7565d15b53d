import { toBase64, utf8 } from '@app/core/http/request-encryption';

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
export async function encryptTransactionDataV2(
  rows: WidgetTransactionDataRow[],
  secret: string,
): Promise<string> {
  const content = [{ alg: 'HS256', typ: 'JWT' }, rows]
    .map((part) => toBase64Url(utf8(JSON.stringify(part))))
    .join('.');
  const key = await crypto.subtle.importKey('raw', utf8(secret), { name: 'HMAC', hash: 'SHA-256' }, false, [
    'sign',
  ]);
  return `${content}.${toBase64Url(await crypto.subtle.sign('HMAC', key, utf8(content)))}`;
}

function toBase64Url(bytes: ArrayBuffer | Uint8Array<ArrayBuffer>): string {
  return toBase64(bytes).replace(/\+/g, '-').replace(/\//g, '_').replace(/=+$/, '');
}
