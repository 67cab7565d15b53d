import { inject, Service } from '@angular/core';
import { AuthService } from '@app/core/auth/auth-service';
import { LoginService } from '@app/core/auth/login-service';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { MonitorInputService } from '@app/core/data/monitor-input-service';
import { type LoginError, LoginResultCode } from '@app/core/http/login-errors';
import { isNative } from '@app/core/phone/platform';
import type { SignInCredentials } from '@app/core/session/session-token';
import { delay } from '@app/core/utils/waiting';
import { AcousticService } from './acoustic-service';

interface AcousticIdentity {
  muId: string | null;
  channelId: string | null;
  isNative: boolean;
  callEstablishIdentity: boolean;
}

/** The push vendor's bookkeeping is no reason to keep a customer waiting. */
const VENDOR_LIMIT_MS = 1000;

/** Signs a customer in from the login page, in place of the session that they may have elsewhere. */
@Service()
export class SignInService {
  private readonly auth = inject(AuthService);
  private readonly loginService = inject(LoginService);
  private readonly monitor = inject(MonitorInputService);
  private readonly cloud = inject(FirebaseService);
  private readonly acoustic = inject(AcousticService);

  private vendorIsOn?: Promise<boolean>;

  /** Asks beforehand what would take time when the customer has typed. */
  prepare(): void {
    if (isNative()) this.vendorIsOn = this.cloud.getOnOffAcoustic().catch(() => false);
  }

  /** Rejects with a `LoginError`, or with something else when the bank has not judged the attempt. */
  async signIn(credentials: SignInCredentials): Promise<void> {
    const [identifier, phone, monitorInputFront] = await Promise.all([
      this.loginService.getDeviceId(),
      this.maybeEIAcoustic(credentials),
      this.monitor.getMonitorInput(),
    ]);
    const connect = (acousticInfo: AcousticIdentity) =>
      this.auth.signIn({ ...credentials, acousticInfo, monitorInputFront }, identifier);
    try {
      await connect(phone);
    } catch (failure) {
      const refreshToken = readOtherSession(failure as LoginError | undefined);
      if (!refreshToken) throw failure;
      await this.auth.revokeOtherSession(refreshToken).catch(() => {
        throw failure;
      });
      await connect({ ...phone, callEstablishIdentity: !!phone.muId });
    }
    if (phone.callEstablishIdentity) {
      void this.acoustic.setDocumentNTA(credentials, { userId: phone.muId! });
    }
  }

  /** How the push vendor knows this phone, and whether the bank should tell it whose phone that is. */
  private async maybeEIAcoustic(credentials: SignInCredentials): Promise<AcousticIdentity> {
    const unknown = { muId: null, channelId: null, isNative: isNative(), callEstablishIdentity: false };
    if (!isNative()) return unknown;
    const identify = async (): Promise<AcousticIdentity> => {
      if (!(await this.vendorIsOn)) return unknown;
      const registration = await this.acoustic.getRegistrationDetailsPromise();
      return {
        muId: registration.userId,
        channelId: registration.channelId,
        isNative: true,
        callEstablishIdentity: await this.acoustic.verifyInvokeEIAcoustic(credentials, registration),
      };
    };
    try {
      return await Promise.race([identify(), delay(VENDOR_LIMIT_MS).then(() => unknown)]);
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
