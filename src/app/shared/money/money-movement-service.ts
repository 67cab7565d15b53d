import { inject, Service } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { firstValueFrom, from, timeout } from 'rxjs';
import { AppConstants } from '@app/core/constants/app-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
import { ObserverService } from '@app/core/data/observer-service';
import type { MappedHttpError } from '@app/core/http/error-interceptor';
import { MONEY_IN_DOUBT_KEY } from '@app/core/session/session-keys';
import { TRANSFER_CHECK_BALANCE_ERROR_MODAL } from '@app/shared/modal/messages/transfer-messages';
import { ModalService } from '@app/shared/modal/modal-service';

/** Sees to it that nobody pays twice because they did not learn whether their money has moved. */
@Service()
export class MoneyMovementService {
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly observer = inject(ObserverService);

  /**
   * Hands the bank's answer on, or fails after a minute without one. Home asks for new balances from now on, and again
   * whenever the answer is there.
   */
  async follow<Answer>(movement: Promise<Answer>): Promise<Answer> {
    const renewBalances = () => this.observer.changeValue(true);
    renewBalances();
    movement.then(renewBalances, renewBalances);
    sessionStorage.setItem(MONEY_IN_DOUBT_KEY, 'true');
    try {
      const answer = await firstValueFrom(from(movement).pipe(timeout(AppConstants.ONE_MINUTE_MS)));
      sessionStorage.removeItem(MONEY_IN_DOUBT_KEY);
      return answer;
    } catch (failure) {
      // A page that is being reloaded sees its requests fail, too. The doubt must outlive it.
      if ((failure as MappedHttpError).status) sessionStorage.removeItem(MONEY_IN_DOUBT_KEY);
      throw failure;
    }
  }

  /** For the first page after a reload. */
  resolveDoubt(): void {
    if (sessionStorage.getItem(MONEY_IN_DOUBT_KEY)) void this.adviseToCheckBalance();
  }

  /** There is no second try, not even by the browser's back button: home shows what became of the money. */
  async adviseToCheckBalance(): Promise<void> {
    await this.modals.open(TRANSFER_CHECK_BALANCE_ERROR_MODAL, { backdropDismiss: false });
    sessionStorage.removeItem(MONEY_IN_DOUBT_KEY);
    await this.navigation.navigateRoot(`/${RouteConstants.HOME}`, { replaceUrl: true });
  }
}
