import { inject, Service } from '@angular/core';
import { defer, firstValueFrom, switchMap, takeUntil, timeout, type Observable } from 'rxjs';
import { onSessionEnd, SessionEnd } from '@app/core/session/session-end';
import { keepInSession, SessionKeys } from '@app/core/session/session-keys';
import type { CloudBackend } from './cloud-backend';
import { createBackend } from './create-backend';

const { CLOUD_TOKEN, TOKEN } = SessionKeys;

/** For what the app can do without: whoever waits for it goes on after that time. */
export const SHORT_LIMIT_MS = 5000;

/**
 * The way to the cloud's documents, whose client is loaded for the first call. Every call is made as the customer who
 * is signed in by then. Calls and watches end with the customer's session.
 */
@Service()
export class CloudStore {
  private readonly ended = inject(SessionEnd).ended;

  private backend?: Promise<CloudBackend>;
  /** Settles when no sign-in or sign-out is under way: they must not overtake each other. */
  private identified: Promise<void> = Promise.resolve();

  constructor() {
    onSessionEnd(() => {
      if (this.backend) void this.identify((backend) => backend.signOut());
    });
  }

  call<T>(run: (backend: CloudBackend) => Promise<T>, limit = SHORT_LIMIT_MS): Promise<T> {
    const answer = defer(() => this.ready()).pipe(switchMap(run));
    return firstValueFrom(answer.pipe(timeout(limit), takeUntil(this.ended)));
  }

  watch<T>(watch: (backend: CloudBackend) => Observable<T>): Observable<T> {
    return defer(() => this.ready()).pipe(switchMap(watch), takeUntil(this.ended));
  }

  /**
   * Takes the token that the bank issued for the customer. A sign-in that fails, or that a reload cuts off, is tried again
   * with the next call.
   */
  signIn(customToken: string): void {
    keepInSession(CLOUD_TOKEN, customToken);
    void this.presentCustomer();
  }

  private async ready(): Promise<CloudBackend> {
    await (sessionStorage.getItem(CLOUD_TOKEN) ? this.presentCustomer() : this.identified);
    return this.open();
  }

  private presentCustomer(): Promise<void> {
    return this.identify(async (backend) => {
      const token = sessionStorage.getItem(CLOUD_TOKEN);
      if (!token) return;
      await backend.signIn(token);
      if (sessionStorage.getItem(CLOUD_TOKEN) === token) sessionStorage.removeItem(CLOUD_TOKEN);
    });
  }

  private identify(run: (backend: CloudBackend) => Promise<void>): Promise<void> {
    this.identified = this.identified
      .then(() => this.open())
      .then(run)
      .catch((failure) => console.warn('The cloud does not know whose calls come next', failure));
    return this.identified;
  }

  private open(): Promise<CloudBackend> {
    this.backend ??= openBackend().catch((failure) => {
      this.backend = undefined;
      throw failure;
    });
    return this.backend;
  }
}

async function openBackend(): Promise<CloudBackend> {
  const backend = await createBackend();
  // The sign-in outlives a reload, as the session does. One whose session ended before this client was loaded
  // belongs to nobody.
  if (!sessionStorage.getItem(TOKEN)) await backend.signOut();
  return backend;
}
