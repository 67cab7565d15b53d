import type { WidgetTransactionDataRow } from '@app/authorization/widget/transaction-data';
import { bankClock } from '@app/core/utils/dates';
import { formatAmount } from '@app/shared/money/format-amount';

/** What the customer reads before they decide. */
interface TransactionDetail {
  key: string;
  value: string;
}

/** A transaction as the security SDK hands it over. */
export interface TransactionMessage {
  details: TransactionDetail[];
  /** The one amount that moves, if there is one. */
  amount?: TransactionDetail;
  /** What only the app and the bank need, by its name. */
  record: Partial<Record<(typeof transactionDataKeys)[number], string>>;
  /** Names the card whose data the customer wants to see. */
  keyCard?: string;
}

const transactionDataKeys = [
  'authId',
  'channel',
  'uuidTransaction',
  'timeout',
  'userId',
  'flow',
  'deviceType',
  'amount',
] as const;

const inDollars = (name: string) => `${name} en dólares`;

/** Each row's key begins with what its value is: "D.Fecha" is a moment, "PEN.Monto" an amount in soles. */
export function readTransaction(publicParts: WidgetTransactionDataRow[]): TransactionMessage {
  const rows = publicParts.map(({ key, value }) => {
    const parts = key.split('.');
    const [type, name] = parts.length > 1 ? parts : ['', key];
    return { type, name, value: value ?? '' };
  });
  const record = Object.fromEntries(
    transactionDataKeys.flatMap((name) => {
      const row = rows.findLast((one) => one.name === name);
      return row ? [[name, String(row.value)]] : [];
    }),
  );
  const keyCard = publicParts.find(({ key }) => key === 'VDT.card')?.value?.toString();
  const shown = rows.filter(({ name }) => !transactionDataKeys.some((one) => one === name));
  const details = shown.flatMap(describe).filter(({ key, value }) => key && value);

  const find = (name: string) => details.find(({ key }) => key === name);
  const soles = shown.filter(({ type }) => type === 'PEN').map(({ name }) => name);
  const amount = find(inDollars('Monto')) ?? (soles.length === 1 ? find(soles[0]) : undefined);
  // In a transfer of dollars, each row in soles has the same figure under the wrong currency.
  const isTold = ({ key }: TransactionDetail) => key === amount?.key || !!find(inDollars(key));
  return { record, keyCard, amount, details: details.filter((one) => !isTold(one)) };
}

function describe({ type, name, value }: { type: string; name: string; value: string | number | boolean }) {
  switch (type) {
    case 'D': {
      const clock = bankClock(new Date(String(value)));
      if (isNaN(clock.getTime())) return [];
      return [
        { key: name, value: clock.toLocaleDateString('es-PE') },
        { key: 'Hora', value: clock.toLocaleTimeString('es-PE') },
      ];
    }
    case 'PEN':
      return [{ key: name, value: formatAmount(String(value)) }];
    case 'P': {
      const percentage = formatAmount(String(value), '').trim();
      return percentage ? [{ key: name, value: `${percentage}%` }] : [];
    }
    case '':
    case 'S':
    case 'N':
      return [{ key: name, value: String(value) }];
    default:
      return [];
  }
}
