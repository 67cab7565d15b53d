import { HttpResponse, type HttpInterceptorFn } from '@angular/common/http';
import { inject, Injector } from '@angular/core';
import { defer, filter, retry, switchMap, takeUntil, tap, throwError, throwIfEmpty, timeout } from 'rxjs';
import type { MappedHttpError } from '@app/core/http/error-interceptor';
import {
  encryptPayload,
  getBasicCredentials,
  selectAuthorizationType,
} from '@app/core/http/request-encryption';
import {
  ACCESS_TOKEN,
  isIpEcho,
  isToBank,
  REPEATABLE,
  RequestRules,
  urlContains,
} from '@app/core/http/request-rules';
import { SessionEnd } from '@app/core/session/session-end';
import { hideNumbers } from '@app/core/utils/texts';
import { AuthService } from './auth-service';

const NO_ANSWER: MappedHttpError = { status: 0, message: 'No answer came in time' };

/**
 * Renews the token when it is due or refused, and signs every request with the one Authorization value the bank reads.
 * A request of a session that ends meanwhile fails there and then: its answer is nobody's any more.
 */
export const authInterceptor: HttpInterceptorFn = (request, next) => {
  const auth = inject(AuthService);
  const { ended } = inject(SessionEnd);
  const isTokenCall = urlContains(request.url, RequestRules.TOKEN_PATHS);
  const isForKelvo = urlContains(request.url, RequestRules.KELVO_PATHS);
  const belongsToSession = !!auth.currentToken && !isTokenCall && !isForKelvo;
  let token: string | undefined;

  const authorize = async () => {
    if (!isTokenCall && !isForKelvo && (await auth.refreshIfTokenIsInvalid()))
      throw new Error('Cannot load service');
    if (isIpEcho(request.url)) return request;
    // Whoever reads the token can ask the bank for the customer's accounts.
    if (isToBank(request.url)) token = request.context.get(ACCESS_TOKEN) ?? auth.currentToken?.accessToken;
    const signedIn = token && !isForKelvo && !urlContains(request.url, RequestRules.CONNECT_PATHS);
    const Authorization = signedIn
      ? await encryptPayload(selectAuthorizationType(token))
      : `Basic ${getBasicCredentials()}`;
    return request.clone({ setHeaders: { Authorization } });
  };

  /** Lets a read go out again. Nothing else does, though the next one finds a new token. */
  const replaceToken = async (failure: MappedHttpError) => {
    const isRefused = failure.status === 401 && belongsToSession && isToBank(request.url);
    const isReplaced = isRefused && (await auth.replaceToken(token));
    if (!isReplaced || !request.context.get(REPEATABLE)) throw failure;
  };

  const answer = defer(authorize).pipe(
    switchMap((authorized) => next(authorized)),
    filter((event) => event instanceof HttpResponse),
    retry({ count: 1, delay: replaceToken }),
    // For the whole way, with a renewal of the token on it.
    timeout({ first: request.timeout, with: () => throwError(() => NO_ANSWER) }),
  );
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
  const page = location.pathname;
  import('@app/core/data/home-preloader-service')
    .then((loaded) => injector.get(loaded.HomePreloaderService).preloadCallHomeRequests(requestUrl, page))
    .catch(() => {
      // Home asks again by itself.
    });
}
