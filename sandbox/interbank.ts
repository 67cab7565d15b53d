import { refuse, type Api, type CustomerCall } from './api.ts';
import type { Authorizations } from './authorizations.ts';
import type { Bank } from './bank.ts';
import { Errands } from './errands.ts';
import { toDecimal } from './money.ts';
import { BANKS, findTransferLimit } from './parameters.ts';
import { writeName } from './profile.ts';
import type { Customer } from './records.ts';
import { addWidgetTransfer, PATH, readTransfer, type Transfer, type TransferBody } from './transfers.ts';

interface Holder {
  name: string;
  documentNumber: string;
}

interface ContactTransferBody {
  amount: number;
  originAccount: string;
  receiverBankCode: string;
  sessionId: string;
}

const IMMEDIATE = `${PATH}/immediate-interbanktransfer`;
const CONTACTS = `${PATH}/interoperability-interbanktransfer`;

/** For people who are no customers here, by the last digits of their documents. */
const NAMES = ['INÉS', 'BRUNO', 'NORA', 'GABRIEL', 'LIDIA', 'ÓSCAR', 'SILVIA', 'TOMÁS', 'PILAR', 'ANDRÉS'];
const SURNAMES = ['ROLDÁN', 'VERA', 'CAMPOS', 'OCHOA', 'PRADO', 'ZEVALLOS', 'LEÓN', 'MUÑOZ', 'TAPIA', 'ARCE'];

/** Money on its way to other banks, by account code or by the phone number of whoever gets it. */
export function addInterbankEndpoints(api: Api, bank: Bank, authorizations: Authorizations): void {
  addAccountTransfers(api, bank, authorizations);
  addContactTransfers(api, bank, authorizations);
}

function addAccountTransfers(api: Api, bank: Bank, authorizations: Authorizations): void {
  /** The account code that each key belongs to. */
  const checked = new Errands<string>(bank);
  const read = (call: CustomerCall<TransferBody>): Transfer => {
    const transfer = readTransfer('interbanktransfer', call);
    return { ...transfer, limit: findTransferLimit(`WEBTINMA${transfer.from.currency}`) };
  };

  api.get(`${IMMEDIATE}/validate-receiver-cci/:cci`, ({ bank, customer, params: { cci = '' } }) => {
    if (!/^\d{20}$/.test(cci) || !findBank(cci)) return { code: '730' };
    const { name, documentNumber } = findHolder(bank, cci);
    return {
      code: '0',
      receiverFullName: name,
      receiverDocumentType: 'C',
      receiverDocumentNumber: documentNumber,
      receiverDetailKey: checked.start(customer, cci),
    };
  });

  addWidgetTransfer<TransferBody & { receiverDetailKey: string }>(api, bank, authorizations, {
    path: IMMEDIATE,
    read: (call) => {
      const { customer, body } = call;
      if (checked.find(customer, body.receiverDetailKey) !== body.destinationAccount)
        throw refuse(3, 'La cuenta de destino no es la consultada.');
      return read(call);
    },
    describe: ({ bank, customer }, { to }) => {
      const { name, documentNumber } = findHolder(bank, to);
      return {
        sameCustomerFlag: documentNumber === customer.documentNumber,
        receiverCustomerName: name,
        receiverBankName: findBank(to)?.name,
      };
    },
  });

  addWidgetTransfer<TransferBody>(api, bank, authorizations, {
    path: `${PATH}/v2/interbanktransfer`,
    read,
    describe: () => ({}),
  });
}

function addContactTransfers(api: Api, bank: Bank, authorizations: Authorizations): void {
  const found = new Errands<Customer>(bank);

  api.post<{ phoneNumber: string }>(`${CONTACTS}/get-directory-sweep`, ({ bank, customer, body }) => {
    const receiver = bank.customers.find(({ mobile }) => mobile && mobile === body.phoneNumber);
    if (!receiver) return { code: '12' };
    return {
      code: '0',
      phoneNumber: receiver.mobile,
      receiverFullName: writeName(receiver),
      bankEntities: findBanksOf(receiver).map(({ code, name, shortName }) => ({
        receiverBankCode: code,
        receiverBankName: name,
        receiverBankShortName: shortName,
      })),
      sessionKey: found.start(customer, receiver),
    };
  });

  addWidgetTransfer<ContactTransferBody>(api, bank, authorizations, {
    path: `${PATH}/v2/interoperability-interbanktransfer`,
    validationPath: CONTACTS,
    read: (call) => {
      const { customer, body } = call;
      const receiver = found.find(customer, body.sessionId);
      if (!findBanksOf(receiver).some(({ code }) => code === body.receiverBankCode))
        throw refuse(3, 'El contacto no tiene cuenta en ese banco.');
      const destinationAccount = receiver.mobile;
      return {
        ...readTransfer('interbanktransfer', { ...call, body: { ...body, destinationAccount } }),
        limit: findTransferLimit('APPINTOPMAPEN'),
        fee: 0,
      };
    },
    describe: ({ customer, body }, { amount, from }) => {
      const receiver = found.find(customer, body.sessionId);
      const { name, shortName } = BANKS.find(({ code }) => code === body.receiverBankCode)!;
      return {
        receiverCustomerName: writeName(receiver),
        receiverBankName: name,
        receiverBankShortName: shortName,
        transferAmount: toDecimal(amount),
        currencyCode: from.currency,
        sameCustomerFlag: receiver === customer,
        operationName: 'Transferencia a contacto',
      };
    },
  });
}

function findBank(cci: string) {
  return BANKS.find(({ code }) => cci.startsWith(code));
}

/** Every account code has a holder, whose document it carries: "041003" "0000" "45871236" "12" is Ana Lucía's. */
function findHolder(bank: Bank, cci: string): Holder {
  const documentNumber = cci.slice(10, 18);
  const [first, second] = [...documentNumber].reverse().map(Number);
  const customer = bank.findCustomer(documentNumber);
  const name = customer ? writeName(customer) : `${NAMES[first]} ${SURNAMES[second]}`;
  return { name, documentNumber };
}

/** Everybody has accounts at two banks. */
function findBanksOf({ id }: Customer) {
  return [BANKS[id % BANKS.length], BANKS[(id + 1) % BANKS.length]];
}
