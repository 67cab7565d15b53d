import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { RouteConstants } from '@app/core/constants/route-constants';
import { StorageService } from '@app/core/phone/storage-service';
import { StorageKeys } from '@app/core/session/session-keys';
import { AuthService } from './auth-service';

/** Why a session ended without the customer's doing. The login page tells them. */
const notices = [StorageKeys.INACTIVITY_CLOSED_SESSION, StorageKeys.FORCE_CLOSED_SESSION] as const;

/** The one way out of the signed-in area, for every page and every reason. */
@Service()
export class SignOutService {
  private readonly auth = inject(AuthService);
  private readonly router = inject(Router);
  private readonly storage = inject(StorageService);
  private question?: () => Promise<boolean>;

  /**
   * For a page that asks before it is left. Its answer false keeps the customer there. Only one page of the app can ask: a
   * second one would take its place.
   */
  askFirst(question: () => Promise<boolean>): void {
    this.question = question;
  }

  /** Before a sign-out that the customer wishes. */
  async mayLeave(): Promise<boolean> {
    // What can't be asked keeps nobody in.
    return (await this.question?.().catch(() => true)) ?? true;
  }

  /** Always ends on the login page. */
  async signOut(reason?: (typeof notices)[number]): Promise<void> {
    this.endSession(reason);
    await this.router.navigateByUrl(`/${RouteConstants.LOGIN}`, { replaceUrl: true });
  }

  /** Stays on the page that is open. When several reasons come at once, the first one counts. */
  endSession(reason?: (typeof notices)[number]): void {
    if (this.auth.currentToken) {
      for (const notice of notices) {
        void (notice === reason ? this.storage.set(notice, true) : this.storage.remove(notice));
      }
    }
    this.question = undefined;
    this.auth.signOut();
  }
}
