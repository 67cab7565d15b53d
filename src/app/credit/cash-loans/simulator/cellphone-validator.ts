import type { FieldValidator } from '@angular/forms/signals';

/** A mobile number has nine digits and begins with 9. An empty field is right, unless the form requires it. */
export const CellphoneValidator: FieldValidator<string | null> = ({ value }) => {
  const number = value();
  if (!number || /^9\d{8}$/.test(number)) return undefined;
  return { kind: number.startsWith('9') ? 'cellphoneInvalid' : 'startsWithNineInvalid' };
};
