import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { countVisits } from '@app/core/data/count-visits';
import { navigationState } from '@app/core/utils/navigation-state';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { OfferListComponent } from './offer-list-component';

/** Some of the savings accounts: the page before says which, by their codes. */
@Component({
  selector: 'app-account-offers',
  imports: [GlobalHeaderComponent, IonContent, OfferListComponent],
  template: `
    <app-global-header title="¡Abre tu cuenta hoy!" />
    <ion-content>
      <div class="page">
        <h1 class="page-title">¡Abre tu cuenta hoy!</h1>
        <p>Escoge el tipo de cuenta que más se acomode a tus necesidades.</p>
        <app-offer-list [codes]="codes" [visit]="visits()" />
      </div>
    </ion-content>
  `,
  styles: 'p { color: var(--color-text); }',
})
export class AccountOffersPage {
  protected readonly visits = countVisits();
  /** A list that the browser's history has kept as a record. */
  protected readonly codes = Object.values(navigationState<Record<number, unknown>>()!).filter(
    (code): code is string => typeof code === 'string',
  );
}
