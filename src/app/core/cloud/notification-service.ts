import { computed, inject, Service, signal } from '@angular/core';
import { Router } from '@angular/router';
import type { Subscription } from 'rxjs';
import { Environment } from '@app/core/environment/environment';
import { isNative } from '@app/core/phone/platform';
import { PushService } from '@app/core/phone/push-service';
import { OStype } from '@app/core/phone/user-agent';
import { formatUserId, type Person } from '@app/core/session/person';
import { onSessionEnd } from '@app/core/session/session-end';
import { findUserId } from '@app/core/session/session-values';
import { isWideScreen } from '@app/core/utils/screen-width';
import { SERVER_TIME, type CloudData } from './cloud-backend';
import { FirebaseService } from './firebase-service';
import { NotificationServiceStub } from './notification-service-stub';
import { PhoneOwnerService } from './phone-owner-service';
import { findDestination, isApprovalRequest, type PushMessage } from './push-destination';
import type { InboxMessage, NotificationTokenDoc, PushTrayMessage } from './push-records';

/** The phone on which the customer approves. */
interface Authorizer {
  uuidDevice: string;
  userAgent: string;
}

/** Push messages: where they reach the customer, and where each one leads. */
@Service({
  factory: () =>
    Environment.ENV === 'local'
      ? (NotificationServiceStub as NotificationService)
      : new NotificationService(),
})
export class NotificationService {
  private readonly cloud = inject(FirebaseService);
  private readonly push = inject(PushService);
  private readonly owner = inject(PhoneOwnerService);
  private readonly router = inject(Router);
  private readonly tokens = this.cloud.getFirebaseCollection<NotificationTokenDoc>('notificationTokens');
  private readonly tray = this.cloud.getFirebaseCollection<PushTrayMessage>('pushTray');

  /** The customer's inbox, newest first. */
  readonly notificationList = signal<readonly InboxMessage[]>([]);
  readonly hasNewNotifications = computed(() => this.notificationList().some(({ isRead }) => !isRead));
  private inbox?: Subscription;

  constructor() {
    onSessionEnd(() => this.removeNotificationSubscription());
  }

  async hasPermission(): Promise<boolean> {
    return isNative() && this.push.hasPermission();
  }

  async grantPermission(): Promise<void> {
    await this.push.askPermission();
  }

  // ---- This device's address

  /** Ends once this device is on the customer's record, or will not be. */
  registration = Promise.resolve();

  /**
   * Makes this device the one that gets the customer's messages; with `authorizer`, the phone on which they approve
   * transactions. Never fails: a customer who doesn't want messages gets none.
   */
  requestPermission(person: Person, authorizer?: Authorizer): Promise<void> {
    this.registration = this.register(person, authorizer).catch((failure) =>
      console.warn('This device gets no push messages', failure),
    );
    return this.registration;
  }

  /** The customer's messages no longer reach this phone, as soon as the cloud knows of it. */
  removeNotificationToken(customer: Person): Promise<void> {
    return this.owner.takeFrom(customer);
  }

  private async register(person: Person, authorizer?: Authorizer): Promise<void> {
    if (!isNative()) {
      const browser = await registerBrowser(person);
      if (browser) await this.storeToken(person, { tokenPWA: [browser] });
      return;
    }
    if (!authorizer) await this.owner.passTo(person);
    if (!(await this.push.askPermission())) return;
    const phone = { fcmToken: await this.push.getToken(), ...(await this.push.describePhone()) };
    if (authorizer) {
      const currentTokenKelvo = { ...phone, ...authorizer, isAuthorizer: true, enrolledAt: SERVER_TIME };
      await this.storeToken(person, { currentTokenKelvo });
    } else {
      await this.owner.register(person, () => this.storeToken(person, { tokenApp: [phone] }));
    }
  }

  private async storeToken({ documentType, documentNumber }: Person, token: CloudData): Promise<void> {
    const id = formatUserId({ documentType, documentNumber });
    const changes = { ...token, updatedAt: SERVER_TIME };
    if (await this.tokens.document(id)) return this.tokens.update(id, changes);
    const person = { documentType, documentNumber, createdAt: SERVER_TIME };
    return this.tokens.set(id, { ...person, tokenApp: [], tokenPWA: [], ...changes });
  }

  // ---- The inbox

  /** Follows the customer's inbox for as long as they are signed in. */
  fetchNewNotifications({ documentType, documentNumber }: Person): void {
    if (this.inbox && !this.inbox.closed) return;
    this.inbox = this.tray
      .where('documentType', '==', documentType)
      .where('documentNumber', '==', documentNumber)
      .where('isDeleted', '==', false)
      .where('expirationDate', '>', new Date())
      .watchDocuments()
      .subscribe({
        next: (messages) =>
          this.notificationList.set(
            messages
              .map(({ id, data }) => ({ ...data, inboxMessageId: id }))
              .sort((a, b) => Number(b.sendDate) - Number(a.sendDate)),
          ),
        error: (failure) => console.warn('The inbox can not be followed', failure),
      });
  }

  removeNotificationSubscription(): void {
    this.inbox?.unsubscribe();
    this.notificationList.set([]);
  }

  markNotificationAsRead({ inboxMessageId }: InboxMessage): Promise<void> {
    return this.tray.update(inboxMessageId, { isRead: true });
  }

  deleteNotification({ inboxMessageId }: InboxMessage): Promise<void> {
    return this.tray.update(inboxMessageId, { isDeleted: true });
  }

  // ---- Where a message leads

  /** Takes the customer to what each message is about, for as long as the app runs. */
  listenToTappedNotifications(): void {
    this.push.messages.subscribe(({ data, tapped }) => {
      this.follow(data, tapped).catch((failure) => console.warn('A push message led nowhere', failure));
    });
  }

  private async follow(message: PushMessage, tapped: boolean): Promise<void> {
    const { trayId } = message;
    const entry =
      trayId && tapped && isApprovalRequest(message) ? await this.tray.document(trayId) : undefined;
    const destination = findDestination(message, tapped, entry);
    if (trayId && (tapped || destination)) {
      this.tray.update(trayId, { isRead: true }).catch(() => {
        // It stays among the new ones.
      });
    }
    if (!destination) return;
    if ('link' in destination) window.open(destination.link);
    else await this.router.navigate(destination.route);
  }
}

/**
 * Nothing when this deployment sends no messages to browsers, or the customer decided about them before, or has left
 * meanwhile: on a first visit, the service worker comes after half a minute.
 */
async function registerBrowser(customer: Person): Promise<CloudData | undefined> {
  if (!Environment.FIREBASE_CONFIG.apiKey || !('Notification' in window)) return undefined;
  if (Notification.permission !== 'default') return undefined;
  const worker = await navigator.serviceWorker?.ready;
  if (!worker || findUserId() !== formatUserId(customer)) return undefined;
  if ((await Notification.requestPermission()) !== 'granted') return undefined;
  const { getWebPushToken } = await import('./web-push');
  return {
    fcmToken: await getWebPushToken(worker),
    OS: OStype(navigator.userAgent),
    type: isWideScreen() ? 'Desktop' : 'Mobile',
  };
}
