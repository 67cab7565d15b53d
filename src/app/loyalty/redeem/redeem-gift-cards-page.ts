import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, linkedSignal, resource, signal, viewChild } from '@angular/core';
import { NavController, type ViewWillEnter } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { FirebaseLoggerService } from '@app/core/analytics/firebase-logger-service';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AuthService } from '@app/core/auth/auth-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { OtpConstants } from '@app/core/constants/otp-constants';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import type { ContactDetail } from '@app/core/data/contact-data-service';
import { RewardPointsService } from '@app/core/data/reward-points-service';
import { countAttemptsLeft } from '@app/core/data/validation-service';
import { watchPresence } from '@app/core/utils/presence';
import { watchWideScreen } from '@app/core/utils/screen-width';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { CarouselComponent } from '@app/shared/carousel/carousel-component';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { type CodeDelivery, CodeEntryComponent } from '@app/shared/fields/code-entry-component';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';
import { VoucherTemplates } from '@app/shared/receipt/voucher-templates';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import { StepAsideComponent } from '@app/shared/step-flow/step-aside-component';
import { StepDirective } from '@app/shared/step-flow/step-directive';
import type { Product, ProductCategory } from '../catalogue';
import { CatalogueService } from '../catalogue-service';
import type { GiftCardNavState } from '../gift-card/gift-card-page';
import { codeRefusals, GONE_SESSION } from '../loyalty-errors';
import {
  NO_CATEGORY_PRODUCTS_MODAL,
  NOT_YOUR_NUMBER_MODAL,
  POINTS_UNAVAILABLE_MODAL,
} from '../loyalty-messages';
import { LoyaltySessionService } from '../loyalty-session-service';
import { obstaclesOf } from '../obstacles';
import { PointsLogoComponent } from '../points-logo-component';
import { PROCESS_TYPE } from '../redeem-widget-constants';
import { describeExchange, describePoints, doubtAbout } from '../redemption-request';
import { type RedemptionResult, RedemptionService } from '../redemption-service';
import { prepareRetreat } from '../retreat';

const { GiftCardType, MODAL_PRIMARY_PRESSED } = AppConstants;

const WHAT: Partial<Record<string, string>> = {
  [GiftCardType.GIFTCARD]: 'la Gift Card',
  [GiftCardType.E_GIFTCARD]: 'la Gift Card',
  [GiftCardType.LATAM]: 'las Millas',
};

interface Offer {
  category: ProductCategory;
  availablePoints: number;
  products: { sku: string; product: Product; obstacles: string[] }[];
}

/** The older way to redeem: one of a category's products, confirmed with a code by SMS. Only its address leads here. */
@Component({
  selector: 'app-redeem-gift-cards',
  imports: [
    BusyDirective,
    CarouselComponent,
    CodeEntryComponent,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
    NgTemplateOutlet,
    PointsLogoComponent,
    PrivateDirective,
    ProgressBarControlComponent,
    RetryComponent,
    StepAsideComponent,
    StepDirective,
    ZelmarLoaderComponent,
  ],
  templateUrl: './redeem-gift-cards-page.html',
  styleUrls: ['../../shared/step-flow/step-form.scss', './redeem-gift-cards-page.scss'],
})
export class RedeemGiftCardsPage implements ViewWillEnter {
  private readonly auth = inject(AuthService);
  private readonly catalogue = inject(CatalogueService);
  private readonly execution = inject(ExecutionService);
  private readonly logger = inject(FirebaseLoggerService);
  private readonly modals = inject(ModalService);
  protected readonly navigation = inject(NavController);
  private readonly points = inject(RewardPointsService);
  private readonly redemptions = inject(RedemptionService);
  private readonly retreat = prepareRetreat();
  private readonly isShown = watchPresence();
  private readonly session = inject(LoyaltySessionService);

  protected readonly atWork = this.execution.atWork;
  protected readonly isWide = watchWideScreen();

  protected readonly offer = resource({ loader: () => this.loadOffer() });
  protected readonly known = computed(() => (this.offer.hasValue() ? this.offer.value() : undefined));
  protected readonly pageTitle = computed(() => this.known()?.category.name ?? 'Categoría');
  protected readonly step1Title = computed(() => WHAT[this.known()?.category.categoryId ?? ''] ?? '');

