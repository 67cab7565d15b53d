import type { HttpInterceptorFn } from '@angular/common/http';
import { Environment } from '@app/core/environment/environment';
import { getBasicCredentials } from './request-encryption';
import { isIpEcho, isToBank } from './request-rules';

/** Presents the app to the bank, and the API key to every other host. */
export const headerInterceptor: HttpInterceptorFn = (request, next) => {
  if (isIpEcho(request.url)) return next(request);
  const setHeaders: Record<string, string> = isToBank(request.url)
    ? { 'x-auth-token': `Basic ${getBasicCredentials()}` }
    : { 'x-api-key': Environment.API_KEY };
  return next(request.clone({ setHeaders }));
};
