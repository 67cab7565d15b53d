import { inject, Service } from '@angular/core';
import { DigitalAuthConstants } from '@app/core/constants/digital-auth-constants';
import { StorageKeys } from '@app/core/session/session-keys';
import { AccountManagerService } from './account-manager-service';
import { authenticate } from './biometric-check';
import { isNative } from './platform';
import { StorageService } from './storage-service';

export type BiometricKind = 'face' | 'finger' | 'biometric';

const { SUCESSFUL, DISMISSED, NOT_RECOGNISED, LOCKED_OUT, UNUSABLE, NOT_NOW } =
  DigitalAuthConstants.BiometricResultCodes;

const resultCodes: Record<string, string> = {
  userCancel: DISMISSED,
  appCancel: DISMISSED,
  systemCancel: DISMISSED,
  userFallback: DISMISSED,
  biometryLockout: LOCKED_OUT,
  biometryNotAvailable: NOT_NOW,
  biometryNotEnrolled: UNUSABLE,
  passcodeNotSet: UNUSABLE,
};

/** Fingerprint and face: what the phone has, and whether the customer signs in with it. */
@Service()
export class BiometricService {
  private readonly accounts = inject(AccountManagerService);
  private readonly storage = inject(StorageService);

  /** What the customer can use now. Without a sign-in to repeat, as where the phone's secure store fails, nothing. */
  async availableHardware(): Promise<BiometricKind | null> {
    if (!(await this.isSignInKept())) return null;
    const answer = await this.availableHardwareKelvo();
    return answer === 'face' || answer === 'finger' || answer === 'biometric' ? answer : null;
  }

  /** What the phone has, or why there is nothing to use: "BIOMETRIC_NOT_ENROLLED" can be mended in the settings. */
  async availableHardwareKelvo(): Promise<
    BiometricKind | 'BIOMETRIC_NOT_ENROLLED' | 'BIOMETRIC_UNAVAILABLE'
  > {
    if (!isNative()) return 'BIOMETRIC_UNAVAILABLE';
    const { BiometricAuth, BiometryType } = await import('@aparajita/capacitor-biometric-auth');
    const { strongBiometryIsAvailable, biometryType, strongCode } = await BiometricAuth.checkBiometry();
    if (!strongBiometryIsAvailable) {
      return strongCode === 'biometryNotEnrolled' ? 'BIOMETRIC_NOT_ENROLLED' : 'BIOMETRIC_UNAVAILABLE';
    }
    if (biometryType === BiometryType.faceId) return 'face';
    return [BiometryType.touchId, BiometryType.fingerprintAuthentication].includes(biometryType)
      ? 'finger'
      : 'biometric';
  }

  /** Lets the customer confirm a transaction. Answers one of `BiometricResultCodes`. */
  async showKelvoDialog(): Promise<string> {
    const failure = await authenticate({ androidTitle: 'Autoriza con Kelvo', iosFallbackTitle: '' });
    return failure ? (resultCodes[failure] ?? NOT_RECOGNISED) : SUCESSFUL;
  }

  async isBiometricEnabled(): Promise<boolean> {
    const enabled = await this.storage.get<boolean>(StorageKeys.BIOMETRIC_ENABLED);
    return !!enabled && this.isSignInKept();
  }

  /** Whether the customer was asked already, whatever they answered. */
  async isBiometricSetUp(): Promise<boolean> {
    return (await this.storage.get(StorageKeys.BIOMETRIC_ENABLED)) !== undefined;
  }

  enableBiometricConfig(): Promise<void> {
    return this.storage.set(StorageKeys.BIOMETRIC_ENABLED, true);
  }

  disableBiometricConfig(): Promise<void> {
    return this.storage.set(StorageKeys.BIOMETRIC_ENABLED, false);
  }

  removeBiometricSetUp(): Promise<void> {
    return this.storage.remove(StorageKeys.BIOMETRIC_ENABLED);
  }

  private async isSignInKept(): Promise<boolean> {
    return !!(await this.accounts.getAccount())?.keyboardId;
  }
}
