import { inject, Service } from '@angular/core';
import { StorageService } from '@app/core/phone/storage-service';

/** What this phone has answered. Of an approval whose answer was lost, nobody knows whether it counts. */
export type GivenAnswer = 'authorized' | 'rejected' | 'unknown';

interface ApprovalRecord {
  /** Wrong PINs so far. */
  tried: number;
  answer?: GivenAnswer;
}

/** Device-store key: a record for each of the last transactions. */
const KEY = 'kelvoApprovals';
/** Older transactions have long expired at the bank. */
const KEPT = 20;

/** Knows a transaction again whose notification is opened once more, be it after a restart of the app. */
@Service()
export class ApprovalMemory {
  private readonly storage = inject(StorageService);

  async find(uuidTransaction: string): Promise<ApprovalRecord> {
    return (await this.read())[uuidTransaction] ?? { tried: 0 };
  }

  async note(uuidTransaction: string, changes: Partial<ApprovalRecord>): Promise<void> {
    const { [uuidTransaction]: known = { tried: 0 }, ...others } = await this.read();
    const last = [...Object.entries(others), [uuidTransaction, { ...known, ...changes }]].slice(-KEPT);
    await this.storage.set(KEY, Object.fromEntries(last));
  }

  private async read(): Promise<Partial<Record<string, ApprovalRecord>>> {
    return (await this.storage.get(KEY)) ?? {};
  }
}
