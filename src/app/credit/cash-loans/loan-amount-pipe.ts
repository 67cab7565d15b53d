import { Pipe, type PipeTransform } from '@angular/core';
import { formatAmount } from '@app/shared/money/format-amount';

/** "S/ 8,000" or "S/ 7,289.10": both digits of the cents, or none. */
@Pipe({ name: 'loanAmount' })
export class LoanAmountPipe implements PipeTransform {
  transform(amount: number | undefined): string {
    return formatAmount(amount, 'S/', amount && amount % 1 ? 2 : 0);
  }
}
