import { Pipe, type PipeTransform } from '@angular/core';

/** "abcd***@correo.example": enough of the address for its owner to know it. */
@Pipe({ name: 'maskEmail' })
export class MaskEmailPipe implements PipeTransform {
  transform(email: string | null | undefined): string {
    const [name, domain] = (email ?? '').split('@');
    return domain === undefined ? '' : `${censorWord(name)}@${domain}`;
  }
}

function censorWord(word: string): string {
  const shown = word.length < 5 ? 1 : 4;
  return word.slice(0, shown).padEnd(word.length, '*');
}
