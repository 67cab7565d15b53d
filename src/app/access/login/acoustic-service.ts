import { inject, Service } from '@angular/core';
import { registerPlugin } from '@capacitor/core';
import { SERVER_TIME } from '@app/core/cloud/cloud-backend';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { getAppVersion } from '@app/core/phone/app-store';
import { PushService } from '@app/core/phone/push-service';
import { formatUserId, type Person } from '@app/core/session/person';

/** How the push vendor knows this phone. */
export interface AcousticRegistration {
  userId: string;
  channelId: string;
}

const AcousticPush = registerPlugin<{ getRegistrationDetails(): Promise<Partial<AcousticRegistration>> }>(
  'AcousticPush',
);

/** The vendor that sends the bank's campaigns to phones. */
@Service()
export class AcousticService {
  private readonly push = inject(PushService);
  private readonly identities = inject(FirebaseService).getFirebaseCollection('notificationTokensAcoustic');

  async getRegistrationDetailsPromise(): Promise<AcousticRegistration> {
    const { userId, channelId } = await AcousticPush.getRegistrationDetails();
    if (!userId || !channelId) throw new Error('Not yet registered, no user/channel');
    return { userId, channelId };
  }

  /**
   * Whether the bank should tell the vendor whose phone this is. Not when the vendor's id belongs to another customer,
   * when messages are switched off, or when anything fails.
   */
  async verifyInvokeEIAcoustic(
    person: Person,
    { userId }: Pick<AcousticRegistration, 'userId'>,
  ): Promise<boolean> {
    try {
      const id = formatUserId(person);
      const [known, holders, hasPermission] = await Promise.all([
        this.identities.document(id),
        this.identities.where('userId', '==', userId).documents(),
        this.push.hasPermission(),
      ]);
      const isTaken = holders.some((holder) => holder.id !== id);
      return hasPermission && !isTaken && known?.['userId'] !== userId;
    } catch (failure) {
      console.error('Error en verificación de Acoustic Identity:', failure);
      return false;
    }
  }

  /** Notes that the bank has told the vendor. Nobody waits for it: without the note, it tells the vendor again. */
  async setDocumentNTA(
    { documentType, documentNumber }: Person,
    { userId }: Pick<AcousticRegistration, 'userId'>,
  ): Promise<void> {
    try {
      const id = formatUserId({ documentType, documentNumber });
      const [known, phone, currentVersion] = await Promise.all([
        this.identities.document(id),
        this.push.describePhone(),
        getAppVersion(),
      ]);
      const entry = {
        createAt: new Date(),
        documentNumber,
        userId,
        ...phone,
        currentVersion,
      };
      const changes = { userId, updatedAt: SERVER_TIME, history: [...(known?.['history'] ?? []), entry] };
      const person = { documentType, documentNumber, createdAt: SERVER_TIME };
      await (known
        ? this.identities.update(id, changes)
        : this.identities.set(id, { ...person, ...changes }));
    } catch (failure) {
      console.warn('The push vendor was told, but it is not on record', failure);
    }
  }
}
