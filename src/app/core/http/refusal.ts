import type { MappedHttpError } from '@app/core/http/error-interceptor';
import { plainCode } from './result-code';

/** Why the bank won't do something. */
export interface Refusal {
  code?: number;
  message?: string;
}

/** Somebody on the way has waited for the bank in vain, whatever the answer holds. */
const UNANSWERED = [408, 502, 503, 504];

/** The bank's own word on a call that failed, whatever its status. Without one the record is empty. */
export function readRefusal(failure: unknown): Refusal {
  const { error } = failure as MappedHttpError;
  const { code = error?.code, message = error?.message } = readPackedRefusal(failure);
  const plain = plainCode(code);
  // 0 tells of success, which no failure can mean.
  return { code: plain === 0 ? undefined : plain, message };
}

/** The bank's own word on an older call that failed: those pack it into a text of its own. */
export function readPackedRefusal(failure: unknown): Refusal {
  try {
    const { Code, Message } = JSON.parse((failure as MappedHttpError).error.messages[0]);
    return { code: Code, message: Message };
  } catch {
    return {};
  }
}

/**
 * For calls before the one that counts: nothing is in doubt yet, and one that fails with a code is answered. Not for those
 * whose answers mean by 1 that all is well: a failed call names the reCAPTCHA so.
 */
export function answerAnyRefusal<Answer>(failure: unknown): Answer {
  const refusal = readRefusal(failure);
  if (refusal.code === undefined) throw failure;
  return refusal as Answer;
}

/**
 * For the call that counts. It is refused when the bank names one of the `reasons` for which it does not even begin. Any
 * other failure may hide that it was done: browsers send a call twice when its answer gets lost, and the second one finds
 * the session or the approval used up.
 */
export function answerRefusal<Answer>(failure: unknown, reasons: readonly (number | string)[]): Answer {
  if (!isRefusedFor(failure, reasons)) throw failure;
  return { ...(failure as MappedHttpError).error, ...readRefusal(failure) };
}

export function isRefusedFor(failure: unknown, reasons: readonly (number | string)[]): boolean {
  const { code } = readRefusal(failure);
  return (
    reasons.map(String).includes(String(code)) && !UNANSWERED.includes((failure as MappedHttpError).status)
  );
}

/** For calls that change nothing: whether the bank has looked at one and turned it down, going by its status alone. */
export function isRefused(failure: unknown): boolean {
  const { status } = failure as MappedHttpError;
  return status >= 400 && status < 500 && ![408, 429].includes(status);
}
