import { Component, inject } from '@angular/core';
import { NavController, type ViewWillEnter } from '@ionic/angular/common';
import { Authorization } from '@app/authorization/authorization';
import { AuthorizationComponent } from '@app/authorization/authorization-component';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { navigationState } from '@app/core/utils/navigation-state';
import { watchPresence } from '@app/core/utils/presence';
import type { CatalogueProduct } from '../catalogue';
import type { GiftCardNavState } from '../gift-card/gift-card-page';
import { LoyaltySessionService } from '../loyalty-session-service';
import { ProductFrameComponent } from '../product-frame-component';
import { RedeemWidgetConstants, WIDGET_ROWS } from '../redeem-widget-constants';
import { type RedemptionResult, RedemptionService } from '../redemption-service';

/** Stands before a code that whoever reads it could spend: the customer has to authorize looking at it. */
@Component({
  selector: 'app-product-view-kelvo',
  imports: [AuthorizationComponent, ProductFrameComponent],
  template: `
    <app-product-frame [product]="product" [progress]="1">
      <app-authorization class="card" [authorization]="authorization" />
    </app-product-frame>
  `,
})
export class ProductViewKelvoPage implements ViewWillEnter {
  private readonly navigation = inject(NavController);
  private readonly redemptions = inject(RedemptionService);
  private readonly isShown = watchPresence();
  private readonly session = inject(LoyaltySessionService);

  protected readonly product = navigationState<{ product: CatalogueProduct }>()!.product;

  private sessionId = '';
  protected readonly authorization = new Authorization<Partial<RedemptionResult>>({
    // Nothing changes at the bank: whatever goes wrong can be tried again.
    doubt: null,
    isAnswer: () => true,
    transactionInfo: RedeemWidgetConstants.VIEW_GIFT_CARD_TRANSACTION_INFO,
    transactionData: ({ userId, deviceType, date }) => ({
      'S.Canal': 'Homebanking',
      'S.Consulta': this.product.fullName,
      flow: 'VANTA',
      amount: '',
      'D.Fecha': date,
      userId,
      deviceType,
      ...WIDGET_ROWS,
    }),
    getToken: async () => {
      this.sessionId = (await this.session.open()).idSession;
      return this.session.getToken(this.sessionId, (body) => this.redemptions.getWidgetTokenViewGC(body));
    },
    refused: (reason) => this.session.explainRefusal(reason),
    validate: ({ token, uuidTransaction }) =>
      this.redemptions
        .ValidateWidgetTokenViewGC({ sessionId: this.sessionId, authWidgetToken: token, uuidTransaction })
        .catch(() => ({ message: 'No se pudo realizar la validación token kelvo' })),
    finish: (answer) => this.finish(answer),
  });

  /** Whoever comes back from approving with Kelvo on this same phone finds the authorization as it was. */
  ionViewWillEnter(): void {
    if (this.authorization.view() !== 'widget') void this.authorization.start();
  }

  private async finish(answer: Partial<RedemptionResult> | null): Promise<'failed' | void> {
    if (String(answer?.code) !== '0') {
      this.session.explain(answer ?? {});
      return 'failed';
    }
    // Whoever has left meanwhile does not want to see it any more.
    if (!this.isShown()) return undefined;
    const { refId: sku, code = '', category, fullName } = this.product;
    const state: GiftCardNavState = { sku, code, category, fullName };
    await this.navigation.navigateForward(`/${HomeRoutes.GIFT_CARD}`, { state });
  }
}
