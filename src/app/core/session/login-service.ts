import { inject, Service } from '@angular/core';
import { DeviceService, type TokenizedKeyboard } from '@app/core/phone/device-service';
import { AuthService } from './auth-service';
import { StorageKeys } from './session-keys';
import type { DeviceIdentifier, HashedPassword } from './session-token';
import { StorageService } from './storage-service';

@Service()
export class LoginService {
  private readonly auth = inject(AuthService);
  private readonly device = inject(DeviceService);
  private readonly storage = inject(StorageService);

  async simpleLogin(documentType: string, documentNumber: string, password: string): Promise<void> {
    const identifier = await this.generateDeviceId();
    if (identifier === null) throw new Error('This device has no identifier');
    const keypad = await this.device.getTokenizedKeyboard(identifier);
    const password6 = hashPassword(password, keypad);
    await this.auth.signIn({ documentType, documentNumber, password6 }, identifier);
  }

  /** The identifier under which the bank knows this device, or null when it can't be had now. */
  async generateDeviceId(force = false): Promise<DeviceIdentifier | null> {
    try {
      const saved = await this.storage.get<DeviceIdentifier>(StorageKeys.SAVED_IDENTIFIER);
      if (saved !== undefined && !force) return saved;
      const created = await this.device.createIdentifier();
      void this.storage.set(StorageKeys.SAVED_IDENTIFIER, created);
      return created;
    } catch {
      return null;
    }
  }
}

/** Replaces each digit by its code on the keypad: the digits themselves never leave the device. */
export function hashPassword(password: string, keypad: TokenizedKeyboard): HashedPassword {
  const hashCodes = [...password].map((digit) => {
    const key = keypad.keys.find(({ numericalValue }) => numericalValue === Number(digit));
    if (!key) throw new Error('The keypad lacks a digit');
    return key.hashCode;
  });
  return { keyboardId: keypad.id, hashCodes };
}
