import { Component, inject, output, viewChild } from '@angular/core';
import { AskNotificationPermissionComponent } from '@app/shared/ask-notification-permission/ask-notification-permission-component';
import { AskNotificationPermissionListener } from '@app/shared/ask-notification-permission/ask-notification-permission-listener';

/**
 * Stands before the activation on pages that lead to it: Kelvo is of no use on a phone that shows no notifications. The page
 * calls `enter` each time it has entered, and `leave` when it leaves.
 */
@Component({
  selector: 'app-activation-gate',
  imports: [AskNotificationPermissionComponent],
  template: `
    <app-ask-notification-permission
      [validateAtStart]="false"
      (notificationPermissionEmitter)="setPermission($event)"
    />
  `,
})
export class ActivationGateComponent {
  private readonly invitation = inject(AskNotificationPermissionListener);

  /** The customer has asked for the activation, and nothing stands in its way. */
  readonly passed = output<void>();

  private readonly permission = viewChild.required(AskNotificationPermissionComponent);

  /** Until it is found missing. */
  private hasPermission = true;
  /** The customer has asked for the activation, and went to allow notifications first. */
  private isAwaited = false;

  enter(): void {
    this.hasPermission = true;
    void this.permission().init();
  }

  leave(): void {
    this.isAwaited = false;
    this.permission().destroy();
  }

  ask(): void {
    this.invitation.askNotificationEventEmitter();
    this.isAwaited = !this.hasPermission;
    if (this.hasPermission) this.passed.emit();
  }

  protected setPermission(hasPermission: boolean): void {
    this.hasPermission = hasPermission;
    if (hasPermission && this.isAwaited) this.passed.emit();
  }
}
