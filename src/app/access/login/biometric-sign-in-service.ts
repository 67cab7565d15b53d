import { inject, Service } from '@angular/core';
import type { SavedUser } from '@app/core/auth/saved-user-service';
import { NotificationService } from '@app/core/cloud/notification-service';
import { AccountManagerService } from '@app/core/phone/account-manager-service';
import { BiometricService } from '@app/core/phone/biometric-service';
import type { SignInCredentials } from '@app/core/session/session-token';
import { SERVICES_UNAVAILABLE_MODAL } from '@app/shared/modal/messages/login-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { HealthCheckService } from './health-check-service';

/** Lets the fingerprint or the face repeat the last sign-in that was typed on this phone. */
@Service()
export class BiometricSignInService {
  private readonly biometrics = inject(BiometricService);
  private readonly accounts = inject(AccountManagerService);
  private readonly notifications = inject(NotificationService);
  private readonly health = inject(HealthCheckService);
  private readonly modals = inject(ModalService);

  /** Null when the customer did not pass, or when nothing usable is stored for them: then they have to type. */
  async getCredentials(user: SavedUser): Promise<SignInCredentials | null> {
    const credentials = await this.unlock(user);
    if (credentials) await this.checkBackend();
    return credentials;
  }

  /** The next password that the customer types takes its place. */
  async forgetPassword({ documentNumber }: SavedUser): Promise<void> {
    await this.accounts.forgetPassword(documentNumber);
  }

  async forget(user: SavedUser): Promise<void> {
    await this.accounts.unregister().catch(() => undefined);
    await this.biometrics.removeBiometricSetUp();
    await this.notifications.removeNotificationToken(user);
  }

  private async unlock({ documentNumber }: SavedUser): Promise<SignInCredentials | null> {
    try {
      const stored = await this.accounts.unlock();
      if (stored && stored.documentNumber !== documentNumber) throw new Error('Another customer is stored');
      return stored;
    } catch {
      await this.biometrics.disableBiometricConfig();
      return null;
    }
  }

  private async checkBackend(): Promise<void> {
    await this.health.check().catch(() => this.modals.open(SERVICES_UNAVAILABLE_MODAL));
  }
}
