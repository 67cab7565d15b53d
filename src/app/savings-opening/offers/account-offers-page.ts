import { Component, inject, resource } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { navigationState } from '@app/core/utils/navigation-state';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { CardImageComponent } from './card-image-component';
import { OfferedAccountsService } from './offered-accounts-service';

/** Some of the savings accounts: the page before says which, by their codes. */
@Component({
  selector: 'app-account-offers',
  imports: [CardImageComponent, GlobalHeaderComponent, IonContent, RetryComponent, ZelmarLoaderComponent],
  template: `
    <app-global-header title="¡Abre tu cuenta hoy!" />
    <ion-content>
      <div class="page">
        <h1 class="page-title">¡Abre tu cuenta hoy!</h1>
        <p>Escoge el tipo de cuenta que más se acomode a tus necesidades.</p>
        @if (offers.isLoading()) {
          <app-zelmar-loader size="big" />
        } @else if (offers.error()) {
          <app-retry what="las ofertas" (retry)="offers.reload()" />
        } @else {
          <div class="offers">
            @for (offer of offers.value(); track offer.opening.accountCode) {
              <app-card-image [cardInfo]="offer" />
            }
          </div>
        }
      </div>
    </ion-content>
  `,
  styleUrl: './offers.scss',
})
export class AccountOffersPage {
  private readonly accounts = inject(OfferedAccountsService);
  private readonly codes = Object.values(navigationState<Record<number, string>>() ?? {}).filter(
    (code) => typeof code === 'string',
  );

  protected readonly offers = resource({ loader: () => this.accounts.getOffers(this.codes) });
}
