/*
 * Serves documents over HTTP from /cloud and keeps watchers current by reading again. Reads,
 * writes, queries, events and sign-in pass through call, which adds the token that signIn left in
 * sessionStorage. A server-sent message carries a collection name, not data: follow matches it and
 * repeats the read, so a watcher gets the whole document or result list anew. A Refusal ends a
 * watch, while other failures leave it waiting for the next change.
 */
import { catchError, EMPTY, filter, from, merge, Observable, of, share, switchMap, throwError } from 'rxjs';
import type { CloudBackend, CloudData, CloudDocument, CloudQuery } from '@app/core/cloud/cloud-backend';

const TOKEN_KEY = 'sandbox.cloudToken';

class Refusal extends Error {}

/** The document store of the sandbox bank, which takes the cloud project's place. */
export class SandboxBackend implements CloudBackend {
  /** Names of the collections that change; "*" when anything may have. */
  private readonly changes = new Observable<string>((listener) => {
    const events = new EventSource('/cloud/changes');
    // EventSource reconnects by itself and may miss changes while it is away, so each opening
    // reports "*" and makes the watchers read again.
    events.onopen = () => listener.next('*');
    events.onmessage = ({ data }) => listener.next(data);
    return () => events.close();
  }).pipe(share());

  async read(path: string): Promise<CloudData | undefined> {
    // An empty body leaves call as an empty text, which becomes undefined here.
    return (await this.call<CloudData>('GET', `documents/${path}`)) || undefined;
  }

  query(query: CloudQuery): Promise<CloudDocument[]> {
    return this.call('POST', 'query', query);
  }

  set(path: string, data: CloudData): Promise<void> {
    return this.call('PUT', `documents/${path}`, data);
  }

  create(path: string, data: CloudData): Promise<void> {
    // The header makes the PUT conditional on nothing being stored at the path yet.
    return this.call('PUT', `documents/${path}`, data, { 'If-None-Match': '*' });
  }

  update(path: string, changes: CloudData): Promise<void> {
    return this.call('PATCH', `documents/${path}`, changes);
  }

  remove(path: string): Promise<void> {
    return this.call('DELETE', `documents/${path}`);
  }

  watch(path: string): Observable<CloudData | undefined> {
    // A document at a/b/c is watched through changes of a/b, so the path needs a slash.
    return this.follow(path.slice(0, path.lastIndexOf('/')), () => this.read(path));
  }

  watchQuery(query: CloudQuery): Observable<CloudDocument[]> {
    return this.follow(query.collection, () => this.query(query));
  }

  async readRemoteConfig(key: string): Promise<string> {
    return (await this.read(`remoteConfig/${key}`))?.['value'] ?? '';
  }

  async signIn(customToken: string): Promise<void> {
    await this.call('POST', 'sign-in', { customToken });
    // Stored last: a refused token throws above and does not replace the one already kept.
    sessionStorage.setItem(TOKEN_KEY, customToken);
  }

  async signOut(): Promise<void> {
    sessionStorage.removeItem(TOKEN_KEY);
  }

  logEvent(name: string, parameters: CloudData): Promise<void> {
    return this.call('POST', 'events', { name, parameters });
  }

  private follow<T>(collection: string, read: () => Promise<T>): Observable<T> {
    // The leading "*" brings a first value without waiting for the stream; switchMap then drops an
    // answer that a newer change has overtaken.
    return merge(of('*'), this.changes).pipe(
      filter((changed) => changed === '*' || changed === collection),
      switchMap(() =>
        from(read()).pipe(
          // Without an answer the next change, or the line's return, brings the next try.
          catchError((failure) => (failure instanceof Refusal ? throwError(() => failure) : EMPTY)),
        ),
      ),
    );
  }

  private async call<T>(
    method: string,
    path: string,
    body?: object,
    headers?: Record<string, string>,
  ): Promise<T> {
    const answer = await fetch(`/cloud/${path}`, {
      method,
      headers: {
        Authorization: `Bearer ${sessionStorage.getItem(TOKEN_KEY)}`,
        ...(body && { 'Content-Type': 'application/json' }),
        ...headers,
      },
      body: body && JSON.stringify(body),
      // The real cloud is another host: its calls take no connection from the bank's.
      priority: 'low',
    });
    const text = await answer.text();
    if (!answer.ok) throw new Refusal(`The document store refused a call: ${text}`);
    return text && JSON.parse(text, reviveDate);
  }
}

function reviveDate(_key: string, value: unknown): unknown {
  // 2026-05-04T10:00:00.000Z becomes a Date, while 2026-05-04 stays text.
  return typeof value === 'string' && /^\d{4}-\d\d-\d\dT[\d:.]+Z$/.test(value) ? new Date(value) : value;
}
