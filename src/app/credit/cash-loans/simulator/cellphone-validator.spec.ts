import { CellphoneValidator } from './cellphone-validator';

it.each([
  ['', undefined],
  ['987654321', undefined],
  ['98765432', 'cellphoneInvalid'],
  ['9876543210', 'cellphoneInvalid'],
  ['887654321', 'startsWithNineInvalid'],
  [' 987654321', 'startsWithNineInvalid'],
])('the mobile number "%s" is %s', (number, error) => {
  const result = CellphoneValidator({ value: () => number } as Parameters<typeof CellphoneValidator>[0]);
  expect(result).toEqual(error && { kind: error });
});
