import { HttpContextToken, HttpResponse, type HttpInterceptorFn } from '@angular/common/http';
import { inject, Injector } from '@angular/core';
import { defer, filter, switchMap, takeUntil, tap, throwIfEmpty } from 'rxjs';
import { hideNumbers } from '@app/core/analytics/safe-parameters';
import { AuthService } from '@app/core/session/auth-service';
import { SessionEnd } from '@app/core/session/session-end';
import { encryptPayload, getBasicCredentials, selectAuthorizationType } from './request-encryption';
import { isIpEcho, RequestRules, urlContains } from './request-rules';

/** The access token to present when the session that it belongs to is already closed on this device. */
export const ACCESS_TOKEN = new HttpContextToken<string | undefined>(() => undefined);

/**
 * Renews the token when it is due, and signs every request with the one Authorization value the bank reads.
 * A request of a session that ends meanwhile fails there and then: its answer is nobody's any more.
 */
export const authInterceptor: HttpInterceptorFn = (request, next) => {
  const auth = inject(AuthService);
  const { ended } = inject(SessionEnd);

  const authorize = async () => {
    if (!urlContains(request.url, RequestRules.TOKEN_PATHS) && (await auth.refreshIfTokenIsInvalid())) {
      throw new Error('Cannot load service');
    }
    if (isIpEcho(request.url)) return request;
    const token = request.context.get(ACCESS_TOKEN) ?? auth.currentToken?.accessToken;
    const signedIn = token && !urlContains(request.url, RequestRules.CONNECT_PATHS);
    const Authorization = signedIn
      ? await encryptPayload(selectAuthorizationType(token))
      : `Basic ${getBasicCredentials()}`;
    return request.clone({ setHeaders: { Authorization } });
  };

  const answer = defer(authorize).pipe(
    switchMap((authorized) => next(authorized)),
    filter((event) => event instanceof HttpResponse),
  );
  const belongsToSession = auth.currentToken && !urlContains(request.url, RequestRules.TOKEN_PATHS);
  if (belongsToSession && location.pathname.startsWith('/home/')) preloadHome(inject(Injector), request.url);
  return (
    belongsToSession
      ? answer.pipe(
          takeUntil(ended),
          throwIfEmpty(() => new Error('The session ended')),
        )
      : answer
  ).pipe(
    // Addresses hold account numbers, and the body of a refusal may hold tokens.
    tap({
      error: (failure) => console.error(request.method, hideNumbers(request.url), failure?.status ?? failure),
    }),
  );
};

/** Loads the preloader with the first page behind home: nobody needs it before. */
function preloadHome(injector: Injector, requestUrl: string): void {
  import('@app/core/data/home-preloader-service')
    .then((loaded) => injector.get(loaded.HomePreloaderService).preloadCallHomeRequests(requestUrl))
    .catch(() => {
      // Home asks again by itself.
    });
}
