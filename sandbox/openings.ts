import type { Api } from './api.ts';
import type { Authorizations } from './authorizations.ts';
import type { Bank } from './bank.ts';
import { account } from './customers.ts';
import { Errands } from './errands.ts';
import { writeName } from './profile.ts';
import type { Account, Currency, Customer } from './records.ts';

/** Savings accounts that can be opened online. */
const PRODUCTS: Record<string, string> = {
  AC001002: 'Ahorro Dalvero',
  AC001004: 'Ahorro Dalvero',
  AC001006: 'Ahorro Simple',
  AC001008: 'Ahorro Nimbrel',
  AC001009: 'Cuenta Zelmar Max',
  AC001011: 'Cuenta Sueldo',
  AC001012: 'Cuenta Sueldo',
  AC001013: 'Cuenta Sueldo',
};

const ONLINE = ['AC001002', 'AC001009', 'AC001011'];
const FOR_OWN_STAFF = ['AC001012', 'AC001013'];

/** What the authorization widget calls the opening of an account. */
const OPERATION = 'APERTURA_CUENTA_AHORRO';

const SALARY_RANGES = ['1,000 a 2,500', '2,501 a 5,000', '5,001 a 10,000', 'Más de 10,000'];

export function addOpeningEndpoints(api: Api, bank: Bank, authorizations: Authorizations): void {
  const path = '/productshbk/passive/openAccount';
  const openings = new Errands<null>(bank);

  api.post(`${path}/checkBlackList`, ({ customer }) => ({
    sessionId: openings.start(customer, null),
    isBlackList: false,
    accountType: [...ONLINE, ...(customer.employer ? FOR_OWN_STAFF : [])].filter(
      (code) => !customer.accounts.some(({ product }) => product === code),
    ),
  }));

  api.post(`${path}/getDataClient`, ({ customer }) => ({
    dataClient: {
      cellphone: customer.mobile,
      email: customer.email,
      documentNumber: customer.documentNumber,
      fullName: writeName(customer),
    },
    dataCompany: customer.employer,
    dataCurrency: [
      { currency: 'Soles', code: 'PEN' },
      { currency: 'Dólares', code: 'USD' },
    ],
    dataAmountNetSoles: SALARY_RANGES.map((range) => `S/ ${range}`),
    dataAmountNetDollars: SALARY_RANGES.map((range) => `$ ${range}`),
  }));

  api.post(`${path}/log`, () => null);
  api.post(`${path}/register-error-kelvo`, () => null);

  api.post<{ sessionId: string }>(`${path}/widget-token`, ({ customer, body }) => {
    openings.find(customer, body.sessionId);
    return authorizations.issue(customer, OPERATION);
  });

  api.post<{ sessionId: string; authToken: string; productIdentification: string; currency: Currency }>(
    `${path}/register-account`,
    ({ customer, body }) => {
      authorizations.spend(customer, OPERATION, body.authToken);
      openings.finish(customer, body.sessionId);
      const account = openAccount(bank, customer, body.productIdentification, body.currency);
      return { code: 1, accountNumber: account.number, interbankAccountCode: account.cci };
    },
  );
}

/** An empty account of the product with this code. */
export function openAccount(bank: Bank, customer: Customer, code: string, currency: Currency): Account {
  const held = bank.customers.flatMap((one) => one.accounts).length;
  const number = String(3_700_000_000 + held * 104_729);
  const opened = { ...account(number, PRODUCTS[code] ?? 'Ahorro', 0, currency), product: code };
  customer.accounts.push(opened);
  return opened;
}
