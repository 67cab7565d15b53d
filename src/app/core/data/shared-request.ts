import { signal } from '@angular/core';
import { firstValueFrom, from, timeout } from 'rxjs';
import { ANSWER_LIMIT_MS } from '@app/core/http/http-service';
import { onSessionEnd } from '@app/core/session/session-end';

/**
 * A request about the signed-in customer whose answer several callers share. A failure reaches those who wait
 * for it and nobody later; an answer never replaces a newer one, nor outlives the customer's session.
 */
export class SharedRequest<T> {
  private readonly latest = signal<T | undefined>(undefined);
  /** The newest answer so far. */
  readonly answer = this.latest.asReadonly();

  private request?: Promise<T>;
  private asked = 0;
  private answered = 0;

  /** What becomes of the last answer when the request for a newer one fails. */
  constructor(private readonly afterFailure: 'keep' | 'forget' = 'keep') {
    onSessionEnd(() => this.forget());
  }

  /** Joins the last request, running or answered; asks when there is none. */
  get(ask: () => Promise<T>): Promise<T> {
    this.request ??= this.follow(ask(), ++this.asked);
    return this.request;
  }

  /** The next caller asks again. The last answer stands until the new one is here. */
  expire(): void {
    this.request = undefined;
  }

  /** The last answer counts no more, nor does one that is still on its way. */
  forget(): void {
    this.expire();
    this.answered = this.asked;
    this.latest.set(undefined);
  }

  /** For a change that the bank has taken: whoever asks or has asked learns of it. */
  change(changes: Partial<T>): void {
    const answer = this.latest();
    if (answer) this.request = this.follow(Promise.resolve({ ...answer, ...changes }), ++this.asked);
  }

  private async follow(request: Promise<T>, turn: number): Promise<T> {
    try {
      const answer = await firstValueFrom(from(request).pipe(timeout(ANSWER_LIMIT_MS)));
      if (turn > this.answered) {
        this.answered = turn;
        this.latest.set(answer);
      }
      return answer;
    } catch (failure) {
      if (turn === this.asked) {
        if (this.afterFailure === 'forget') this.forget();
        else this.expire();
      }
      throw failure;
    }
  }
}
