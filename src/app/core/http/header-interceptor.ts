import type { HttpInterceptorFn } from '@angular/common/http';
import { Environment } from '@app/core/environment/environment';
import { getBasicCredentials } from './request-encryption';
import { isIpEcho } from './request-rules';

const OTHER_HOST_TIMEOUT_MS = 60_000;

/** Presents the app to the bank, and the API key to every other host. */
export const headerInterceptor: HttpInterceptorFn = (request, next) => {
  const toBank = request.url.startsWith(Environment.BASE_BACKEND_WORKER);
  if (!toBank) request = request.clone({ timeout: request.timeout ?? OTHER_HOST_TIMEOUT_MS });
  if (isIpEcho(request.url)) return next(request);
  const setHeaders: Record<string, string> = toBank
    ? { 'x-auth-token': `Basic ${getBasicCredentials()}` }
    : { 'x-api-key': Environment.API_KEY };
  return next(request.clone({ setHeaders }));
};
