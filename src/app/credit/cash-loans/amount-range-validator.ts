import type { FieldValidator } from '@angular/forms/signals';
import { toCents } from '@app/shared/money/to-cents';

/** Both bounds belong to the range; an empty field does not. */
export function AmountRangeValidator(min: number, max: number): FieldValidator<number | null> {
  return ({ value }) => {
    const amount = value();
    const within = amount !== null && toCents(amount) >= toCents(min) && toCents(amount) <= toCents(max);
    return within ? undefined : { kind: 'amountInvalid' };
  };
}
