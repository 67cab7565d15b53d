import type { Account, Card, Currency, Customer } from './records.ts';

/** The demo customers. Each shows one kind of bank customer; every call gives fresh records. */
export function createCustomers(): Customer[] {
  return [
    customer(1, 'ANA LUCÍA', 'QUISPE', 'ÑAHUI', '45871236', {
      cards: [card('4551708211236457', 'ANA LUCIA QUISPE', 600_000, 165_000)],
      accounts: [
        account('3104872956', 'Cuenta Sueldo', 231_590),
        account('3109920481', 'Ahorro Dalvero', 1_248_050),
        account('3107741268', 'Ahorro Dólares', 182_040, 'USD'),
      ],
    }),
    customer(2, 'MARTÍN', 'SALAZAR', 'PEÑA', '40125873', {
      accounts: [
        account('3201145870', 'Ahorro Dólares', 540_000, 'USD'),
        account('3201145888', 'Ahorro Simple Dólares', 75_025, 'USD'),
      ],
    }),
    customer(3, 'ROSA', 'CÁRDENAS', 'VEGA', '47203915', {
      cards: [card('4551708298710034', 'ROSA CARDENAS', 250_000, 0)],
    }),
    customer(4, 'JULIÁN', 'TORRES', 'LUNA', '42660187'),
    customer(5, 'ELENA', 'RAMOS', 'DÍAZ', '43918820', {
      status: 'blocked',
      accounts: [account('3305510027', 'Ahorro Simple', 90_000)],
    }),
    customer(6, 'DIEGO', 'FLORES', 'ROJAS', '001482936', {
      documentType: '2',
      permissions: [],
      accounts: [
        account('3406628114', 'Cuenta Sueldo', 100_000),
        account('3406628122', 'Ahorro Simple', 50_000),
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
    permissions: ['WTM08'],
    cards: [],
    accounts: [],
    ...details,
  };
}

function account(number: string, name: string, balance: number, currency: Currency = 'PEN'): Account {
  return { number, name, balance, currency, cci: `809003${number}1742`, kind: 'saving' };
}

function card(number: string, fullName: string, line: number, used: number): Card {
  return { number, fullName, line, used, holder: 'TI', expires: '08/29', code: '417' };
}
