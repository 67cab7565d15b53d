import { readTransaction } from './transaction-message';

const read = (rows: Record<string, string | number | null>) =>
  readTransaction(Object.entries(rows).map(([key, value]) => ({ key, value })));

describe('the message of a transaction', () => {
  it('keeps what is for the bank from the customer, and shows the rest as what it is', () => {
    const { details, amount, record } = read({
      'S.Canal': 'Plataforma Web',
      flow: 'TRNFRS',
      'PEN.Monto': 1234.5,
      'D.Fecha': 'no date',
      'P.Tasa': 12.5,
      'P.Descuento': null,
      'N.Cuotas': 12,
      'S.Nota': null,
      userId: '45871236',
      'TRNFRS.beneficiarioBanco': '099',
    });
    expect(details).toEqual([
      { key: 'Canal', value: 'Plataforma Web' },
      { key: 'Tasa', value: '12.50%' },
      { key: 'Cuotas', value: '12' },
    ]);
    expect(amount).toEqual({ key: 'Monto', value: 'S/ 1,234.50' });
    expect(record).toEqual({ flow: 'TRNFRS', userId: '45871236' });
  });

  it('never shows dollars as soles', () => {
    const { details, amount } = read({
      'PEN.Monto': 100,
      'S.Monto en dólares': '$ 100.00',
      'PEN.ITF': 0.05,
      'S.ITF en dólares': '$ 0.05',
    });
    expect(amount).toEqual({ key: 'Monto en dólares', value: '$ 100.00' });
    expect(details).toEqual([{ key: 'ITF en dólares', value: '$ 0.05' }]);
  });

  it('gives none of several amounts the first place', () => {
    const { details, amount } = read({ 'PEN.Monto': 'x', 'PEN.Cuota': 20, 'PEN.Total': 240 });
    expect(amount).toBeUndefined();
    expect(details.map(({ key }) => key)).toEqual(['Cuota', 'Total']);
  });
});
