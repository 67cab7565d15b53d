/** How long a customer waits to hear that there is no connection. */
const ANSWER_LIMIT_MS = 5000;

/**
 * Whether only a reload helps after this failure. Many browsers never ask again for code that they once failed to get, and
 * a newer release has files of other names. But without a connection there would be no app left in which to try again.
 */
export async function needsNewStart(failure: unknown): Promise<boolean> {
  if (!/\bmodule\b/.test(String(failure))) return false;
  const signal = AbortSignal.timeout(ANSWER_LIMIT_MS);
  const page = { method: 'HEAD', cache: 'no-store', signal } as const;
  const answer = await fetch(document.baseURI, page).catch(() => undefined);
  return !!answer?.ok;
}
