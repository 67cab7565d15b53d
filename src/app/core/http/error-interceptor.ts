import { HttpErrorResponse, type HttpInterceptorFn } from '@angular/common/http';
import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { catchError, throwError } from 'rxjs';
import { loginErrorFor } from './login-errors';

/** What the caller of a failed request receives. */
export interface MappedHttpError {
  /** HTTP status; 0 when no answer came. */
  status: number;
  /** The bank's error body; on the login page a code and a text that can be shown. */
  // eslint-disable-next-line @typescript-eslint/no-explicit-any
  error?: any;
  /** Technical description, when there is nothing better to say. */
  message?: string;
}

export const errorInterceptor: HttpInterceptorFn = (request, next) => {
  const router = inject(Router);
  return next(request).pipe(
    catchError((failure: unknown) => throwError(() => mapFailure(failure, isOnLogin(router)))),
  );
};

function isOnLogin(router: Router): boolean {
  return router.url.split(/[?#;]/)[0] === '/login';
}

function mapFailure(failure: unknown, onLogin: boolean): MappedHttpError | unknown {
  if (!(failure instanceof HttpErrorResponse)) return failure;
  const { status, error } = failure;
  // No word of the bank: its `code`, such as a phone's "SocketTimeoutException", would read like a refusal.
  if (error instanceof Error) return { status, message: `Error: ${error.message}` };
  if (!onLogin) return { status, error };
  return {
    status,
    error: loginErrorFor(status, error),
    message: `Error Code: ${status},  Message: ${failure.message}`,
  };
}
