import { Service, signal } from '@angular/core';
import { Subject } from 'rxjs';
import { onSessionEnd } from '@app/core/session/session-end';

/** The products-changed flag: raised by whoever moves money, lowered once home has asked for the new balances. */
@Service()
export class ObserverService {
  private readonly from_value = signal(false);
  readonly current_value = this.from_value.asReadonly();
  /** For whoever shows balances at that moment. */
  readonly raised = new Subject<void>();

  constructor() {
    onSessionEnd(() => this.changeValue(false));
  }

  changeValue(value: boolean): void {
    this.from_value.set(value);
    if (value) this.raised.next();
  }
}
