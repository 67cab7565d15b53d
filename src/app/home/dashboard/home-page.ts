import { Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavController, type ViewWillEnter } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { filter, throttle } from 'rxjs';
import { VDT_ANALYTICS_EVENTS } from '@app/core/analytics/events/card-data-events';
import { MenuEvents } from '@app/core/analytics/events/home-menu-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import { OPEN_ACCOUNT_FAILED_KEY } from '@app/core/constants/open-account-steps';
import { HomeRoutes } from '@app/core/constants/route-constants';
import type { HomeProductCard } from '@app/core/data/credit-products';
import type { LoanOffer } from '@app/core/data/loan-offer';
import { ObserverService } from '@app/core/data/observer-service';
import { OfferingService } from '@app/core/data/offering-service';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { RewardPointsService } from '@app/core/data/reward-points-service';
import { RuoffersService } from '@app/core/data/ruoffers-service';
import { SwUpdateService } from '@app/core/environment/sw-update-service';
import { NavCheckerService } from '@app/core/session/nav-checker-service';
import { SessionKeys } from '@app/core/session/session-keys';
import { isWideScreen } from '@app/core/utils/screen-width';
import { DatacardService } from '@app/products/card-data/datacard-service';
import { CardPaymentService, paymentRoute } from '@app/shared/billing/card-payment-service';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { CarouselComponent } from '@app/shared/carousel/carousel-component';
import { FooterHomeComponent } from '@app/shared/footer/footer-home-component';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { LoanOfferFlowService, loanRoute } from '@app/shared/loan-offers/loan-offer-flow-service';
import { PRODUCTS_LOAD_ERROR_MODAL } from '@app/shared/modal/messages/product-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { formatAmount } from '@app/shared/money/format-amount';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import { benefitsPage, categoryPicture } from '@app/shared/points/points-category';
import { PointsChipComponent } from '@app/shared/points/points-chip-component';
import { ZelmarCardComponent } from '@app/shared/product-card/zelmar-card-component';
import { BannerTiramoKwantaComponent } from './banner-tiramo-kwanta-component';
import { CampaignComponent } from './campaign-component';
import { HomeProductsService } from './home-products-service';
import { ZelmarCardButtonShowComponent } from './zelmar-card-button-show-component';

const { RESCHEDULING_WITHOUT_BANNER } = AppConstants;
const { TIRAMO_CODE } = LoanOfferConstants;

/** The transfers of this account alone are counted. */
const REPORTED_ACCOUNT = 'Dalvero Clientes';

/** Where customers look at their money. */
@Component({
  selector: 'app-home',
  imports: [
    BannerTiramoKwantaComponent,
    BusyDirective,
    CampaignComponent,
    CarouselComponent,
    FooterHomeComponent,
    GlobalHeaderComponent,
    IonContent,
    PeruvianCurrencyPipe,
    PointsChipComponent,
    PrivateDirective,
    ZelmarCardButtonShowComponent,
    ZelmarCardComponent,
  ],
  providers: [HomeProductsService],
  templateUrl: './home-page.html',
  styleUrl: './home-page.scss',
})
export class HomePage implements ViewWillEnter {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly datacard = inject(DatacardService);
  private readonly modals = inject(ModalService);
  private readonly nav = inject(NavCheckerService);
  private readonly navigation = inject(NavController);
  private readonly observer = inject(ObserverService);
  private readonly offering = inject(OfferingService);
  private readonly offerFlow = inject(LoanOfferFlowService);
  private readonly offers = inject(RuoffersService);
  private readonly payment = inject(CardPaymentService);
  private readonly points = inject(RewardPointsService);
  private readonly products = inject(HomeProductsService);

  protected readonly formatAmount = formatAmount;

  protected readonly slides = this.products.slides;
  /** The loyalty category. The header and the foot of the page ask for it. */
  protected readonly customerType = this.points.category;
  protected readonly cardCategoryClass = computed(() => categoryPicture(this.customerType()));

  protected readonly areOffersLoading = signal(true);
  protected readonly areOffersKnown = this.offers.areKnown;
  /** Phones show the first one only. */
  protected readonly bannerOffers = computed(() =>
    this.offers
      .getRuoOffers()
      .filter(
        ({ stateBanner, textBanner, codeProduct }) =>
          stateBanner && textBanner && codeProduct !== RESCHEDULING_WITHOUT_BANNER,
      )
      .toSorted((one, other) => one.orderBanner - other.orderBanner),
  );
  protected readonly simulatedOffer = signal<LoanOffer | undefined>(undefined);