  private readonly carousel = viewChild(CarouselComponent);
  /** On phones the slide in the middle; wide screens show several, of which one is tapped. Later steps don't move it. */
  protected readonly selected = linkedSignal<number, number>({
    source: () => this.carousel()?.position() ?? 0,
    computation: (position, previous) =>
      previous && (this.isWide() || this.step() > 1) ? previous.value : position,
  });
  protected readonly active = computed(() => this.known()?.products[this.selected()]);

  protected readonly terms = computed(() => {
    const { termsAndConditionsPDF, termsAndConditionsURL } = this.active()?.product ?? {};
    return termsAndConditionsPDF || termsAndConditionsURL;
  });

  /** 1 chooses the product, 2 confirms it on phones, 3 takes the code. */
  protected readonly step = signal(1);

  private readonly account = signal<ContactDetail | undefined>(undefined);
  protected readonly smsText = computed(() => {
    const { mobileNumber } = this.account() ?? {};
    return mobileNumber ? `SMS al ${mobileNumber}` : 'SMS a tu celular';
  });
  protected readonly otpCode = signal('');
  protected readonly delivery = signal<CodeDelivery>('none');
  protected readonly mensajeError = signal('');
  /** The bank sends no more codes. */
  protected readonly isExhausted = signal(false);

  protected readonly canContinue = computed(() => {
    // The products may come back in another order, and a code may be on its way for one that is no longer chosen.
    if (this.offer.isLoading() || (this.step() === 1 && this.delivery() === 'sending')) return false;
    const isCodeReady = this.delivery() === 'fresh' && this.otpCode().length === OtpConstants.OTP_LENGTH;
    return !!this.active() && !this.active()!.obstacles.length && (this.step() < 3 || isCodeReady);
  });

  /** Whoever has left the page, and comes back, begins anew. So does whoever has chosen at another price. */
  ionViewWillEnter(): void {
    this.step.set(1);
    this.account.set(undefined);
    this.isExhausted.set(false);
    this.offer.reload();
  }

  protected select(index: number, { currentTarget }: Event): void {
    this.selected.set(index);
    if (!this.isWide()) (currentTarget as HTMLElement).scrollIntoView({ inline: 'center', block: 'nearest' });
  }

  protected next(event: Event): void {
    event.preventDefault();
    if (!this.canContinue()) return;
    if (this.step() === 3) {
      void this.redeemProduct();
      return;
    }
    if (this.step() === 1) void this.sendOtp();
    this.step.update((step) => (this.isWide() ? 3 : step + 1));
    if (this.step() === 2) void this.logger.logEvent('loadRedeemProductPage');
  }

  protected goBack(): void {
    if (this.step() === 1) this.navigation.back();
    else this.step.update((step) => (this.isWide() ? 1 : step - 1));
  }

  /** Whoever gets no code finds the link for another one in the page. */
  protected async sendOtp(): Promise<void> {
    if (this.isExhausted() || this.delivery() === 'sending') return;
    const { sku, product } = this.active()!;
    this.otpCode.set('');
    this.mensajeError.set('');
    this.delivery.set('sending');
    try {
      const [account, today] = await Promise.all([
        this.account() ?? this.session.open(),
        this.catalogue.renewProduct(sku),
      ]);
      // The bank takes today's price, however long the page has been open.
      if (today && today.points !== product.points) {
        this.delivery.set('none');
        this.ionViewWillEnter();
        return;
      }
      this.account.set(account);
      const answer = await this.redemptions.sentOTPRedeem({
        sessionId: account.idSession,
        processType: PROCESS_TYPE,
        ...describePoints({ product, availablePoints: this.known()!.availablePoints }),
      });
      this.isExhausted.set(countAttemptsLeft(answer) < 0);
      if (Number(answer.code) !== OtpConstants.OTP_SEND_OK_CODE) throw answer;
      this.delivery.set('fresh');
    } catch (reason) {
      this.delivery.set('none');
      if (this.isShown()) this.session.explainRefusal(reason);
    }
  }

