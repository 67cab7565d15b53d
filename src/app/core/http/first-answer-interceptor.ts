import { HttpErrorResponse, HttpResponse, type HttpInterceptorFn } from '@angular/common/http';
import { defer } from 'rxjs';

/** For what has left already (`first-requests.ts`). */
export const firstAnswerInterceptor: HttpInterceptorFn = (request, next) => {
  const answer = globalThis.firstAnswers?.get(request.url);
  globalThis.firstAnswers?.delete(request.url);
  return answer ? defer(() => read(answer)) : next(request);
};

async function read(answer: Promise<Response>): Promise<HttpResponse<unknown>> {
  let status = 0;
  try {
    const response = await answer;
    ({ status } = response);
    const body: unknown = await response.json();
    if (response.ok) return new HttpResponse({ body, status });
    throw body;
  } catch (error) {
    throw new HttpErrorResponse({ error, status });
  }
}
