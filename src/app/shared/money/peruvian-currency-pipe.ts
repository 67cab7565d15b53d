import { Pipe, type PipeTransform } from '@angular/core';
import { formatAmount } from './format-amount';

@Pipe({ name: 'peruvianCurrency' })
export class PeruvianCurrencyPipe implements PipeTransform {
  transform(value: number | string | null | undefined, decimals = 2): string {
    return formatAmount(value, 'S/', decimals);
  }
}
