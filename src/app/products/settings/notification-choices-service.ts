import { inject, Service } from '@angular/core';
import { SERVER_TIME } from '@app/core/cloud/cloud-backend';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { NotificationService } from '@app/core/cloud/notification-service';
import { isNative } from '@app/core/phone/platform';
import { formatUserId } from '@app/core/session/person';
import { getUserInfo } from '@app/core/session/session-values';

/** A kind of message that the bank sends. */
interface PushTypeConfig {
  typeId: string | number;
  name: string;
  /** For whole banks: what is off here can't be chosen. */
  enabled: boolean;
}

/** What the customer chose. A kind without an entry is switched on. */
interface PushUserConfig {
  configurations: Pick<PushTypeConfig, 'typeId' | 'enabled'>[];
}

export interface NotificationChoice {
  typeId: PushTypeConfig['typeId'];
  name: string;
  status: boolean;
}

/** Which kinds of push message the customer wants. */
@Service()
export class NotificationChoicesService {
  private readonly cloud = inject(FirebaseService);
  private readonly notifications = inject(NotificationService);
  private readonly choices = this.cloud.getFirebaseCollection<PushUserConfig>('pushUserConfig');

  /** None for a customer whom messages don't reach in this kind of app. */
  async load(): Promise<NotificationChoice[]> {
    const customer = getUserInfo()!;
    // Whoever comes straight from the sign-in is here before their phone is on record. A browser's question about messages
    // may stay without an answer.
    if (isNative()) await this.notifications.registration;
    const devices = await this.cloud.getNotificationsToken(customer);
    if (!(isNative() ? devices?.tokenApp : devices?.tokenPWA)?.length) return [];
    const [types, chosen] = await Promise.all([
      this.cloud.getFirebaseCollection<PushTypeConfig>('pushTransactionalConfig').documents(),
      this.choices.document(formatUserId(customer)),
    ]);
    return types
      .filter(({ data }) => data.enabled)
      .map(({ data: { typeId, name } }) => ({
        typeId,
        name,
        status: chosen?.configurations.find((one) => one.typeId === typeId)?.enabled ?? true,
      }));
  }

  async save(choices: readonly NotificationChoice[]): Promise<void> {
    const customer = getUserInfo()!;
    const id = formatUserId(customer);
    const held = await this.choices.document(id);
    const others = held?.configurations.filter(({ typeId }) => !choices.some((one) => one.typeId === typeId));
    const configurations = [
      ...(others ?? []),
      ...choices.map(({ typeId, status }) => ({ typeId, enabled: status })),
    ];
    if (held) return this.choices.update(id, { configurations, updatedAt: SERVER_TIME });
    const times = { createdAt: SERVER_TIME, updatedAt: SERVER_TIME };
    return this.choices.set(id, { ...customer, ...times, configurations });
  }
}
