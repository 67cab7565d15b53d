/**
 * The bank writes one and the same code now as a number, now as a text: the app compares numbers. "00" is another code than
 * 0, and stays a text.
 */
export function plainCode<Code>(code: Code): Code | number {
  return typeof code === 'string' && /^(0|[1-9]\d*)$/.test(code) ? Number(code) : code;
}

export function withPlainCode<Answer>(answer: Answer): Answer {
  const { code } = (answer ?? {}) as { code?: unknown };
  return typeof code === 'string' ? { ...answer, code: plainCode(code) } : answer;
}
