import { inject, Service } from '@angular/core';
import { SavedUserService } from '@app/core/auth/saved-user-service';
import { AccountManagerService } from '@app/core/phone/account-manager-service';
import type { Person } from '@app/core/session/person';

/** What this device keeps of the last sign-in, to make the next one easier. */
@Service()
export class LastSignInService {
  private readonly savedUsers = inject(SavedUserService);
  private readonly accounts = inject(AccountManagerService);

  /** All that a new password of this person makes wrong. Answers how to take that back, until somebody has signed in. */
  async forget({ documentNumber }: Person): Promise<() => Promise<void>> {
    // The login page would greet whoever was here last, and take the password for a wrong one of theirs.
    const greeted = await this.savedUsers.getUserInfo();
    const isAnother = !!greeted && greeted.documentNumber !== documentNumber;
    if (isAnother) await this.savedUsers.clearUserInfo();
    // The fingerprint would go on repeating the old one.
    const restorePassword = await this.accounts.forgetPassword(documentNumber);
    return async () => {
      await restorePassword();
      if (isAnother && !(await this.savedUsers.getUserInfo())) await this.savedUsers.saveUserInfo(greeted);
    };
  }
}
