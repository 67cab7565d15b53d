import { addMonths } from './instalments.ts';
import type { Account, Card, Currency, Customer, Deposit, Loan, Offer } from './records.ts';

/** The demo customers. Each shows one kind of bank customer; every call gives fresh records. */
export function createCustomers(): Customer[] {
  return [
    customer(1, 'ANA LUCÍA', 'QUISPE', 'ÑAHUI', '45871236', {
      email: 'analucia@correo.example',
      mobile: '961735482',
      cards: [card('4551708211236457', 'ANA LUCIA QUISPE', 600_000, 165_000, 48_230)],
      accounts: [
        account('3104872956', 'Cuenta Sueldo', 231_590),
        account('3109920481', 'Ahorro Dalvero', 1_248_050),
        account('3107741268', 'Ahorro Dólares', 182_040, 'USD'),
      ],
      loans: [
        loan('0070018452', 'Tiramo', { kind: 'tiramo', amount: 800_000, months: 24, paid: 9 }),
        loan('0070020917', 'Préstamo Personal', {
          prepayable: true,
          amount: 1_200_000,
          months: 36,
          paid: 14,
        }),
        loan('0070023306', 'Préstamo Estudios', { amount: 450_000, months: 12, paid: 3 }),
      ],
      deposits: [
        { ...deposit('3810045627', 2_000_000, 5.5, 360, 282), kind: 'Tradicional' },
        deposit('3810052290', 500_000, 2.1, 180, 112, 'USD'),
        deposit('3810058813', 800_000, 4.2, 90, 33),
      ],
      offers: [
        offer('TIRAMO', 150_000, 1_800_000, 32.5),
        {
          ...offer('KWANTA', 30_000, 320_000, 58.9),
          promotion: { amount: 250_000, months: 12, rate: 39.9, firstDue: addMonths(new Date(), 1) },
        },
        { ...offer('REPROGRAMACION', 50_000, 600_000, 39.9), months: [12, 18, 24, 36] },
      ],
      points: { available: 12_500, pending: 340, qualifying: 14_200, category: 'Gold' },
    }),
    customer(2, 'MARTÍN', 'SALAZAR', 'PEÑA', '40125873', {
      email: '',
      accounts: [
        account('3201145870', 'Ahorro Dólares', 540_000, 'USD'),
        account('3201145888', 'Ahorro Simple Dólares', 75_025, 'USD'),
      ],
      deposits: [
        deposit('3820011406', 123_450, 4.2, 90, 12),
        deposit('3820011414', 123_450, 2.1, 90, 12, 'USD'),
      ],
    }),
    customer(3, 'ROSA', 'CÁRDENAS', 'VEGA', '47203915', {
      cards: [
        {
          ...card('4551708298710034', 'ROSA CARDENAS', 250_000, 0, 0),
          product: '12',
          internetPurchases: false,
        },
      ],
      offers: [offer('CDD', 100_000, 900_000, 27.5), offer('TIRAMO', 100_000, 600_000, 36.9)],
      points: { available: 860, pending: 0, qualifying: 1_120 },
    }),
    customer(4, 'JULIÁN', 'TORRES', 'LUNA', '42660187', {
      employer: { ruc: '20100100100', company: 'Tiendas Zelmar S.A.', riskLevel: '' },
    }),
    customer(5, 'ELENA', 'RAMOS', 'DÍAZ', '43918820', {
      status: 'blocked',
      accounts: [{ ...account('3305510027', 'Ahorro Simple', 90_000), status: 'inactive' }],
    }),
    customer(6, 'DIEGO', 'FLORES', 'ROJAS', '001482936', {
      documentType: '2',
      permissions: [],
      accounts: [
        account('3406628114', 'Cuenta Sueldo', 100_000),
        account('3406628122', 'Ahorro Simple', 50_000),
      ],
      loans: [
        loan(
          '0070031174',
          'Préstamo Personal',
          { prepayable: true, amount: 300_000, months: 18, paid: 5 },
          2,
        ),
      ],
    }),
    customer(7, 'CARMEN ROSA', 'VILLANUEVA', 'SOTO', '41530762', {
      cards: [
        card('4551708233904418', 'CARMEN VILLANUEVA', 1_200_000, 384_060, 112_540),
        { ...card('4551708233904426', 'LUIS VILLANUEVA', 0, 0, 0), holder: 'BE' },
        card('4551708270065519', 'CARMEN VILLANUEVA', 300_000, 48_990, 21_500),
      ],
      accounts: [
        account('3502287145', 'Cuenta Sueldo', 684_230),
        { ...account('3502287152', 'Ahorro Simple', 310_000), joint: true },
        account('3502287160', 'CTS Soles', 2_150_000),
        { ...account('3502287178', 'Ahorro Dalvero', 45_000), status: 'blocked' },
      ],
      loans: [loan('0070016689', 'Tiramo', { kind: 'tiramo', amount: 600_000, months: 18, paid: 11 })],
      offers: [offer('KWANTA', 50_000, 640_000, 52.4), offer('TIRAMO_REENGANCHE', 300_000, 1_500_000, 29.9)],
      points: { available: 4_180, pending: 95, qualifying: 5_640, category: 'Silver' },
    }),
    customer(8, 'LUCERO', 'PAREDES', 'INGA', '07364158', {
      password: '',
      cards: [card('4551708245518830', 'LUCERO PAREDES', 180_000, 0, 0)],
    }),
    customer(9, 'HUGO', 'MEDINA', 'ROJAS', '43276190', {
      password: '',
      mobile: '',
      cards: [card('4551708261190742', 'HUGO MEDINA', 320_000, 61_500, 20_300)],
    }),
    customer(10, 'SOFÍA', 'MENDOZA', 'ARCE', '44081673', {
      cards: [card('4551708257713304', 'SOFIA MENDOZA', 3_000_000, 415_000, 96_000)],
      accounts: [account('3604418829', 'Ahorro Simple', 86_440)],
      // More than the app may lend by its simulator: the bank offers ready-made amounts.
      offers: [offer('KWANTA', 100_000, 1_800_000, 46.9)],
    }),
    // The bank knows neither e-mail nor mobile number.
    customer(11, 'PAOLA', 'CHÁVEZ', 'MORI', '45092718', {
      email: '',
      mobile: '',
      cards: [card('4551708226630915', 'PAOLA CHAVEZ', 400_000, 128_000, 35_600)],
      offers: [
        offer('TIRAMO', 100_000, 700_000, 34.9),
        { ...offer('REPROGRAMACION', 50_000, 300_000, 39.9), months: [12, 18, 24] },
      ],
    }),
  ];
}

