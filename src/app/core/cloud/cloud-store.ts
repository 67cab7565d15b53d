import { inject, Service } from '@angular/core';
import { defer, firstValueFrom, from, switchMap, takeUntil, timeout, type Observable } from 'rxjs';
import { Environment } from '@app/core/environment/environment';
import { onSessionEnd, SessionEnd } from '@app/core/session/session-end';
import { SessionKeys } from '@app/core/session/session-keys';
import type { CloudBackend } from './cloud-backend';

/** A call without an answer by then has failed: nothing in the app may hang on the cloud. */
const ANSWER_LIMIT_MS = 5000;

/**
 * The way to the cloud's documents, whose client is loaded for the first call. Calls and watches wait for a
 * sign-in that is under way, and end with the customer's session.
 */
@Service()
export class CloudStore {
  private readonly ended = inject(SessionEnd).ended;

  private backend?: Promise<CloudBackend>;
  /** Settles once the cloud knows whose calls come next. */
  private identified: Promise<unknown> = Promise.resolve();

  constructor() {
    onSessionEnd(() => {
      if (this.backend) void this.identify((backend) => backend.signOut());
    });
  }

  call<T>(run: (backend: CloudBackend) => Promise<T>): Promise<T> {
    return this.answerInTime(this.ready().then(run));
  }

  watch<T>(watch: (backend: CloudBackend) => Observable<T>): Observable<T> {
    return defer(() => this.ready()).pipe(switchMap(watch), takeUntil(this.ended));
  }

  /** Presents the customer to the cloud, with the token that the bank issued for it. */
  signIn(customToken: string): Promise<void> {
    return this.answerInTime(this.identify((backend) => backend.signIn(customToken)));
  }

  private identify(run: (backend: CloudBackend) => Promise<void>): Promise<void> {
    const answer = this.ready().then(run);
    // After a failure the next calls go on without a customer, and the cloud refuses what is not public.
    this.identified = answer.catch(() => undefined);
    return answer;
  }

  private async ready(): Promise<CloudBackend> {
    await this.identified;
    this.backend ??= openBackend().catch((failure) => {
      this.backend = undefined;
      throw failure;
    });
    return this.backend;
  }

  private answerInTime<T>(answer: Promise<T>): Promise<T> {
    return firstValueFrom(from(answer).pipe(timeout(ANSWER_LIMIT_MS), takeUntil(this.ended)));
  }
}

async function openBackend(): Promise<CloudBackend> {
  const config = Environment.FIREBASE_CONFIG;
  const backend = config.apiKey
    ? new (await import('./firebase-backend')).FirebaseBackend(config)
    : new (await import('./sandbox-backend')).SandboxBackend();
  // The sign-in outlives a reload, as the session does. One whose session ended before this client was loaded
  // belongs to nobody.
  if (!sessionStorage.getItem(SessionKeys.TOKEN)) await backend.signOut();
  return backend;
}
