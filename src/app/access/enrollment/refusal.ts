/** Why the bank refused a call: code 0 when it gives no reason that can be read. */
export function readRefusal(failure: unknown): { code: number; message: string } {
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- anything may come
  const { error, messages, code, message } = Object(failure) as any;
  // Most of these calls pack the reason into a text of its own.
  const packed = parse((error?.messages ?? messages)?.[0]);
  return {
    code: Number(packed?.Code ?? error?.code ?? code) || 0,
    message: String(packed?.Message ?? error?.message ?? message ?? ''),
  };
}

function parse(text: unknown): { Code?: number; Message?: string } | null {
  try {
    return JSON.parse(String(text));
  } catch {
    return null;
  }
}
