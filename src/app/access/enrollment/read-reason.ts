import type { MappedHttpError } from '@app/core/http/error-interceptor';
import { readRefusal } from '@app/core/http/refusal';

/** Why the bank has turned an applicant down: code 0 when it gives no reason that can be read. */
export function readReason(failure: unknown): { code: number; message: string } {
  const { message: technical = '' } = failure as MappedHttpError;
  const { code, message = technical } = readRefusal(failure);
  if (code === undefined) console.warn('Cannot parse error code');
  return { code: Number(code) || 0, message: String(message) };
}
