import type { AuthenticateOptions, BiometryErrorType } from '@aparajita/capacitor-biometric-auth';
import { isNative } from './platform';

/** Shows the phone's fingerprint or face dialog. Answers why the customer did not pass, or nothing when they did. */
export async function authenticate(
  options: AuthenticateOptions,
): Promise<`${BiometryErrorType}` | undefined> {
  if (!isNative()) return 'biometryNotAvailable';
  try {
    const { BiometricAuth } = await import('@aparajita/capacitor-biometric-auth');
    await BiometricAuth.authenticate({ cancelTitle: 'Cancelar', ...options });
    return undefined;
  } catch (failure) {
    return (failure as { code?: BiometryErrorType }).code ?? 'biometryNotAvailable';
  }
}
