import { inject, Service } from '@angular/core';
import { StorageService } from '@app/core/phone/storage-service';
import type { Person } from '@app/core/session/person';
import { StorageKeys } from '@app/core/session/session-keys';
import { capitalizeWords } from '@app/core/utils/texts';

export interface SavedUser extends Person {
  name: string;
  /** The bank's own number for the customer. */
  customerId?: string;
}

const { DOCUMENT_TYPE, DOCUMENT_NUMBER, USER_NAME, CUSTOMER_ID } = StorageKeys;

/** Who signed in last on this device: the login page greets them, and asks for their password alone. */
@Service()
export class SavedUserService {
  private readonly storage = inject(StorageService);

  async getUserInfo(): Promise<SavedUser | undefined> {
    const keys = [DOCUMENT_TYPE, DOCUMENT_NUMBER, USER_NAME, CUSTOMER_ID];
    const [documentType, documentNumber, name, customerId] = await Promise.all(
      keys.map((key) => this.storage.get<string>(key)),
    );
    if (!documentType || !documentNumber || !name) return undefined;
    return { documentType, documentNumber, name: capitalizeWords(name), customerId };
  }

  async saveUserInfo({ documentType, documentNumber, name, customerId }: SavedUser): Promise<void> {
    // If the app is closed in the middle, nobody is left with another customer's number.
    await this.storage.remove(CUSTOMER_ID);
    await this.storage.set(DOCUMENT_TYPE, documentType);
    await this.storage.set(DOCUMENT_NUMBER, documentNumber);
    await this.storage.set(USER_NAME, name);
    await this.storage.set(CUSTOMER_ID, customerId);
  }

  async clearUserInfo(): Promise<void> {
    await Promise.all(
      [DOCUMENT_TYPE, DOCUMENT_NUMBER, USER_NAME, CUSTOMER_ID].map((key) => this.storage.remove(key)),
    );
  }
}
