import { Pipe, type PipeTransform } from '@angular/core';

/** Interest rates: always the same number of decimals, no grouping. Rounds, whatever its name says. */
@Pipe({ name: 'truncateDecimals' })
export class TruncateDecimalsPipe implements PipeTransform {
  transform(value: number | null | undefined, digits = 2): string {
    return value == null || Number.isNaN(value) ? '' : value.toFixed(digits);
  }
}
