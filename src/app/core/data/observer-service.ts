import { Service, signal } from '@angular/core';
import { onSessionEnd } from '@app/core/session/session-end';

/** The products-changed flag: raised by whoever moves money, lowered once home has asked for the new balances. */
@Service()
export class ObserverService {
  /** Tells of every raise: money may move again before the first balance is here. */
  private readonly from_value = signal(false, { equal: () => false });
  readonly current_value = this.from_value.asReadonly();

  constructor() {
    onSessionEnd(() => this.changeValue(false));
  }

  changeValue(value: boolean): void {
    this.from_value.set(value);
  }
}
