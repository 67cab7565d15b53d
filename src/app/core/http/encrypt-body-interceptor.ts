import type { HttpInterceptorFn } from '@angular/common/http';
import { inject } from '@angular/core';
import { defer, retry, switchMap } from 'rxjs';
import { Environment } from '@app/core/environment/environment';
import type { MappedHttpError } from './error-interceptor';
import { isJudged } from './login-errors';
import { RemoteConfigService } from './remote-config-service';
import { encryptPayload } from './request-encryption';
import { REPEATABLE, RequestRules, urlContains } from './request-rules';

/** Lets nobody but the bank read what the app sends, and follows it when it changes its key. */
export const encryptBodyInterceptor: HttpInterceptorFn = (request, next) => {
  if (request.method !== 'POST' && request.method !== 'PUT') return next(request);

  const headers: Record<string, string> = { 'Content-Type': 'application/json' };
  if (urlContains(request.url, RequestRules.CARD_OPERATION_PATHS)) headers['channelId'] = '1';
  request = request.clone({ setHeaders: headers });

  if (urlContains(request.url, RequestRules.PLAIN_JSON_PATHS)) {
    return next(request.clone({ body: JSON.stringify(request.body) }));
  }

  const remoteConfig = inject(RemoteConfigService);
  let key: string;
  const encrypt = () => {
    key = Environment.PUBLIC_KEY_PEM;
    return encryptPayload(request.body);
  };
  const replaceKey = async (failure: MappedHttpError) => {
    if (!failure.status || isJudged(failure.error)) throw failure;
    const isReplaced = remoteConfig.replacePublicKey(key);
    if (!request.context.get(REPEATABLE) || !(await isReplaced)) throw failure;
  };
  return defer(encrypt).pipe(
    switchMap((body) => next(request.clone({ body }))),
    retry({ count: 1, delay: replaceKey }),
  );
};
