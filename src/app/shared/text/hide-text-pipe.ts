import { Pipe, type PipeTransform } from '@angular/core';

/** Masks all but the last `visible` characters and groups the text: "**** **** **** 1234 ". */
@Pipe({ name: 'hideText' })
export class HideTextPipe implements PipeTransform {
  transform(text: string | null | undefined, visible = 4): string {
    if (!text) return '';
    const masked = '*'.repeat(Math.max(text.length - visible, 0)) + text.slice(-visible);
    return masked.replace(new RegExp(`.{${visible}}`, 'gs'), '$& ');
  }
}
