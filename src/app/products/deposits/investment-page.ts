import { Component, inject, resource } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { countVisits } from '@app/core/data/count-visits';
import { watchPresence } from '@app/core/utils/presence';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { SERVICE_ERROR_RETRY_MODAL } from '@app/shared/modal/messages/product-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { AmountComponent } from '@app/shared/money/amount-component';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { DolarCurrencyPipe } from './dolar-currency-pipe';
import { InvestDetailModalComponent } from './invest-detail-modal-component';
import { type FixedTermDeposit, InvestmentService } from './investment-service';

/** The customer's fixed-term deposits. */
@Component({
  selector: 'app-investment',
  imports: [
    AmountComponent,
    DolarCurrencyPipe,
    GlobalHeaderComponent,
    IonContent,
    PrivateDirective,
    RetryComponent,
    ZelmarLoaderComponent,
  ],
  templateUrl: './investment-page.html',
  styleUrl: './investment-page.scss',
})
export class InvestmentPage {
  private readonly investments = inject(InvestmentService);
  private readonly modals = inject(ModalService);
  private readonly isShown = watchPresence();

  protected readonly deposits = resource({
    params: countVisits(),
    loader: () => this.getInvestmentList(),
  });

  protected openDetailsInvest(termsDetail: FixedTermDeposit): void {
    void this.modals.show(InvestDetailModalComponent, 'Depósito a plazo fijo', { termsDetail });
  }

  private async getInvestmentList(): Promise<FixedTermDeposit[]> {
    try {
      return await this.investments.getDespositList();
    } catch (failure) {
      if (this.isShown()) void this.showErrorModal();
      throw failure;
    }
  }

  private async showErrorModal(): Promise<void> {
    const answer = await this.modals.open(SERVICE_ERROR_RETRY_MODAL);
    if (answer === AppConstants.MODAL_SECONDARY_PRESSED) this.deposits.reload();
  }
}
