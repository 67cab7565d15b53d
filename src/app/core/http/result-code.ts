/**
 * The bank writes one and the same result now as a number, now as a text: the app compares numbers. "00" is another one than
 * 0, and stays a text, as does what is too long for a result.
 */
export function plainCode<Code>(code: Code): Code | number {
  return typeof code === 'string' && /^(0|[1-9]\d{0,2})$/.test(code) ? Number(code) : code;
}

export function withPlainCode<Answer>(answer: Answer): Answer {
  const { code } = (answer ?? {}) as { code?: unknown };
  return typeof code === 'string' ? { ...answer, code: plainCode(code) } : answer;
}