  private wasFailureTold = false;

  constructor() {
    if (inject(SwUpdateService).updateReady()) location.reload();
    void this.analytics.pushEntry(MenuEvents.HOME_PAGE);
    // The bank may still be moving money when the customer comes to look at the balance. One renewal at a time: what is
    // raised meanwhile asks for another.
    this.observer.raised
      .pipe(
        filter(() => this.nav.InHome),
        throttle(() => this.renew(), { leading: true, trailing: true }),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  ionViewWillEnter(): void {
    const refresh = this.observer.current_value() || !!sessionStorage.getItem(OPEN_ACCOUNT_FAILED_KEY);
    sessionStorage.removeItem(OPEN_ACCOUNT_FAILED_KEY);
    void this.loadProducts(refresh);
    void this.loadOffers(refresh);
  }

  protected goToDetails(card: HomeProductCard, tab = ''): void {
    const { HOME_SEE_MOVEMENTS, HOME_STATE_COUNT } = MenuEvents;
    void this.analytics.pushEntry(tab ? HOME_STATE_COUNT : HOME_SEE_MOVEMENTS);
    if (this.datacard.visualizationEnabled()) {
      void this.analytics.pushEntry(VDT_ANALYTICS_EVENTS.GO_TO_MOVEMENTS);
    }
    this.open(HomeRoutes.CREDIT_CARD_DETAILS + tab, card);
  }

  protected goToAccount(account: PassiveAccount): void {
    this.open(HomeRoutes.SAVING_ACCOUNTS, account);
  }

  protected goToPayment({ products, productDetail }: HomeProductCard, isReported = false): void {
    if (isReported) {
      const path_destino = paymentRoute('TC').toLowerCase();
      void this.analytics.pushEntry(MenuEvents.HOME_PAYMENT_TC, { path_destino });
    }
    void this.payment.goToPayment(productDetail ?? { productType: 'TC', card: products.cardNumberPayment });
  }

  protected goToTransfer(productName: string): void {
    if (productName === REPORTED_ACCOUNT) void this.analytics.pushEntry(MenuEvents.HOME_DALVERO);
    this.open(HomeRoutes.TRANSFERS);
  }

  protected goToPoints(): void {
    this.open(HomeRoutes.ZELMAR_POINTS_DASHBOARD);
  }

  protected goToZelmarOltrea(): void {
    this.open(benefitsPage(this.customerType()));
  }

  protected async simulateOffer(offer: LoanOffer): Promise<void> {
    void this.analytics.pushEntry(MenuEvents.HOME_SIMULAR_INICIO, { path_destino: loanRoute(offer) });
    if (offer.offerInactive) {
      void this.offerFlow.showOfferInactiveModal(offer.codeProduct);
      return;
    }
    this.simulatedOffer.set(offer);
    this.offerFlow.fetchPage(offer);
    await this.offering.startLoan(offer.codeProduct, 'MENU');
    this.simulatedOffer.set(undefined);
    // The customer may have moved on meanwhile.
    if (!this.nav.InHome) return;
    if (offer.codeProduct === TIRAMO_CODE && this.offerFlow.delayValidation(offer)) return;
    this.offerFlow.openLoan(offer);
  }

  private open(route: string, state?: object): void {
    void this.navigation.navigateForward(`/${route}`, { state });
  }

  private async renew(): Promise<void> {
    await Promise.all([this.products.renew(), this.offers.refreshRuoOffers(true)]);
  }

  private async loadProducts(refresh: boolean): Promise<void> {
    const isComplete = await this.products.load(refresh);
    if (isComplete || this.wasFailureTold || !this.nav.InHome) return;
    this.wasFailureTold = true;
    await this.modals.open(PRODUCTS_LOAD_ERROR_MODAL);
  }

  private async loadOffers(refresh: boolean): Promise<void> {
    // An offer that was just taken is one no longer.
    if (refresh && this.bannerOffers().length) this.areOffersLoading.set(true);
    await this.offers.refreshRuoOffers(refresh);
    this.areOffersLoading.set(false);
    if (sessionStorage.getItem(SessionKeys.INFORMATIVE_MODALS_VIEWED)) return;
    const shown = isWideScreen() ? this.bannerOffers() : this.bannerOffers().slice(0, 1);
    this.offering.loadCustomerOffersService(shown);
  }
}
