import { Component, DestroyRef, inject, input, output } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { Subscription } from 'rxjs';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { NotificationService } from '@app/core/cloud/notification-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { DigitalAuthConstants } from '@app/core/constants/digital-auth-constants';
import { appResumed } from '@app/core/phone/app-lifecycle';
import { openPermissionSettings } from '@app/core/phone/permissions';
import type { ModalOptions } from '../modal/modal-options';
import { ModalService } from '../modal/modal-service';
import { AskNotificationPermissionListener } from './ask-notification-permission-listener';

const INVITATION: ModalOptions = {
  message:
    '<b>Activa tus notificaciones</b><p>Enciende las notificaciones de Riraz Zelmar y así podrás autorizar tus operaciones bancarias con tu Token Digital.</p>',
  primaryButtonText: 'Activar',
  icon: 'i-notification-off',
};

/**
 * Makes sure that the phone may get push messages, without which the authenticator is of no use. Its page calls
 * `init` each time it has entered, and `destroy` when it leaves.
 */
@Component({ selector: 'app-ask-notification-permission', template: '' })
export class AskNotificationPermissionComponent {
  private readonly cloud = inject(FirebaseService);
  private readonly notifications = inject(NotificationService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly listener = inject(AskNotificationPermissionListener);
  private readonly destroyRef = inject(DestroyRef);

  /** Invites the customer as soon as the permission is found missing, not only when the page asks for it. */
  readonly validateAtStart = input(true);
  /** Whoever closes the invitation leaves for home. */
  readonly goHomeOnClose = input(false);

  /** The permission, each time the customer comes back to the app; at the start only when it is missing. */
  readonly notificationPermissionEmitter = output<boolean>();
  /** Whether the bank asks for this permission at all. */
  readonly notificationPermissionInitiativeEmitter = output<boolean>();
  readonly isModalOpenedEmitter = output<boolean>();

  private subscriptions = new Subscription();
  private isInitiativeOn = true;
  private isNotificationEnable = true;
  /** The customer went to the phone's settings from here. */
  private requestedPermissionsFlag = false;
  private invitation?: AbortController;

  constructor() {
    this.destroyRef.onDestroy(() => this.destroy());
  }

  async init(): Promise<void> {
    this.destroy();
    const visit = (this.subscriptions = new Subscription());
    visit.add(appResumed.subscribe(() => this.checkPermission(true)));
    visit.add(this.listener.askNotificationEmitter.subscribe(() => this.invite()));
    try {
      const key = DigitalAuthConstants.KelvoInitiativeKeys.VALIDAR_PERMISO_NOTIFICACION;
      const initiative = await this.cloud.getInitiativeKelvo(key);
      if (visit.closed) return;
      this.isInitiativeOn = !!initiative?.enabled;
      this.notificationPermissionInitiativeEmitter.emit(this.isInitiativeOn);
      await this.checkPermission(false);
    } catch (failure) {
      console.warn('Whether notifications are needed is not known', failure);
    }
  }

  destroy(): void {
    this.subscriptions.unsubscribe();
    this.invitation?.abort();
  }

  private async checkPermission(returned: boolean): Promise<void> {
    if (!this.isInitiativeOn) return;
    this.isNotificationEnable = await this.notifications.hasPermission();
    if (this.subscriptions.closed) return;
    if (this.isNotificationEnable) this.invitation?.abort();
    if (returned || !this.isNotificationEnable) {
      this.notificationPermissionEmitter.emit(this.isNotificationEnable);
    }
    if (this.validateAtStart() || (returned && this.requestedPermissionsFlag)) await this.invite();
  }

  private async invite(): Promise<void> {
    if (this.isNotificationEnable || this.invitation) return;
    this.invitation = new AbortController();
    const { signal } = this.invitation;
    this.isModalOpenedEmitter.emit(true);
    const pressed = await this.modals.open(INVITATION, {
      cssClass: 'form-modal ask-notification-permission-modal',
      signal,
    });
    this.invitation = undefined;
    if (this.destroyRef.destroyed) return;
    this.isModalOpenedEmitter.emit(false);
    if (!signal.aborted) await this.leaveInvitation(pressed === AppConstants.MODAL_PRIMARY_PRESSED);
  }

  private async leaveInvitation(accepted: boolean): Promise<void> {
    if (accepted || !this.goHomeOnClose()) this.requestedPermissionsFlag = accepted;
    if (accepted) await openPermissionSettings();
    else if (this.goHomeOnClose()) await this.navigation.navigateRoot('/home');
  }
}
