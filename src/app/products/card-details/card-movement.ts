import type { CardMovement } from '@app/core/data/credit-products';
import { formatAmount } from '@app/shared/money/format-amount';
import type { Movement } from '@app/shared/movements/movement';

/** Marks a payment that the bank has not confirmed yet. */
const IN_PROCESS = /\(\s*P\s*\)/g;

export function describeCardMovement(movement: CardMovement): Movement {
  const { date, amount, movementType, numberOfBeneficiaries } = movement;
  const description = movement.description.trim().toUpperCase();
  return {
    date,
    description: description.replace(IN_PROCESS, ' ').trim(),
    amount: (movementType === '-' ? '-' : '') + formatAmount(Math.abs(amount)),
    direction: movementType === '+' ? 'in' : 'out',
    inProcess: /^\(P\)|\(P\)$/.test(description.replace(/\s/g, '')),
    additional: !!numberOfBeneficiaries && String(numberOfBeneficiaries) !== '1',
  };
}
