import type { HttpInterceptorFn } from '@angular/common/http';
import { timeout } from 'rxjs';
import { Environment } from '@app/core/environment/environment';
import { getBasicCredentials } from './request-encryption';
import { isIpEcho } from './request-rules';

const OTHER_HOST_TIMEOUT_MS = 60_000;

/** Presents the app to the bank, and the API key to every other host. */
export const headerInterceptor: HttpInterceptorFn = (request, next) => {
  const toBank = request.url.startsWith(Environment.BASE_BACKEND_WORKER);
  if (!isIpEcho(request.url)) {
    request = request.clone({
      setHeaders: toBank
        ? { 'x-auth-token': `Basic ${getBasicCredentials()}` }
        : { 'x-api-key': Environment.API_KEY },
    });
  }
  return toBank ? next(request) : next(request).pipe(timeout(OTHER_HOST_TIMEOUT_MS));
};
