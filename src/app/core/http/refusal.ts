import type { MappedHttpError } from '@app/core/http/error-interceptor';

/** Why the bank won't do something. */
export interface Refusal {
  code?: number;
  message?: string;
}

/** A server that breaks down, or waits in vain for another, refuses nothing, whatever its answer holds. */
export function isBreakdown(failure: unknown): boolean {
  return (failure as MappedHttpError).status >= 500;
}

/** The bank's own word on a call that failed. Without one the record is empty. */
export function readRefusal(failure: unknown): Refusal {
  // A resource reports an error of its own, with the failure as its cause.
  const { cause = failure } = failure as Error;
  if (isBreakdown(cause)) return {};
  const { code, message } = (cause as MappedHttpError).error ?? {};
  return { code, message };
}

/** The same of older calls, which pack it into a text of its own. */
export function readPackedRefusal(failure: unknown): Refusal {
  try {
    const { Code, Message } = JSON.parse((failure as MappedHttpError).error.messages[0]);
    return { code: Code, message: Message };
  } catch {
    return {};
  }
}

/** For the call that counts: one that failed without a word may have been carried out. */
export function answerRefusal(failure: unknown): Refusal {
  const refusal = readRefusal(failure);
  if (refusal.code === undefined) throw failure;
  return refusal;
}

/** Whether the bank looked at a call and turned it down. One that it had no time for may have been carried out. */
export function isRefused(failure: unknown): boolean {
  const { status } = failure as MappedHttpError;
  return status >= 400 && status < 500 && ![408, 429].includes(status);
}