function customer(
  id: number,
  names: string,
  lastName: string,
  secondLastName: string,
  documentNumber: string,
  details: Partial<Customer> = {},
): Customer {
  return {
    id,
    names,
    lastName,
    secondLastName,
    documentType: 'C',
    documentNumber,
    password: '142536',
    status: 'active',
    email: `${documentNumber}@correo.example`,
    mobile: `9${documentNumber.slice(-8).padStart(8, '0')}`,
    address: `AV. LOS ÁLAMOS ${100 + id * 37}, ZELMAR`,
    permissions: ['WTM08', 'TRC09'],
    cards: [],
    accounts: [],
    loans: [],
    deposits: [],
    offers: [],
    ...details,
  };
}

/** Codes of the accounts that have one of their own. */
const products: Partial<Record<string, string>> = {
  'Cuenta Sueldo': 'AC001011',
  'Ahorro Dalvero': 'AC001002',
};

export function account(number: string, name: string, balance: number, currency: Currency = 'PEN'): Account {
  return {
    number,
    name,
    balance,
    currency,
    cci: `809003${number}1742`,
    kind: name.startsWith('CTS') ? 'cts' : 'saving',
    product: products[name] ?? 'AC001006',
    joint: false,
    status: 'active',
  };
}

function card(number: string, fullName: string, line: number, used: number, billed: number): Card {
  const printed = { number, fullName, product: '21', expires: '08/29', code: '417', pin: number.slice(-4) };
  const uses = { blocked: false, cashWithdrawals: false, purchasesAbroad: true, internetPurchases: true };
  return { ...printed, line, used, billed, holder: 'TI', ...uses };
}

/** The next instalment is due in twelve days, or `overdue` months before that. */
function loan(
  number: string,
  name: string,
  details: Pick<Loan, 'amount' | 'months' | 'paid'> & Partial<Loan>,
  overdue = 0,
): Loan {
  const today = new Date();
  const nextDue = new Date(today.getFullYear(), today.getMonth(), today.getDate() + 12);
  const firstDue = addMonths(nextDue, -details.paid - overdue);
  const terms = { rate: 32.5, firstDue, paymentDay: nextDue.getDate() };
  return { number, name, kind: 'personal', prepayable: false, ...terms, ...details };
}

function deposit(
  number: string,
  amount: number,
  rate: number,
  days: number,
  age: number,
  currency: Currency = 'PEN',
): Deposit {
  const today = new Date();
  const opened = new Date(today.getFullYear(), today.getMonth(), today.getDate() - age);
  return { number, amount, rate, days, opened, currency, kind: 'Digital' };
}

function offer(product: Offer['product'], minimum: number, maximum: number, rate: number): Offer {
  return { product, minimum, maximum, rate, months: [6, 12, 18, 24, 36] };
}
