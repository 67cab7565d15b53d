import { Environment } from '@app/core/environment/environment';

declare global {
  /** By address. Each answer is there for one request. */
  var firstAnswers: Map<string, Promise<Response>> | undefined;
}

/**
 * Every start asks the bank two things before the first page. This small script comes ahead of the app, and lets both
 * leave while a slow phone still loads the rest. In the phones' own apps, where the shell has left its mark by now, all
 * code is there at once, and requests take another way.
 */
if (!('Capacitor' in globalThis) && !Environment.USING_MOCKS) {
  const { BASE_BACKEND_WORKER, CLIENT_ID, CLIENT_SECRET } = Environment;
  const credentials = `Basic ${btoa(`${CLIENT_ID}:${CLIENT_SECRET}`)}`;
  const headers = { Authorization: credentials, 'x-auth-token': credentials };
  const ask = (path: string) => {
    const url = BASE_BACKEND_WORKER + path;
    const answer = fetch(url, { headers, cache: 'no-store' });
    // It is reported to whoever takes it.
    answer.catch(() => undefined);
    return [url, answer] as const;
  };
  globalThis.firstAnswers = new Map(['/config', '/rsa'].map(ask));
}
