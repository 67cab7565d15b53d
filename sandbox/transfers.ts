import { refuse, refusePacked, type Api, type CustomerCall } from './api.ts';
import type { Authorizations } from './authorizations.ts';
import type { Bank } from './bank.ts';
import { sendCode } from './codes.ts';
import { Errands } from './errands.ts';
import { toCents, toDecimal } from './money.ts';
import { findTransferLimit } from './parameters.ts';
import { writeName } from './profile.ts';
import type { Account, Customer } from './records.ts';

/** Transfers, as their paths call them. */
type Kind = 'transferbetweenmyaccounts' | 'transfertothirdparties' | 'interbanktransfer';

export interface TransferBody {
  amount: number;
  originAccount: string;
  /** An interbank code for an account at another bank. */
  destinationAccount: string;
  documentNumberBeneficiary?: string | null;
  email?: string | null;
}

export interface Transfer {
  kind: Kind;
  from: Account;
  to: string;
  /** Who holds the destination account, as far as the customer knows. */
  beneficiary?: string | null;
  email: string;
  /** In whole cents. */
  amount: number;
  limit: number;
  tax: number;
  fee: number;
}

/** A transfer that waits for the customer's approval in the widget, or for a code. */
interface PendingTransfer extends Transfer {
  token?: string;
  code?: string;
}

export const PATH = '/cashmanagement';
/** What the authorization widget calls every transfer. */
const OPERATION = 'TRANSFERENCIAS';
const ITF = 0.00005;
const INTERBANK_FEE = 150;

/** Why the bank refuses a transfer. */
const refusals = {
  706: 'La cuenta de destino no existe.',
  712: 'La cuenta de destino no pertenece al titular indicado.',
  716: 'La cuenta de destino está inactiva.',
  718: 'Las cuentas de origen y destino deben ser de la misma moneda.',
  728: 'Una cuenta CTS no es válida como cuenta destino.',
  736: 'El monto excede tu saldo disponible.',
  737: 'El monto final excede tu saldo disponible.',
  740: 'Tu cuenta se encuentra bloqueada.',
  741: 'El monto no está permitido.',
};
type RefusalCode = keyof typeof refusals;

export function addTransferEndpoints(api: Api, bank: Bank, authorizations: Authorizations): void {
  for (const kind of ['transferbetweenmyaccounts', 'transfertothirdparties'] as const) {
    addWidgetTransfer<TransferBody>(api, bank, authorizations, {
      path: `${PATH}/v2/${kind}`,
      read: (call) => readTransfer(kind, call),
      describe: (call, { to }) => ({ beneficiaryFullName: writeName(findHolder(call.bank, to)!) }),
    });
  }
  addCodeTransfers(api, new Errands<PendingTransfer>(bank));
}

/** A transfer that the customer approves in the widget: asked for first, which gives a token, and then carried out. */
export function addWidgetTransfer<Body>(
  api: Api,
  bank: Bank,
  authorizations: Authorizations,
  transfer: {
    /** The path of both calls, without its last part. */
    path: string;
    /** Where the second call goes elsewhere. */
    validationPath?: string;
    read: (call: CustomerCall<Body>) => Transfer;
    /** What the answer says beyond the costs. */
    describe: (call: CustomerCall<Body>, transfer: Transfer) => object;
  },
): void {
  const pending = new Errands<PendingTransfer>(bank);

  api.post<Body>(`${transfer.path}/get-widget-token`, (call) => {
    const asked = transfer.read(call);
    const code = findFault(call, asked);
    if (code) return { code: String(code) };
    const token = authorizations.issue(call.customer, OPERATION).access_token;
    return {
      code: '0',
      acccessToken: token,
      sessionKey: pending.start(call.customer, { ...asked, token }),
      itfAmount: toDecimal(asked.tax),
      commisionAmount: toDecimal(asked.fee),
      ...transfer.describe(call, asked),
    };
  });

  api.post<{ sessionId: string; authWidgetToken: string }>(
    `${transfer.validationPath ?? transfer.path}/validate-widget-token`,
    (call) => {
      const { customer, body } = call;
      if (pending.find(customer, body.sessionId).token !== body.authWidgetToken)
        throw refuse(3, 'La operación no está autorizada.');
      authorizations.spend(customer, OPERATION, body.authWidgetToken);
      return carryOut(call, pending.finish(customer, body.sessionId));
    },
  );
}

