import { createHash } from 'node:crypto';
import { refuse, type Api } from './api.ts';
import { writeDay } from './debts.ts';
import { toDecimal } from './money.ts';
import { describeEntry } from './movements.ts';
import type { Account, Currency, Customer } from './records.ts';

const currencies: Record<Currency, { symbol: string; code: string }> = {
  PEN: { symbol: 'S/', code: '001' },
  USD: { symbol: '$', code: '002' },
};

const statuses: Record<Account['status'], string> = {
  active: 'Activa',
  inactive: 'Inactiva',
  blocked: 'Bloqueada',
};

export function addSavingsEndpoints(api: Api): void {
  const list = ({ accounts }: Customer, ...kinds: Account['kind'][]) =>
    accounts.filter(({ kind }) => kinds.includes(kind)).map(describeAccount);

  api.get('/productshbk/passive/detail/saving', ({ customer }) => list(customer, 'saving'));
  api.get('/productshbk/passive/detail/cts', ({ customer }) => list(customer, 'cts'));
  api.get('/productshbk/passive/detail/ctssaving', ({ customer }) => list(customer, 'saving', 'cts'));

  for (const kind of ['saving', 'cts'] as const) {
    api.post<{ account: string }>(`/productshbk/passive/movements/${kind}`, ({ bank, customer, body }) => {
      const account = customer.accounts.find((one) => one.kind === kind && one.number === body.account);
      if (!account) throw refuse(3, 'La cuenta no existe');
      const { number, cci } = account;
      return bank.movementsOf(number, cci).map((entry) => ({
        operationDate: writeDay(new Date(entry.at)),
        description: describeEntry(entry),
        movementIndicator: [number, cci].includes(entry.to) ? 'C' : 'D',
        amount: toDecimal(entry.amount),
        symbolCurrency: currencies[account.currency].symbol,
      }));
    });
  }
}

function describeAccount(account: Account): object {
  const { number, cci, currency, balance, name, kind, product, joint, status } = account;
  const saving = kind === 'saving';
  return {
    account: number,
    cci,
    symbolCurrency: currencies[currency].symbol,
    codeCurrency: currencies[currency].code,
    totalAmount: toDecimal(balance),
    availableAmount: toDecimal(balance),
    productType: product,
    productName: name,
    cardNumber: saving ? `421355${number}` : '',
    type: '',
    benefits: saving ? (name === 'Ahorro Dalvero' ? 'PLUS' : 'SIMPLE') : 'CTS',
    footerLabel: '',
    hashAccount: hash(number),
    hashCCI: hash(cci),
    hasRestrictions: joint,
    statusAccount: statuses[status],
    isAvailableForInterbankTransfer: saving && !joint,
    isAvailableForOwnAccountsTransfer: !joint,
    isAvailableForImmediateInterbankTransfer: saving && !joint,
    isAvailableForThirdPartiesTransfer: saving && !joint,
    isAvailableForOwnAccountsTransferAsDestiny: saving,
    isAvailableForInteroperabilityTransfer: saving && currency === 'PEN' && !joint,
  };
}

/** Stands for a number in requests that must not carry it. */
export function hash(number: string): string {
  return createHash('sha256').update(number).digest('hex');
}
