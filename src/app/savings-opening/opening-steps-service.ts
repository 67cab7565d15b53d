import { inject, Service } from '@angular/core';
import { OpenAccountReasons, OpenAccountStorageKeys } from '@app/core/constants/open-account-steps';
import { OpenAccountService } from '@app/core/data/open-account-service';
import { StorageService } from '@app/core/phone/storage-service';

/** Notes how far a customer gets with an opening. No note that fails holds anybody up. */
@Service()
export class OpeningStepsService {
  private readonly openAccount = inject(OpenAccountService);
  private readonly storage = inject(StorageService);

  async begin(accountCode: string, step: string): Promise<void> {
    await this.reach(accountCode, step);
    this.log(OpenAccountReasons.PRE_REGISTER, step, accountCode);
  }

  /** The sign-out reports the step, too. */
  async reach(accountCode: string, step: string): Promise<void> {
    await this.storage.set(OpenAccountStorageKeys.CODE_OPEN_ACCOUNT, accountCode);
    await this.storage.set(OpenAccountStorageKeys.STEP_OPEN_ACCOUNT, step);
  }

  cancel(accountCode: string, step: string): void {
    this.log(OpenAccountReasons.CANCELAR, step, accountCode);
  }

  private log(reasonIdentification: string, stepIdentification: string, typeAccount: string): void {
    this.openAccount
      .logOpenAccount({ reasonIdentification, stepIdentification, typeAccount })
      .catch((failure) => console.warn('Error log pasivo', failure));
  }
}
