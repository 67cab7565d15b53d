import { describeCardMovement } from './card-movement';

describe('a movement of a card', () => {
  const movement = { date: '03/11/2026', amount: 25, movementType: '-', numberOfBeneficiaries: '1' } as const;

  it.each([
    ['Tiendas Zelmar (P)', 'TIENDAS ZELMAR', true],
    [' ( p ) Tiendas Zelmar', 'TIENDAS ZELMAR', true],
    ['Cine (P) Norte', 'CINE   NORTE', false],
    ['Grifo (Puente)', 'GRIFO (PUENTE)', false],
  ])('%s', (written, description, inProcess) => {
    expect(describeCardMovement({ ...movement, description: written })).toMatchObject({
      description,
      inProcess,
      amount: '-S/ 25.00',
    });
  });

  it.each([
    ['1', false],
    [1, false],
    ['2', true],
    [null, false],
  ])('for the beneficiary %s is marked as one of an additional card: %s', (beneficiary, additional) => {
    const made = { ...movement, description: '', numberOfBeneficiaries: beneficiary as string };
    expect(describeCardMovement(made).additional).toBe(additional);
  });
});
