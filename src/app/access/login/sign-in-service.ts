import { inject, Service } from '@angular/core';
import { AcousticService } from '@app/core/cloud/acoustic-service';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { type LoginError, LoginResultCode } from '@app/core/http/login-error-messages';
import { DeviceService } from '@app/core/phone/device-service';
import { isNative } from '@app/core/phone/platform';
import { AuthService } from '@app/core/session/auth-service';
import { LoginService } from '@app/core/session/login-service';
import type { SignInCredentials } from '@app/core/session/session-token';

/** Signs a customer in from the login page, in place of the session that they may have elsewhere. */
@Service()
export class SignInService {
  private readonly auth = inject(AuthService);
  private readonly loginService = inject(LoginService);
  private readonly device = inject(DeviceService);
  private readonly cloud = inject(FirebaseService);
  private readonly acoustic = inject(AcousticService);

  /** Rejects with a `LoginError`, or with something else when the bank has not judged the attempt. */
  async signIn(credentials: SignInCredentials): Promise<void> {
    try {
      await this.connect(credentials);
    } catch (failure) {
      const refreshToken = readOtherSession(failure as LoginError | undefined);
      if (!refreshToken) throw failure;
      await this.auth.revokeOtherSession(refreshToken).catch(() => {
        throw failure;
      });
      await this.connect(credentials, true);
    }
  }

  private async connect(credentials: SignInCredentials, takesOver = false): Promise<void> {
    const [identifier, acousticInfo, monitorInputFront] = await Promise.all([
      this.loginService.getDeviceId(),
      this.maybeEIAcoustic(credentials, takesOver),
      this.device.getMonitorInput(),
    ]);
    await this.auth.signIn({ ...credentials, acousticInfo, monitorInputFront }, identifier);
  }

  /** How the push vendor knows this phone, and whether the bank should tell it whose phone that is. */
  private async maybeEIAcoustic({ documentType, documentNumber }: SignInCredentials, takesOver: boolean) {
    const unknown = { muId: null, channelId: null, isNative: isNative(), callEstablishIdentity: false };
    if (!isNative()) return unknown;
    try {
      if (!(await this.cloud.getOnOffAcoustic())) return unknown;
      const registration = await this.acoustic.getRegistrationDetailsPromise();
      const person = { dType: documentType, dNumber: documentNumber };
      return {
        muId: registration.userId,
        channelId: registration.channelId,
        isNative: true,
        callEstablishIdentity:
          takesOver || (await this.acoustic.verifyInvokeEIAcoustic(person, registration)),
      };
    } catch (failure) {
      console.warn('Error al establecer identidad Acoustic:', failure);
      return unknown;
    }
  }
}

/** The refresh token of the customer's other session, if that is what stands in the way. */
function readOtherSession(failure?: LoginError): string | undefined {
  if (failure?.error !== LoginResultCode.ANOTHER_SESSION) return undefined;
  try {
    return JSON.parse(failure.message).refreshToken;
  } catch {
    return undefined;
  }
}
