import { Pipe, type PipeTransform } from '@angular/core';
import { currencySymbol, formatAmount } from '@app/shared/money/format-amount';

/** "S/1,234.50" or "$1,234.50": the symbol stands close to the digits. */
@Pipe({ name: 'dolarCurrency' })
export class DolarCurrencyPipe implements PipeTransform {
  transform(amount: number | string | null | undefined, currencyCode = 'USD'): string {
    return formatAmount(amount, currencySymbol(currencyCode)).replace(' ', '');
  }
}
