import { randomInt } from 'node:crypto';
import type { Bank } from './bank.ts';
import type { Customer } from './records.ts';

/** Sends a six-digit code and answers it. */
export function sendCode(bank: Bank, { mobile, email }: Customer, kind: 'sms' | 'email' = 'sms'): string {
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  const to = kind === 'sms' ? mobile : email;
  bank.send({ kind, to, code, text: `Riraz Zelmar: tu código es ${code}. No lo compartas.` });
  return code;
}
