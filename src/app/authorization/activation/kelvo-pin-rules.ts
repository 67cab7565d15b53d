import type { CodeRule } from '@app/shared/fields/code-rules-component';

const SIX_DIGITS = /^\d{6}$/;

/** What makes a Kelvo PIN hard enough to guess. An incomplete PIN passes no rule. */
export const KelvoPinRules = {
  hasNoRun: (pin: string) =>
    SIX_DIGITS.test(pin) && !'0123456789'.includes(pin) && !'9876543210'.includes(pin),
  hasDifferentDigits: (pin: string) => SIX_DIGITS.test(pin) && new Set(pin).size > 1,
};

export function describePinRules(pin: string): CodeRule[] {
  return [
    pinRule('Sin números consecutivos (ej: 123456).', pin, KelvoPinRules.hasNoRun(pin)),
    pinRule('Sin números iguales (ej: 111111).', pin, KelvoPinRules.hasDifferentDigits(pin)),
  ];
}

export function pinRule(text: string, pin: string, isKept: boolean): CodeRule {
  if (!SIX_DIGITS.test(pin)) return { text, state: 'open' };
  return { text, state: isKept ? 'kept' : 'broken' };
}