/** Transfers of the older form. */
function addCodeTransfers(api: Api, pending: Errands<PendingTransfer>): void {
  api.post<TransferBody>(`${PATH}/transferbetweenmyaccounts`, (call) => {
    const transfer = readTransfer('transferbetweenmyaccounts', call);
    const code = findFault(call, transfer);
    if (code) throw refusePacked(code, refusals[code]);
    return carryOut(call, transfer);
  });

  for (const kind of ['transfertothirdparties', 'interbanktransfer'] as const) {
    api.post<TransferBody>(`${PATH}/${kind}/send`, (call) => {
      const { bank, customer } = call;
      const transfer = readTransfer(kind, call);
      const code = findFault(call, transfer);
      if (code === 736 || code === 737) return { code };
      if (code) throw refusePacked(code, refusals[code]);
      return {
        code: 1,
        sessionId: pending.start(customer, { ...transfer, code: sendCode(bank, customer) }),
        phoneNumber: `51******${customer.mobile.slice(-3)}`,
        customerComissionAmount: toDecimal(transfer.fee),
      };
    });

    api.post<{ sessionId: string }>(`${PATH}/${kind}/resend`, ({ bank, customer, body }) => {
      pending.find(customer, body.sessionId).code = sendCode(bank, customer);
      return { code: 1 };
    });

    api.post<{ sessionId: string; PIN: string }>(`${PATH}/${kind}/validate`, (call) => {
      const { customer, body } = call;
      if (pending.find(customer, body.sessionId).code !== body.PIN)
        return { code: '711', message: 'El código ingresado es incorrecto.' };
      return carryOut(call, pending.finish(customer, body.sessionId));
    });
  }
}

export function readTransfer(kind: Kind, { customer, body }: CustomerCall<TransferBody>): Transfer {
  const from = customer.accounts.find(({ number }) => number === body.originAccount);
  if (!from || from.joint) throw refuse(3, 'La cuenta de origen no permite transferencias.');
  const amount = toCents(body.amount);
  return {
    kind,
    from,
    to: body.destinationAccount,
    beneficiary:
      kind === 'transferbetweenmyaccounts' ? customer.documentNumber : body.documentNumberBeneficiary,
    email: body.email || customer.email,
    amount,
    limit: kind === 'transferbetweenmyaccounts' ? Infinity : findTransferLimit(`WEBMA${from.currency}`),
    tax: kind === 'transferbetweenmyaccounts' ? 0 : Math.floor(amount * ITF),
    fee: kind === 'interbanktransfer' ? INTERBANK_FEE : 0,
  };
}

/** The code with which the bank refuses a transfer, if it does. */
function findFault({ bank }: CustomerCall, transfer: Transfer): RefusalCode | undefined {
  const { kind, from, to, beneficiary, amount, limit, tax, fee } = transfer;
  if (from.status === 'blocked') return 740;
  if (kind !== 'interbanktransfer') {
    const account = bank.findAccount(to);
    if (!account || account === from) return 706;
    if (findHolder(bank, to)?.documentNumber !== beneficiary) return 712;
    if (account.status !== 'active') return 716;
    if (account.currency !== from.currency) return 718;
    if (account.kind === 'cts') return 728;
  }
  if (!(amount >= 100 && amount <= limit)) return 741;
  if (amount > from.balance) return 736;
  return amount + tax + fee > from.balance ? 737 : undefined;
}

function findHolder({ customers }: Bank, number: string): Customer | undefined {
  return customers.find(({ accounts }) => accounts.some((account) => account.number === number));
}

/** Much may have happened since the bank agreed to the transfer. */
function carryOut(call: CustomerCall, transfer: Transfer): object {
  const code = findFault(call, transfer);
  if (code) return { code: String(code) };
  const { bank } = call;
  const { from, to, amount, tax, fee, email } = transfer;
  const side = { from: from.number, currency: from.currency };
  bank.move({ ...side, to, amount, kind: 'transfer' });
  const transactionalSerialNumber = String(bank.entries.length).padStart(8, '0');
  if (tax) bank.move({ ...side, to: 'ITF', amount: tax, kind: 'tax' });
  if (fee) bank.move({ ...side, to: 'Riraz Zelmar', amount: fee, kind: 'fee' });
  if (email) {
    const text = `Constancia de tu transferencia ${transactionalSerialNumber}: ${from.currency} ${toDecimal(amount).toFixed(2)} a ${to}`;
    bank.send({ kind: 'email', to: email, text });
  }
  return { code: '00', transactionalSerialNumber, message: 'Transferencia realizada' };
}
