import {
  HttpErrorResponse,
  HttpResponse,
  type HttpInterceptorFn,
  type HttpRequest,
} from '@angular/common/http';
import { CapacitorHttp, type HttpResponse as PhoneAnswer } from '@capacitor/core';
import { defer } from 'rxjs';
import { settings } from '@settings';
import { isNative, isNativePlatform } from '@app/core/phone/platform';

/**
 * An iPhone's web view takes any server that holds a valid certificate. So on phones, what goes to the bank leaves by
 * the phone's own client, which insists on the bank's keys. Has to stand last: it sends the request.
 */
export const pinnedInterceptor: HttpInterceptorFn = (request, next) =>
  isNative() && isPinned(request.urlWithParams) ? defer(() => send(request)) : next(request);

function isPinned(url: string): boolean {
  return new URL(url, location.origin).hostname in settings.SERVER_KEYS;
}

async function send(request: HttpRequest<unknown>): Promise<HttpResponse<unknown>> {
  const { method, urlWithParams: url, timeout } = request;
  const headers: Record<string, string> = {
    Accept: 'application/json, text/plain, */*',
    // The phone's client would give a name of its own, unlike the one that many requests carry in their body.
    'User-Agent': navigator.userAgent,
  };
  for (const name of request.headers.keys()) headers[name] = request.headers.getAll(name)!.join(',');
  const data = request.serializeBody() ?? undefined;

  const answer = await CapacitorHttp.request({
    method,
    url,
    headers,
    data,
    connectTimeout: timeout,
    readTimeout: timeout,
  }).catch((error: Error): PhoneAnswer => {
    // Android's client gives up on a bare number above 2,147,483,647, and names it only in its complaint.
    const [, number] = /^For input string: "(\d+)"/.exec(error.message) ?? [];
    if (number) return { data: Number(number), status: 200, headers: {}, url };
    throw new HttpErrorResponse({ error, status: 0, url });
  });
  const { status } = answer;
  const { body, isReadable } = readBody(answer, request.responseType === 'json');
  if (status < 200 || status >= 300 || !isReadable) throw new HttpErrorResponse({ error: body, status, url });
  return new HttpResponse({ body, status, url });
}

/** The phone has already read what calls itself JSON. A page that a server shows in place of an answer does not. */
function readBody({ data, headers }: PhoneAnswer, asJson: boolean): { body: unknown; isReadable: boolean } {
  if (!asJson) return { body: typeof data === 'string' ? data : JSON.stringify(data), isReadable: true };
  if (data === '') return { body: null, isReadable: true };
  const type = Object.entries(headers).find(([name]) => name.toLowerCase() === 'content-type')?.[1];
  const isRead = type?.includes('application/json');
  if (typeof data !== 'string' || (isRead && !isNativePlatform('android'))) {
    return { body: data, isReadable: true };
  }
  try {
    // Of a bare text, Android only takes away the quotes.
    return { body: JSON.parse(isRead ? `"${data}"` : data), isReadable: true };
  } catch {
    return { body: data, isReadable: false };
  }
}
