import type { FieldValidator } from '@angular/forms/signals';

/** Both bounds belong to the range; an empty field does not. */
export function AmountRangeValidator(min: number, max: number): FieldValidator<number | null> {
  return ({ value }) => {
    const amount = value();
    return amount === null || amount < min || amount > max ? { kind: 'amountInvalid' } : undefined;
  };
}
