import { inject, Service } from '@angular/core';
import type { Person } from '@app/core/session/person';
import { StorageKeys } from '@app/core/session/session-keys';
import type { HashedPassword, SignInCredentials } from '@app/core/session/session-token';
import { authenticate } from './biometric-check';
import { isNative } from './platform';
import { StorageService } from './storage-service';

interface StoredAccount extends Person {
  /** The keypad of the password's codes. Absent while none are kept. */
  keyboardId?: string;
}

const ACCOUNT = 'account';
const HASH_CODES = 'account.hashCodes';

/**
 * The phone's secure store. It keeps the last password sign-in, so that a fingerprint or a face can repeat it.
 * A browser has none: there, nothing is kept.
 */
@Service()
export class AccountManagerService {
  private readonly storage = inject(StorageService);

  /** Whoever allowed the fingerprint did so for their own sign-in: the next customer is asked again. */
  async registerAccount(
    documentType: string,
    documentNumber: string,
    { keyboardId, hashCodes }: HashedPassword,
  ): Promise<void> {
    const kept = await this.getAccount();
    if (kept?.documentNumber !== documentNumber) await this.storage.remove(StorageKeys.BIOMETRIC_ENABLED);
    const store = await openStore();
    await store?.SecureStorage.set(HASH_CODES, hashCodes);
    await store?.SecureStorage.set(ACCOUNT, { documentType, documentNumber, keyboardId });
  }

  /** Whose sign-in is kept. */
  async getAccount(): Promise<StoredAccount | null> {
    try {
      const store = await openStore();
      return ((await store?.SecureStorage.get(ACCOUNT)) ?? null) as StoredAccount | null;
    } catch {
      return null;
    }
  }

  /**
   * Asks for the fingerprint or the face, and only then reads the password's codes. Answers what the customer
   * signs in with, or null when they did not pass; rejects when nothing usable is stored.
   */
  async unlock(): Promise<SignInCredentials | null> {
    const failure = await authenticate({
      androidTitle: "Ingresa a 'Riraz Zelmar'",
      reason: 'Usa el sensor',
      iosFallbackTitle: 'Usar PIN',
    });
    if (failure) return null;
    const store = await openStore();
    const account = await this.getAccount();
    const hashCodes = (await store?.SecureStorage.get(HASH_CODES)) as string[] | null | undefined;
    if (!account?.keyboardId || !hashCodes) throw new Error('No sign-in is stored on this phone');
    const { keyboardId, ...customer } = account;
    return { ...customer, password6: { keyboardId, hashCodes } };
  }

  /**
   * Drops a password that is no longer good. The customer's permission stays, and counts for the next one they type.
   * Answers how to take it back, until somebody has signed in.
   */
  async forgetPassword(documentNumber: string): Promise<() => Promise<void>> {
    const account = await this.getAccount();
    if (!account?.keyboardId || account.documentNumber !== documentNumber) return async () => undefined;
    const store = await openStore();
    const hashCodes = (await store?.SecureStorage.get(HASH_CODES)) as string[];
    await store?.SecureStorage.set(ACCOUNT, { documentType: account.documentType, documentNumber });
    await store?.SecureStorage.remove(HASH_CODES);
    return async () => {
      const current = await this.getAccount();
      if (current?.keyboardId || current?.documentNumber !== documentNumber) return;
      await store?.SecureStorage.set(HASH_CODES, hashCodes);
      await store?.SecureStorage.set(ACCOUNT, { ...account });
    };
  }

  async unregister(): Promise<void> {
    const store = await openStore();
    await store?.SecureStorage.remove(HASH_CODES);
    await store?.SecureStorage.remove(ACCOUNT);
  }
}

/** Answers the plugin's module: a plugin itself must never come out of a promise, which would call its "then". */
async function openStore() {
  if (!isNative()) return undefined;
  const store = await import('@aparajita/capacitor-secure-storage');
  // Otherwise an iPhone's backups would carry the sign-in to other phones.
  await store.SecureStorage.setDefaultKeychainAccess(store.KeychainAccess.whenUnlockedThisDeviceOnly);
  return store;
}
