import { Component, inject, signal } from '@angular/core';
import type { CardProduct } from '@app/core/data/credit-products';
import { ProductService } from '@app/core/data/product-service';
import { UserService } from '@app/core/data/user-service';
import { AuthService } from '@app/core/session/auth-service';
import { ZelmarCardButtonShowComponent } from '@app/home/dashboard/zelmar-card-button-show-component';
import { DatacardService } from '@app/products/card-data/datacard-service';
import { ZelmarCardComponent } from '@app/shared/product-card/zelmar-card-component';

@Component({
  imports: [ZelmarCardButtonShowComponent, ZelmarCardComponent],
  template: `
    @if (card(); as shown) {
      <app-zelmar-card class="kit-card" icon="credit-card" name="Tarjeta de Crédito">
        <app-zelmar-card-button-show action [cardDetails]="shown" />
      </app-zelmar-card>
    } @else {
      <p>Ingresa a la app en esta pestaña para ver los datos de tu tarjeta.</p>
    }
  `,
  styles: '.kit-card { max-width: 252px; }',
})
export class CardDataPiece {
  private readonly user = inject(UserService);
  private readonly products = inject(ProductService);
  private readonly datacard = inject(DatacardService);

  protected readonly card = signal<CardProduct | undefined>(undefined);

  constructor() {
    if (inject(AuthService).isAuthenticated()) void this.load();
  }

  private async load(): Promise<void> {
    const { customerId } = await this.user.getUserInformation();
    const { accounts } = await this.products.getAuthenticatedConsolidatedProductsWebPwa({ customerId });
    const [card] = accounts[0].products;
    await this.datacard.checkVisualizationActivate(card.keyCard);
    this.card.set(card);
  }
}
