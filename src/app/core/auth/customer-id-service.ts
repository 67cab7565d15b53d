import { inject, Service } from '@angular/core';
import { UserService } from '@app/core/data/user-service';
import { formatUserId } from '@app/core/session/person';
import { findUserId } from '@app/core/session/session-values';
import { SavedUserService } from './saved-user-service';

/** The bank's number for the signed-in customer, which it wants to hear before it lists their cards. */
@Service()
export class CustomerIdService {
  private readonly users = inject(UserService);
  private readonly savedUsers = inject(SavedUserService);

  /** A device that has greeted the customer knows it without the bank. */
  async getCustomerId(): Promise<string> {
    const greeted = await this.savedUsers.getUserInfo();
    const isSignedIn = !!greeted && formatUserId(greeted) === findUserId();
    return (isSignedIn && greeted.customerId) || (await this.users.getUserInformation()).customerId;
  }
}
