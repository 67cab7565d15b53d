import type { AuthenticateOptions, BiometryErrorType } from '@aparajita/capacitor-biometric-auth';
import { isNative, isNativePlatform } from './platform';

/** Shows the phone's fingerprint or face dialog. Answers why the customer did not pass, or nothing when they did. */
export async function authenticate(
  options: AuthenticateOptions,
): Promise<`${BiometryErrorType}` | undefined> {
  if (!isNative()) return 'biometryNotAvailable';
  try {
    const { AndroidBiometryStrength, BiometricAuth } = await import('@aparajita/capacitor-biometric-auth');
    // An iPhone shows no title, and gives a reason in English where the app has none.
    const reason = isNativePlatform('ios') ? options.androidTitle : undefined;
    await BiometricAuth.authenticate({
      cancelTitle: 'Cancelar',
      reason,
      // A face before a plain camera may be a picture.
      androidBiometryStrength: AndroidBiometryStrength.strong,
      ...options,
    });
    return undefined;
  } catch (failure) {
    return (failure as { code?: BiometryErrorType }).code ?? 'biometryNotAvailable';
  }
}
