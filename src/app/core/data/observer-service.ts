import { Service, signal } from '@angular/core';
import { Subject, Subscription, take, timer } from 'rxjs';
import { AppConstants } from '@app/core/constants/app-constants';
import { onSessionEnd } from '@app/core/session/session-end';

const RENEWAL_MS = 3000;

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

  /** Nobody knows when the bank is done: for a minute the flag is raised again and again. */
  expectChange(): void {
    this.expected?.unsubscribe();
    this.expected = timer(0, RENEWAL_MS)
      .pipe(take(AppConstants.ONE_MINUTE_MS / RENEWAL_MS))
      .subscribe(() => this.changeValue(true));
  }
}
