import { inject, Service } from '@angular/core';
import { fromEvent, merge, startWith } from 'rxjs';
import { appResumed } from '@app/core/phone/app-lifecycle';
import { isNative } from '@app/core/phone/platform';
import { PushService } from '@app/core/phone/push-service';
import { StorageService } from '@app/core/phone/storage-service';
import { formatUserId, type Person } from '@app/core/session/person';
import { StorageKeys } from '@app/core/session/session-keys';
import { SERVER_TIME } from './cloud-backend';
import { FirebaseService } from './firebase-service';
import type { NotificationTokenDoc } from './push-records';

const { PHONE_OWNER, PHONE_RECORDS } = StorageKeys;

/**
 * Whose messages reach this phone: those of every customer whose record names it, on the lock screen too. So the phone
 * notes whose records may do so, and takes itself off all but its owner's, until the cloud has answered. Where a
 * customer approves transactions is another matter: their Kelvo stays on this phone, whoever signs in.
 */
@Service()
export class PhoneOwnerService {
  private readonly storage = inject(StorageService);
  private readonly push = inject(PushService);
  private readonly records =
    inject(FirebaseService).getFirebaseCollection<NotificationTokenDoc>('notificationTokens');

  /** Calls go one after the other: they read, then write, the same notes and records. */
  private turn: Promise<void> = Promise.resolve();

  constructor() {
    if (!isNative()) return;
    merge(appResumed, fromEvent(window, 'online'))
      .pipe(startWith(undefined))
      .subscribe(() => this.release());
  }

  /** To be called before the customer's record names this phone. */
  async passTo(customer: Person): Promise<void> {
    const id = formatUserId(customer);
    await this.storage.set(PHONE_OWNER, id);
    await this.release(id);
  }

  /** `name` writes this phone into the customer's record: not when somebody else has it by now. */
  register(customer: Person, name: () => Promise<void>): Promise<void> {
    return this.inTurn(async () => {
      if ((await this.storage.get(PHONE_OWNER)) === formatUserId(customer)) await name();
    });
  }

  /** Nobody's messages belong here until the next sign-in. */
  async takeFrom(customer: Person): Promise<void> {
    await this.storage.remove(PHONE_OWNER);
    await this.release(formatUserId(customer));
  }

  /** Never fails. `named` joins those whose records may name this phone. */
  private release(named?: string): Promise<void> {
    return this.inTurn(() => this.takeOffRecords(named)).catch((failure) =>
      console.warn('This phone does not know whose records name it', failure),
    );
  }

  private inTurn(work: () => Promise<void>): Promise<void> {
    const done = this.turn.then(work);
    this.turn = done.catch(() => undefined);
    return done;
  }

  private async takeOffRecords(named?: string): Promise<void> {
    const owner = await this.storage.get<string>(PHONE_OWNER);
    const noted = new Set(await this.storage.get<string[]>(PHONE_RECORDS));
    if (named) await this.storage.set(PHONE_RECORDS, [...noted.add(named)]);
    for (const id of noted) {
      if (id === owner) continue;
      try {
        await this.takeOff(id);
        noted.delete(id);
        await this.storage.set(PHONE_RECORDS, [...noted]);
      } catch (failure) {
        // Tried again later. The others need not wait for it.
        console.warn("This phone may still get a former customer's messages", failure);
      }
    }
  }

  private async takeOff(id: string): Promise<void> {
    const [record, phone] = await Promise.all([this.records.document(id), this.push.describePhone()]);
    const devices = record?.tokenApp ?? [];
    const tokenApp = devices.filter((device) => device.id !== phone.id);
    if (tokenApp.length < devices.length) {
      await this.records.update(id, { tokenApp, updatedAt: SERVER_TIME });
    }
  }
}
