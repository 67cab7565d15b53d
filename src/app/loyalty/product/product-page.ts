import { Component, computed, inject, signal } from '@angular/core';
import { NavController, type ViewWillEnter } from '@ionic/angular/common';
import { Authorization } from '@app/authorization/authorization';
import { AuthorizationComponent } from '@app/authorization/authorization-component';
import { FirebaseLoggerService } from '@app/core/analytics/firebase-logger-service';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AuthService } from '@app/core/auth/auth-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { WidgetStatus } from '@app/core/constants/widget-status';
import { RewardPointsService } from '@app/core/data/reward-points-service';
import { navigationState } from '@app/core/utils/navigation-state';
import { watchPresence } from '@app/core/utils/presence';
import { delay } from '@app/core/utils/waiting';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { ModalService } from '@app/shared/modal/modal-service';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import type { CatalogueProduct } from '../catalogue';
import { CatalogueService } from '../catalogue-service';
import type { GiftCardNavState } from '../gift-card/gift-card-page';
import { OUT_OF_STOCK_MODAL, POINTS_UNAVAILABLE_MODAL } from '../loyalty-messages';
import { LoyaltySessionService } from '../loyalty-session-service';
import { type Checks, obstaclesOf } from '../obstacles';
import { ProductFrameComponent } from '../product-frame-component';
import { RedeemWidgetConstants, WIDGET_ROWS } from '../redeem-widget-constants';
import { describeExchange, doubtAbout } from '../redemption-request';
import { type RedemptionResult, RedemptionService } from '../redemption-service';
import { prepareRetreat } from '../retreat';
import { TOKEN_EXPLANATION, ZelmarPointsModalComponent } from './zelmar-points-modal-component';

const { LATAM } = AppConstants.GiftCardType;

const PRICE_PATIENCE_MS = 1000;
/** In place of the bank's answer: it would take more than was approved, and is not asked. */
const HIGHER_PRICE: RedemptionResult = { code: 'price', giftCode: '' };

