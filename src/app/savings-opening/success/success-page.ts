import { Component, inject, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { appStores } from '@app/core/constants/app-stores';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { SavingsService } from '@app/core/data/savings-service';
import { isNative } from '@app/core/phone/platform';
import { navigationState } from '@app/core/utils/navigation-state';
import { CciComponent } from '@app/shared/accounts/cci-component';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { AccountSuccessTexts } from '../account-names';
import type { OpenAccountNavState } from '../opening';

/** The new account, and what it can be used for. */
@Component({
  selector: 'app-success',
  imports: [
    BusyDirective,
    CciComponent,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
    PrivateDirective,
    RouterLink,
  ],
  templateUrl: './success-page.html',
  styleUrl: './success-page.scss',
})
export class SuccessPage {
  private readonly navigation = inject(NavController);
  private readonly savings = inject(SavingsService);

  private readonly opening = navigationState<OpenAccountNavState>()!;
  protected readonly texts = AccountSuccessTexts[this.opening.accountCode];
  protected readonly email = this.opening.responseDataClient.dataClient.email;
  protected readonly account = this.opening.registerAccountOutput!;
  protected readonly branches = `/${HomeRoutes.ZELMAR_AGENCIES}`;
  protected readonly native = isNative();
  protected readonly stores = appStores;
  /** This phone's own. */
  protected readonly store = /android/i.test(navigator.userAgent)
    ? AppConstants.PLAY_STORE_APP_URL
    : /iPad|iPhone|iPod/.test(navigator.userAgent) && AppConstants.APP_STORE_APP_URL;

  protected readonly isRedirecting = signal(false);

  protected async goToAccountDetail(): Promise<void> {
    this.isRedirecting.set(true);
    const accounts = await this.savings.getDetailPassivesSaving(true).catch(() => []);
    const opened = accounts.find(({ account }) => account === this.account.accountNumber);
    if (!opened) return this.goHome();
    await this.navigation.navigateRoot(`/${HomeRoutes.SAVING_ACCOUNTS}`, {
      state: { ...opened, type: AppConstants.SAVING_TYPE },
      replaceUrl: true,
    });
  }

  protected async goHome(): Promise<void> {
    await this.navigation.navigateRoot('/home', { replaceUrl: true });
  }
}
