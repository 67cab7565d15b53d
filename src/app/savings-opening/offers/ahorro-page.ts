import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { countVisits } from '@app/core/data/count-visits';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { settings } from '@settings';
import { OfferListComponent } from './offer-list-component';

/** The savings accounts that a customer may open from here. */
@Component({
  selector: 'app-ahorro',
  imports: [GlobalHeaderComponent, IonContent, OfferListComponent],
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
        <app-offer-list [visit]="visits()" />
        <a class="link i-whatsapp-card_2" target="_blank" rel="noopener noreferrer" [href]="chat">
          Otras consultas / Cerrar cta. de ahorros
        </a>
      </div>
    </ion-content>
  `,
  styles: `
    p {
      display: flex;
      align-items: center;
      gap: var(--space-2);
      color: var(--color-text);
    }
    .type-heading {
      color: var(--color-ink);
    }
    .link {
      align-self: center;
    }
    @media (min-width: 769px) {
      .link {
        align-self: start;
      }
    }
  `,
})
export class AhorroPage {
  protected readonly visits = countVisits();
  protected readonly chat = settings.PUBLIC_CONTACTS.CHAT_URL;
}
