import { inject, Service } from '@angular/core';
import { StorageService } from '@app/core/phone/storage-service';
import type { Person } from '@app/core/session/person';
import { StorageKeys } from '@app/core/session/session-keys';
import { capitalizeWords } from '@app/core/utils/texts';

export interface SavedUser extends Person {
  name: string;
}

const { DOCUMENT_TYPE, DOCUMENT_NUMBER, USER_NAME } = StorageKeys;

/** Who signed in last on this device: the login page greets them, and asks for their password alone. */
@Service()
export class SavedUserService {
  private readonly storage = inject(StorageService);

  async getUserInfo(): Promise<SavedUser | undefined> {
    const keys = [DOCUMENT_TYPE, DOCUMENT_NUMBER, USER_NAME];
    const [documentType, documentNumber, name] = await Promise.all(
      keys.map((key) => this.storage.get<string>(key)),
    );
    if (!documentType || !documentNumber || !name) return undefined;
    return { documentType, documentNumber, name: capitalizeWords(name) };
  }

  async saveUserInfo({ documentType, documentNumber }: Person, names: string): Promise<void> {
    await this.storage.set(DOCUMENT_TYPE, documentType);
    await this.storage.set(DOCUMENT_NUMBER, documentNumber);
    await this.storage.set(USER_NAME, names);
  }

  async clearUserInfo(): Promise<void> {
    await Promise.all([DOCUMENT_TYPE, DOCUMENT_NUMBER, USER_NAME].map((key) => this.storage.remove(key)));
  }
}
