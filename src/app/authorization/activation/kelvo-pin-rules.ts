const SIX_DIGITS = /^\d{6}$/;

/** What makes a Kelvo PIN hard enough to guess. An incomplete PIN passes no rule. */
export const KelvoPinRules = {
  hasNoRun: (pin: string) =>
    SIX_DIGITS.test(pin) && !'0123456789'.includes(pin) && !'9876543210'.includes(pin),
  hasDifferentDigits: (pin: string) => SIX_DIGITS.test(pin) && new Set(pin).size > 1,
};
