import { inject, Service } from '@angular/core';
import { OpenAccountReasons, OpenAccountStorageKeys } from '@app/core/constants/open-account-steps';
import { OpenAccountService } from '@app/core/data/open-account-service';
import { keepInSession } from '@app/core/session/session-keys';

/** Notes how far a customer gets with an opening. No note that fails holds anybody up. */
@Service()
export class OpeningStepsService {
  private readonly openAccount = inject(OpenAccountService);

  begin(accountCode: string, step: string): void {
    this.reach(accountCode, step);
    this.log(OpenAccountReasons.PRE_REGISTER, step, accountCode);
  }

  /** The sign-out reports the step, too. */
  reach(accountCode: string, step: string): void {
    keepInSession(OpenAccountStorageKeys.CODE_OPEN_ACCOUNT, accountCode);
    keepInSession(OpenAccountStorageKeys.STEP_OPEN_ACCOUNT, step);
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
