import { Pipe, type PipeTransform } from '@angular/core';

@Pipe({ name: 'roundDown' })
export class RoundDownPipe implements PipeTransform {
  transform(amount: number | null | undefined): number {
    return Math.floor(amount ?? 0);
  }
}