  protected async alertUpdateData(): Promise<void> {
    if ((await this.modals.open(NOT_YOUR_NUMBER_MODAL)) === MODAL_PRIMARY_PRESSED)
      await this.navigation.navigateRoot(`/${RouteConstants.HOME}`);
  }

  private async loadOffer(): Promise<Offer | null> {
    const [category] = await this.catalogue.getCategories();
    const categoryId = category?.categoryId ?? '';
    const isMiles = categoryId === GiftCardType.LATAM;
    const [products, isWithinLimit, mustWait, availablePoints] = await Promise.all([
      this.catalogue.getProducts(isMiles ? 'isLatamActive' : 'active', categoryId),
      this.catalogue.getYearlyLimits(),
      this.catalogue.checkWaitingTime(),
      this.points.getConsolidatedPoints().catch(() => undefined),
    ]);
    if (availablePoints === undefined || !products.length) {
      this.leave(availablePoints === undefined ? POINTS_UNAVAILABLE_MODAL : NO_CATEGORY_PRODUCTS_MODAL);
      return null;
    }
    const checked = products.map(async ({ id: sku, data: product }) => {
      const checks = {
        canRedeem: isMiles || isWithinLimit(sku, product),
        mustWait,
        isRestricted: isMiles && (await this.catalogue.isDailyLimitReached(sku)),
        availablePoints,
      };
      return { sku, product, obstacles: obstaclesOf(product, checks) };
    });
    const offered = await Promise.all(checked);
    // At another price, the chosen product may have another place. Phones keep it in sight themselves.
    const chosen = this.active()?.sku;
    const place = offered.findIndex(({ sku }) => sku === chosen);
    if (this.isWide() && place >= 0) this.selected.set(place);
    return { category, availablePoints, products: offered };
  }

  private leave(reason: ModalOptions): void {
    if (!this.isShown()) return;
    void this.modals.open(reason);
    this.retreat(`/${HomeRoutes.ZELMAR_POINTS_DASHBOARD}`);
  }

  private async redeemProduct(): Promise<void> {
    const { sku, product } = this.active()!;
    const { availablePoints } = this.known()!;
    const { idSession: sessionId } = this.account()!;
    const pin = this.otpCode();
    this.mensajeError.set('');
    await this.execution.carryOut<RedemptionResult>({
      doubt: doubtAbout(product.category),
      call: async () =>
        this.redemptions.validateOTPRedeemBack({
          sessionId,
          pin,
          ...(await describeExchange({ sku, product, availablePoints }, this.auth.currentToken!)),
        }),
      finish: (result) =>
        Number(result.code) === 0 ? this.showCode(sku, product, result) : this.refuse(result),
    });
  }

  /** With no finished page left behind. */
  private async showCode(sku: string, product: Product, result: RedemptionResult): Promise<void> {
    const { category, fullName, points, successMessage = '' } = product;
    const { giftCode: code, password, createdAt = '', expirationDate = '' } = result;
    void this.logger.logEvent('canjeExitoso_zelmarGO', { nombreComercio: category, puntos: points });
    const isGiftCard = category === GiftCardType.GIFTCARD || category === GiftCardType.E_GIFTCARD;
    if (isGiftCard) {
      const state: GiftCardNavState = { sku, code, category, fullName, confirmation: true };
      await this.navigation.navigateRoot(`/${HomeRoutes.GIFT_CARD}`, { state, replaceUrl: true });
      return;
    }
    const voucher = VoucherTemplates.POINTS_REDEMPTION_VOUCHER({
      'Fecha de emisión': createdAt,
      'Fecha de expiración': expirationDate,
    });
    voucher.card.header.dynamicText = successMessage;
    const state = { ...voucher, code, category, authCode: password };
    await this.navigation.navigateRoot(`/${HomeRoutes.REDEEM_VOUCHER}`, { state, replaceUrl: true });
  }

  private refuse(result: RedemptionResult): void {
    const error = codeRefusals[result.code];
    this.mensajeError.set(error ?? '');
    this.otpCode.set('');
    this.delivery.set('old');
    // The next code begins with a new session.
    if (String(result.code) === GONE_SESSION) this.account.set(undefined);
    if (!error) this.session.explain(result);
    else if (!this.isShown()) void this.session.showError(error);
  }
}
