import { Service } from '@angular/core';
import { Subject } from 'rxjs';

/** Lets a page ask for the invitation to switch notifications on. */
@Service()
export class AskNotificationPermissionListener {
  readonly askNotificationEmitter = new Subject<void>();

  askNotificationEventEmitter(): void {
    this.askNotificationEmitter.next();
  }
}