/** One product of the catalogue, which the customer redeems by approving it in the authorization widget. */
@Component({
  selector: 'app-product',
  imports: [
    AuthorizationComponent,
    BusyDirective,
    GenericBottomSheetControlComponent,
    PrivateDirective,
    ProductFrameComponent,
    ZelmarLoaderComponent,
  ],
  templateUrl: './product-page.html',
  styleUrl: './product-page.scss',
})
export class ProductPage implements ViewWillEnter {
  private readonly auth = inject(AuthService);
  private readonly catalogue = inject(CatalogueService);
  private readonly logger = inject(FirebaseLoggerService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly points = inject(RewardPointsService);
  private readonly redemptions = inject(RedemptionService);
  private readonly retreat = prepareRetreat();
  private readonly isShown = watchPresence();
  private readonly session = inject(LoyaltySessionService);

  protected readonly TOKEN_EXPLANATION = TOKEN_EXPLANATION;
  protected readonly product = signal(navigationState<{ product: CatalogueProduct }>()!.product);

  /** Absent while they are made. */
  protected readonly checks = signal<Checks | undefined>(undefined);
  protected readonly isAuthorizing = signal(false);
  /** Not beside the widget, unless that asks for Kelvo. */
  protected readonly visibleTextTokenKelvo = signal(true);
  protected readonly obstacles = computed(() => {
    const checks = this.checks();
    return checks && !this.isAuthorizing() ? obstaclesOf(this.product(), checks) : [];
  });
  protected readonly canContinue = computed(() => !!this.checks() && !this.obstacles().length);

  private sessionId = '';
  private approvedPrice = 0;
  protected readonly authorization = new Authorization<RedemptionResult>({
    doubt: doubtAbout(this.product().category),
    transactionInfo: RedeemWidgetConstants.REDEEM_POINTS_TRANSACTION_INFO,
    transactionData: ({ userId, deviceType, date }) => ({
      'S.Canal': 'Homebanking',
      'S.Operación': `Canje ${this.product().categoryTitle}`,
      flow: 'VANTA',
      amount: '',
      'N.Oltrea': this.approvedPrice,
      'D.Fecha': date,
      userId,
      deviceType,
      ...WIDGET_ROWS,
    }),
    getToken: async () => {
      const [{ idSession }] = await Promise.all([this.session.open(), this.renewPrice()]);
      this.sessionId = idSession;
      this.approvedPrice = this.product().points;
      return this.session.getToken(this.sessionId, (body) =>
        this.redemptions.getWidgetTokenRedeemPoints(body),
      );
    },
    refused: (reason) => this.session.explainRefusal(reason),
    reported: ({ message }) => {
      if (message === WidgetStatus.activate_kelvo_qr) this.visibleTextTokenKelvo.set(true);
    },
    validate: async ({ token, uuidTransaction }) => {
      // It may have risen while the customer made up their mind, or was still on its way.
      await this.loadPrice();
      const product = this.product();
      if (product.points > this.approvedPrice) return HIGHER_PRICE;
      return this.redemptions.ValidateWidgetTokenRedeemPoints({
        sessionId: this.sessionId,
        authWidgetToken: token,
        uuidTransaction,
        typeAuthMethod: 'KELVO',
        pin: '',
        ...(await describeExchange(
          { sku: product.refId, product, availablePoints: this.checks()!.availablePoints },
          this.auth.currentToken!,
        )),
      });
    },
    finish: (result) => this.finish(result),
  });

  /** Whoever comes back from approving with Kelvo on this same phone finds the authorization as it was. */
  ionViewWillEnter(): void {
    if (this.isAuthorizing() && ['loading', 'widget'].includes(this.authorization.view())) return;
    this.isAuthorizing.set(false);
    this.visibleTextTokenKelvo.set(true);
    void this.check();
  }

  protected async continue(): Promise<void> {
    if (!this.canContinue()) return;
    // The price may have risen above the balance since.
    if (!(await this.authorization.start()) || !this.canContinue()) return;
    this.isAuthorizing.set(true);
    this.visibleTextTokenKelvo.set(false);
  }

  protected explain(title: string, listData: { title: string; text: string }[]): void {
    void this.modals.show(ZelmarPointsModalComponent, title, { title, listData });
  }

  /** What can't be found out stands in nobody's way: the bank checks it again. Without a balance there is no redemption. */
  private async check(): Promise<void> {
    this.checks.set(undefined);
    const product = this.product();
    const { refId } = product;
    const isMiles = product.category === LATAM;
    const [availablePoints, mustWait, canRedeem, isRestricted] = await Promise.all([
      this.points.getConsolidatedPoints().catch(() => undefined),
      !isMiles && this.catalogue.checkWaitingTime().catch(() => false),
      isMiles
        ? !!product.isLatamActive
        : this.catalogue.canRedeemGiftcard(refId).catch(() => product.canRedeem ?? true),
      isMiles && this.catalogue.isDailyLimitReached(refId).catch(() => false),
      this.renewPrice(),
    ]);
    if (availablePoints !== undefined) {
      this.checks.set({ availablePoints, mustWait, canRedeem, isRestricted });
    } else if (this.isShown()) {
      void this.modals.open(POINTS_UNAVAILABLE_MODAL);
      this.retreat(`/${HomeRoutes.ZELMAR_POINTS_DASHBOARD}`);
    }
  }

  /** The bank takes today's price, however old the record is with which the customer came. A slow cloud may tell it later. */
  private renewPrice(): Promise<void> {
    return Promise.race([this.loadPrice(), delay(PRICE_PATIENCE_MS)]);
  }

  private async loadPrice(): Promise<void> {
    const points = (await this.catalogue.renewProduct(this.product().refId))?.points;
    if (typeof points === 'number') this.product.update((product) => ({ ...product, points }));
  }

  private async finish(result: RedemptionResult): Promise<'failed' | void> {
    // The page shows it by now, and the customer can approve it. Elsewhere, they would take the product for redeemed.
    if (result === HIGHER_PRICE && this.isShown()) return 'failed';
    const { refId: sku, category, fullName, points } = this.product();
    if (String(result.code) === '0') {
      const state: GiftCardNavState = { sku, code: result.giftCode, category, fullName, confirmation: true };
      // From wherever the customer is, and with no finished page left behind.
      await this.navigation.navigateRoot(`/${HomeRoutes.GIFT_CARD}`, { state, replaceUrl: true });
      void this.logger.logEvent('canjeExitoso_zelmarGO', { nombreComercio: category, puntos: points });
      return undefined;
    }
    if (['out-of-codes', 'no-stock'].includes(result.status ?? '')) void this.leaveWithoutStock();
    else this.session.explain(result);
    return 'failed';
  }

  private async leaveWithoutStock(): Promise<void> {
    await this.modals.open(OUT_OF_STOCK_MODAL);
    await this.navigation.navigateRoot(`/${HomeRoutes.ZELMAR_POINTS_DASHBOARD}`, { replaceUrl: true });
  }
}
