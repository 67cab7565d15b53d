import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { AppConstants } from '@app/core/constants/app-constants';
import { BrandComponent } from '@app/shared/brand/brand-component';

/** All that the app shows while the bank is in maintenance, or can't be reached when the app starts. */
@Component({
  selector: 'app-maintenance',
  imports: [BrandComponent, IonContent],
  templateUrl: './maintenance-page.html',
  styleUrl: './maintenance-page.scss',
})
export class MaintenancePage {
  protected readonly paymentsUrl = AppConstants.PUBLIC_PAYMENTS_LOGIN_URL;

  protected goToPublicSite(): void {
    window.open(AppConstants.BANK_SITE_URL, '_self');
  }
}
