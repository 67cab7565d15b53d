/*
 * Offers a link to the card on/off page for each card of the signed-in customer, handing the whole
 * card over as navigation state. The sign-in is checked once, when the piece is created; without
 * it nothing is requested and the list shows its empty text.
 */
import { Component, inject, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { AuthService } from '@app/core/auth/auth-service';
import { HomeRoutes } from '@app/core/constants/route-constants';
import type { CardProduct } from '@app/core/data/credit-products';
import { ProductService } from '@app/core/data/product-service';
import { UserService } from '@app/core/data/user-service';

/** A page that nothing leads to. */
@Component({
  imports: [RouterLink],
  template: `
    <div class="kit-row">
      @for (card of cards(); track card.keyCard) {
        <a class="brand-button secondary" [routerLink]="page" [state]="card"
          >Tarjeta de {{ card.fullName }}</a
        >
      } @empty {
        <p>Ingresa a la app en esta pestaña para apagar y encender tu tarjeta.</p>
      }
    </div>
  `,
})
export class CardControlPiece {
  private readonly user = inject(UserService);
  private readonly products = inject(ProductService);

  protected readonly page = `/${HomeRoutes.ON_OFF_CARD_DETAIL}`;
  protected readonly cards = signal<CardProduct[]>([]);

  constructor() {
    if (inject(AuthService).isAuthenticated()) void this.load();
  }

  /**
   * The products are asked for by customerId, so the user information has to come first. Products
   * of several accounts end up in one flat list: accounts with two and one products give three
   * links.
   */
  private async load(): Promise<void> {
    const { customerId } = await this.user.getUserInformation();
    const { accounts } = await this.products.getAuthenticatedConsolidatedProductsWebPwa({ customerId });
    this.cards.set(accounts.flatMap(({ products }) => products));
  }
}
