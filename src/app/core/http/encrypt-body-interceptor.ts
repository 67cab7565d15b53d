import type { HttpInterceptorFn } from '@angular/common/http';
import { from, switchMap } from 'rxjs';
import { encryptPayload } from './request-encryption';
import { RequestRules, urlContains } from './request-rules';

export const encryptBodyInterceptor: HttpInterceptorFn = (request, next) => {
  if (request.method !== 'POST' && request.method !== 'PUT') return next(request);

  const headers: Record<string, string> = { 'Content-Type': 'application/json' };
  if (urlContains(request.url, RequestRules.CARD_OPERATION_PATHS)) headers['channelId'] = '1';
  request = request.clone({ setHeaders: headers });

  if (urlContains(request.url, RequestRules.PLAIN_JSON_PATHS)) {
    return next(request.clone({ body: JSON.stringify(request.body) }));
  }
  return from(encryptPayload(request.body)).pipe(switchMap((body) => next(request.clone({ body }))));
};
