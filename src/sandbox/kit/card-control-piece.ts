import { Component, inject, signal } from '@angular/core';
import { type CardButtonData, listCards } from '@app/card-control/on-off/card-button-data';
import { OnOffCardsDetailsComponent } from '@app/card-control/on-off/on-off-cards-details-component';
import { ProductService } from '@app/core/data/product-service';
import { UserService } from '@app/core/data/user-service';
import { AuthService } from '@app/core/session/auth-service';

@Component({
  imports: [OnOffCardsDetailsComponent],
  template: `
    @if (card(); as shown) {
      <app-on-off-cards-details [card]="shown" />
    } @else {
      <p>Ingresa a la app en esta pestaña para apagar y encender tu tarjeta.</p>
    }
  `,
})
export class CardControlPiece {
  private readonly user = inject(UserService);
  private readonly products = inject(ProductService);

  protected readonly card = signal<CardButtonData | undefined>(undefined);

  constructor() {
    if (inject(AuthService).isAuthenticated()) void this.load();
  }

  private async load(): Promise<void> {
    const { customerId } = await this.user.getUserInformation();
    const products = await this.products.getAuthenticatedConsolidatedProductsWebPwa({ customerId });
    this.card.set(listCards(products)[0]);
  }
}
