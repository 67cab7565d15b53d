import { Component, inject, resource } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { countVisits } from '@app/core/data/count-visits';
import { settings } from '@settings';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { CardImageComponent } from './card-image-component';
import { OfferedAccountsService } from './offered-accounts-service';

/** The savings accounts that a customer may open from here. */
@Component({
  selector: 'app-ahorro',
  imports: [CardImageComponent, GlobalHeaderComponent, IonContent, RetryComponent, ZelmarLoaderComponent],
  template: `
    <app-global-header title="Ahorro" />
    <ion-content>
      <div class="page">
        <h1 class="page-title">Ahorros</h1>
        <div>
          <p class="i-ahorro-card type-heading">Ofertas Cuentas de Ahorros</p>
          <p class="phones-only">
            Ahorrar se hizo mucho más facil. ¡Tu dinero siempre con muchos beneficios!
          </p>
        </div>
        @if (offers.isLoading()) {
          <app-zelmar-loader size="big" />
        } @else if (offers.error()) {
          <app-retry what="las ofertas" (retry)="offers.reload()" />
        } @else {
          <div class="offers">
            @for (offer of offers.value(); track offer.opening.accountCode) {
              <app-card-image [cardInfo]="offer" />
            } @empty {
              <p>Por ahora no hay cuentas que puedas abrir en línea.</p>
            }
          </div>
        }
        <a class="link i-whatsapp-card_2" target="_blank" rel="noopener noreferrer" [href]="chat">
          Otras consultas / Cerrar cta. de ahorros
        </a>
      </div>
    </ion-content>
  `,
  styleUrl: './offers.scss',
})
export class AhorroPage {
  private readonly accounts = inject(OfferedAccountsService);

  protected readonly offers = resource({ params: countVisits(), loader: () => this.accounts.getOffers() });
  protected readonly chat = settings.PUBLIC_CONTACTS.CHAT_URL;
}
