/*
 * Shows the first card of the signed-in customer with its button for the card details, and opens
 * the credit line modal and the Tiramo page with fixed figures. Loading starts in the constructor
 * if the user is signed in, and the card signal switches the template from the hint to the card
 * once it is set.
 */
import { Component, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { CreditLineModalService } from '@app/authorization/credit-line/credit-line-modal-service';
import { AuthService } from '@app/core/auth/auth-service';
import type { CardProduct } from '@app/core/data/credit-products';
import { ProductService } from '@app/core/data/product-service';
import { UserService } from '@app/core/data/user-service';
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
      <button class="link" (click)="raiseLine()">Incremento de línea</button>
      <button class="link" (click)="openTiramo()">Préstamo Tiramo</button>
    } @else {
      <p>Ingresa a la app en esta pestaña para ver los datos de tu tarjeta.</p>
    }
  `,
  styles: '.kit-card { max-width: 252px; }',
})
export class CardDataPiece {
  private readonly user = inject(UserService);
  private readonly router = inject(Router);
  private readonly products = inject(ProductService);
  private readonly datacard = inject(DatacardService);
  private readonly creditLine = inject(CreditLineModalService);

  protected readonly card = signal<CardProduct | undefined>(undefined);

  constructor() {
    if (inject(AuthService).isAuthenticated()) void this.load();
  }

  protected raiseLine(): void {
    // The amounts are passed as text, a line of 12000 beside a credit line of 6000, and do not
    // depend on the card shown.
    void this.creditLine.open({ line: '12000', creditLine: '6000' });
  }

  /** Ana's Tiramo. */
  protected openTiramo(): void {
    const productsTiramo = { card: '0070018452', account: '0070018452', totalMonthPayment: 450 };
    // The product travels in the navigation state, so it does not appear in the address.
    void this.router.navigate(['/home/tiramo-card-details'], { state: { productsTiramo } });
  }

  private async load(): Promise<void> {
    const { customerId } = await this.user.getUserInformation();
    const { accounts } = await this.products.getAuthenticatedConsolidatedProductsWebPwa({ customerId });
    // Takes the first product of the first account, so the answer needs at least one account with
    // one product.
    const [card] = accounts[0].products;
    // Awaited before the card is set: the details button is created only after this check has
    // finished for the same keyCard.
    await this.datacard.checkVisualizationActivate(card.keyCard);
    this.card.set(card);
  }
}
