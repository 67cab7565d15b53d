import type { PassiveAccount, SavingMovement } from '@app/core/data/passive-account';
import { formatAmount } from '@app/shared/money/format-amount';
import type { Movement } from '@app/shared/movements/movement';

export function describeSavingMovement(movement: SavingMovement, account: PassiveAccount): Movement {
  const { operationDate: date, description, movementIndicator, amount } = movement;
  const isCredit = movementIndicator === 'C';
  const written = formatAmount(amount, movement.symbolCurrency || account.symbolCurrency);
  return {
    date,
    description,
    amount: (isCredit ? '' : '-') + written,
    direction: isCredit ? 'in' : 'out',
    receipt: { amount: written, textToCopy: [account.account, description, amount, date].join('\n') },
  };
}
