import { randomInt } from 'node:crypto';
import type { Bank } from './bank.ts';
import type { Customer } from './records.ts';

/** Sends a six-digit code by SMS and answers it. */
export function sendCode(bank: Bank, { mobile }: Customer): string {
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  bank.send({ kind: 'sms', to: mobile, code, text: `Riraz Zelmar: tu código es ${code}. No lo compartas.` });
  return code;
}
