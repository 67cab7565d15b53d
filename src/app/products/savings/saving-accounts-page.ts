import { Component, inject, resource, signal } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular/common';
import { AppConstants } from '@app/core/constants/app-constants';
import { countVisits } from '@app/core/data/count-visits';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { SavingsService } from '@app/core/data/savings-service';
import { isNavigationStateNew, navigationState } from '@app/core/utils/navigation-state';
import { CopyButtonComponent } from '@app/shared/copy/copy-button-component';
import { ModalService } from '@app/shared/modal/modal-service';
import { formatAmount } from '@app/shared/money/format-amount';
import { ZelmarCardComponent } from '@app/shared/product-card/zelmar-card-component';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { DetailFrameComponent } from '../detail-frame/detail-frame-component';
import { InfoLinkComponent } from '../info-link-component';
import { InfoLinkConstants } from '../info-link-constants';
import { LatestMovementsComponent } from '../latest-movements-component';
import { AccountBenefitsComponent } from './account-benefits-component';
import { ListModalComponent } from './list-modal-component';
import { describeSavingMovement } from './saving-movement';

/** A savings or severance-pay (CTS) account: its balance, its numbers, and what went in and out. */
@Component({
  selector: 'app-saving-accounts',
  imports: [
    AccountBenefitsComponent,
    CopyButtonComponent,
    DetailFrameComponent,
    InfoLinkComponent,
    LatestMovementsComponent,
    RetryComponent,
    ZelmarCardComponent,
  ],
  templateUrl: './saving-accounts-page.html',
})
export class SavingAccountsPage implements ViewWillEnter {
  private readonly modals = inject(ModalService);
  private readonly savings = inject(SavingsService);

  protected readonly account = navigationState<PassiveAccount>()!;
  /** Home hands the balance over as well; other pages leave it out, and after a reload it is an old one. */
  private readonly isBalanceKnown = isNavigationStateNew() && 'availableAmount' in this.account;
  private readonly isSaving = this.account.type === AppConstants.SAVING_TYPE;
  protected readonly generalInfoLink = InfoLinkConstants.INFO_LINK_GENERAL_ACCOUNT;

  protected readonly numbers = [`Nº ${this.account.account}`, this.account.cci && `CCI ${this.account.cci}`]
    .filter((line) => line)
    .join('\n');
  protected readonly formattedCopyText = `${this.account.productName}\n${this.numbers}`;
  protected readonly totalLabel = this.account.benefits === 'CTS' ? 'Saldo total' : 'Saldo intangible';

  protected readonly tabs = [
    { name: 'Movimientos', icon: 'i-list-pink' },
    { name: 'Beneficios', icon: 'i-gift-pink' },
  ];
  protected readonly selectedTab = signal('Movimientos');

  protected readonly visit = countVisits();

  protected readonly balance = resource({
    params: this.visit,
    loader: ({ params: visit }) => {
      const latest = this.findAccount();
      if (visit > 1 || !this.isBalanceKnown) return latest;
      // The movements may tell of a salary that came since then.
      latest
        .then((account) => visit === this.visit() && this.balance.set(account))
        .catch((failure) => console.warn('The balance stays as home has shown it', failure));
      return Promise.resolve(this.account);
    },
  });

  protected readonly movements = resource({
    params: this.visit,
    loader: async () => {
      const { account, codeCurrency } = this.account;
      const movements = await (this.isSaving
        ? this.savings.getMovementsSaving(account, codeCurrency)
        : this.savings.getMovementsCts(account, codeCurrency));
      return movements.map((movement) => describeSavingMovement(movement, this.account));
    },
  });

  ionViewWillEnter(): void {
    this.selectedTab.set('Movimientos');
  }

  protected amount(value?: number): string {
    return formatAmount(value, this.account.symbolCurrency);
  }

  protected openBenefits(): void {
    void this.modals.show(ListModalComponent, 'Tus beneficios', { account: this.account });
  }

  private async findAccount(): Promise<PassiveAccount> {
    const accounts = await (this.isSaving
      ? this.savings.getDetailPassivesSaving(true)
      : this.savings.getDetailPassivesCts(true));
    const found = accounts.find(({ account }) => account === this.account.account);
    if (!found) throw new Error('The account is not there any more');
    return found;
  }
}
