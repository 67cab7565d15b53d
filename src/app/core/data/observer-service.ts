import { Service, signal } from '@angular/core';
import { merge, Subject, Subscription, timer } from 'rxjs';
import { onSessionEnd } from '@app/core/session/session-end';

/** Each question costs the customer data, on a line that has just lost an answer. */
const RENEWALS_MS = [0, 3000, 7000, 15_000, 30_000, 60_000];

/** The products-changed flag: raised by whoever moves money, lowered once home has asked for the new balances. */
@Service()
export class ObserverService {
  private readonly from_value = signal(false);
  readonly current_value = this.from_value.asReadonly();
  /** For whoever shows balances at that moment. */
  readonly raised = new Subject<void>();

  private expected?: Subscription;

  constructor() {
    onSessionEnd(() => {
      this.expected?.unsubscribe();
      this.changeValue(false);
    });
  }

  changeValue(value: boolean): void {
    this.from_value.set(value);
    if (value) this.raised.next();
  }

  /** Nobody knows when the bank is done: for a minute the flag is raised again, ever less often. */
  expectChange(): void {
    this.expected?.unsubscribe();
    this.expected = merge(...RENEWALS_MS.map((delay) => timer(delay))).subscribe(() =>
      this.changeValue(true),
    );
  }
}
