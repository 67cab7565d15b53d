import { inject, Service } from '@angular/core';
import { DeviceService, type TokenizedKeyboard } from '@app/core/data/device-service';
import { isRefused } from '@app/core/http/refusal';
import { StorageService } from '@app/core/phone/storage-service';
import { StorageKeys } from '@app/core/session/session-keys';
import type { DeviceIdentifier, HashedPassword, SessionToken } from '@app/core/session/session-token';
import { AuthService } from './auth-service';
import { SavedUserService } from './saved-user-service';

/** Signs a customer in from anywhere but the login page, and knows by which identifier the bank knows the device. */
@Service()
export class LoginService {
  private readonly auth = inject(AuthService);
  private readonly device = inject(DeviceService);
  private readonly storage = inject(StorageService);
  private readonly savedUsers = inject(SavedUserService);
  private identifier?: Promise<DeviceIdentifier | null>;

  /**
   * Opens a session, which lasts until somebody ends it, and forgets the user whom the login page greets.
   * Rejects as `AuthService.signIn` does, with the bank's code under `error`.
   */
  async simpleLogin(documentType: string, documentNumber: string, password: string): Promise<SessionToken> {
    const password6 = hashPassword(password, await this.getTokenizedKeyboard());
    const credentials = { documentType, documentNumber, password6 };
    const token = await this.auth.signIn(credentials, await this.getDeviceId());
    await this.savedUsers.clearUserInfo();
    return token;
  }

  /** Introduces the device anew when the bank no longer knows it. */
  async getTokenizedKeyboard(): Promise<TokenizedKeyboard> {
    const identifier = await this.getDeviceId();
    const asked = this.identifier;
    try {
      return await this.device.getTokenizedKeyboard(identifier);
    } catch (failure) {
      // Nothing else about a keypad can be refused.
      if (!isRefused(failure)) throw failure;
      // Somebody else may have noticed it, too.
      if (this.identifier === asked) void this.generateDeviceId(true);
      return this.device.getTokenizedKeyboard(await this.getDeviceId());
    }
  }

  /** The device's identifier, for callers that can't go on without it. */
  async getDeviceId(): Promise<DeviceIdentifier> {
    const identifier = await this.generateDeviceId();
    if (identifier === null) throw new Error('This device has no identifier');
    return identifier;
  }

  /** The saved identifier, or with `force` a new one. Null when it can't be had now. */
  generateDeviceId(force = false): Promise<DeviceIdentifier | null> {
    if (force) this.identifier = undefined;
    this.identifier ??= this.obtainIdentifier(force).catch(() => {
      this.identifier = undefined;
      return null;
    });
    return this.identifier;
  }

  private async obtainIdentifier(force: boolean): Promise<DeviceIdentifier> {
    const saved = await this.storage.get<DeviceIdentifier>(StorageKeys.SAVED_IDENTIFIER);
    if (isIdentifier(saved) && !force) return saved;
    const created = await this.device.createIdentifier();
    if (!isIdentifier(created)) throw new Error('The answer is no identifier');
    void this.storage.set(StorageKeys.SAVED_IDENTIFIER, created);
    return created;
  }
}

function isIdentifier(value: unknown): value is DeviceIdentifier {
  return typeof value === 'number' || (typeof value === 'string' && value.trim() !== '');
}

/** Replaces each digit by its code on the keypad: the digits themselves never leave the device. */
export function hashPassword(password: string, keypad: TokenizedKeyboard): HashedPassword {
  const hashCodes = [...password].map((digit) => {
    const key = keypad.keys.find(({ numericalValue }) => numericalValue === Number(digit));
    if (!key) throw new Error('The keypad lacks a digit');
    return key.hashCode;
  });
  return { keyboardId: String(keypad.id), hashCodes };
}
