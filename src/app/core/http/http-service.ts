import { HttpClient, HttpContext } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { AppConstants } from '@app/core/constants/app-constants';
import { Environment } from '@app/core/environment/environment';
import { REPEATABLE } from './request-rules';
import { withPlainCode } from './result-code';

export interface CallOptions {
  headers?: Record<string, string>;
  responseType?: 'json' | 'text';
  context?: HttpContext;
  /** Milliseconds after which a call without an answer fails with status 0. */
  timeout?: number;
}

/** For reads. A connection that died without a word then fails like a broken one. */
export const ANSWER_LIMIT_MS = 30_000;

type Method = 'get' | 'post' | 'put' | 'delete';

/**
 * The one way from a data service to the bank, whose paths begin with a slash, and to its partners by their full URLs. The
 * interceptors do the rest. `get` and `query` only read: they fail sooner, and may go out a second time. All others carry
 * something out, and have a minute for it.
 */
@Service()
export class HttpService {
  private readonly client = inject(HttpClient);

  get<T>(url: string, options?: CallOptions): Promise<T> {
    return this.read('get', url, undefined, options);
  }

  /** A POST that changes nothing. */
  query<T>(url: string, body?: unknown, options?: CallOptions): Promise<T> {
    return this.read('post', url, body, options);
  }

  post<T>(url: string, body?: unknown, options?: CallOptions): Promise<T> {
    return this.httpCall('post', url, body, options);
  }

  put<T>(url: string, body?: unknown, options?: CallOptions): Promise<T> {
    return this.httpCall('put', url, body, options);
  }

  delete<T>(url: string, options?: CallOptions): Promise<T> {
    return this.httpCall('delete', url, undefined, options);
  }

  private read<T>(method: Method, url: string, body: unknown, options?: CallOptions): Promise<T> {
    const context = (options?.context ?? new HttpContext()).set(REPEATABLE, true);
    return this.httpCall(method, url, body, { timeout: ANSWER_LIMIT_MS, ...options, context });
  }

  private httpCall<T>(method: Method, url: string, body: unknown, options: CallOptions = {}): Promise<T> {
    if (Environment.USING_MOCKS) return import('./mocks').then(({ mockedAnswer }) => mockedAnswer<T>(url));
    const { responseType = 'json', timeout = AppConstants.ONE_MINUTE_MS, ...request } = options;
    const address = url.startsWith('/') ? Environment.BASE_BACKEND_WORKER + url : url;
    // The browser would keep balances and card numbers for whoever uses it next.
    const cache = 'no-store';
    return firstValueFrom(
      this.client.request(method, address, { ...request, responseType, timeout, body, cache } as object),
    ).then((answer) => withPlainCode(answer as T));
  }
}
