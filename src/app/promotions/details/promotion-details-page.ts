import { Component, computed, inject, resource, signal } from '@angular/core';
import { ActivatedRoute, RouterLink } from '@angular/router';
import { ToastController } from '@ionic/angular';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { AuthService } from '@app/core/auth/auth-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { navigationState } from '@app/core/utils/navigation-state';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { DrawnCodeComponent } from '@app/shared/drawn-code/drawn-code-component';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { ModalService } from '@app/shared/modal/modal-service';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import type { Promotion } from '../promotion';
import { PromotionService } from '../promotion-service';
import { SaleComponent } from '../sale-component';
import { HeldProductsService } from './held-products-service';
import { PersonalCode } from './personal-code';
import { PromotionsTermsAndConditionsModalComponent } from './promotions-terms-and-conditions-modal-component';
import { readLink } from './read-link';
import { findObstacle, PRODUCTS_UNKNOWN } from './requirements';
import { TermsAndConditionsComponent } from './terms-and-conditions-component';

/** Marks promotions whose button the bank does not want. */
const WELCOME_PACK = 'welcomePack';
const CODE_UNKNOWN = 'No pudimos comprobar si ya tienes un código.';

/** What a promotion's buttons may say besides an address. */
const pages: Partial<Record<string, string>> = {
  promotions: HomeRoutes.PROMOTIONS,
  pay: HomeRoutes.PAYMENTS,
  transfer: HomeRoutes.TRANSFERS,
};

/** One promotion, with its code for those who may have it. */
@Component({
  selector: 'app-promotion-details',
  imports: [
    BusyDirective,
    DrawnCodeComponent,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
    RetryComponent,
    RouterLink,
    SaleComponent,
    TermsAndConditionsComponent,
    ZelmarLoaderComponent,
  ],
  templateUrl: './promotion-details-page.html',
  styleUrl: './promotion-details-page.scss',
})
export class PromotionDetailsPage {
  private readonly auth = inject(AuthService);
  private readonly heldProducts = inject(HeldProductsService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly service = inject(PromotionService);
  private readonly toasts = inject(ToastController);

  private readonly promotionId = inject(ActivatedRoute).snapshot.paramMap.get('promotionId')!;
  private readonly handedOver = navigationState<Promotion>();
  protected readonly promotions = `/${HomeRoutes.PROMOTIONS}`;

  /** Null when it is over. */
  protected readonly promotion = resource({ loader: () => this.loadPromotion() });
  private readonly shown = computed(() => (this.promotion.hasValue() ? this.promotion.value() : null));
  protected readonly details = computed(() => this.shown()?.details ?? {});

  private readonly personalCode = new PersonalCode();
  private readonly withCode = computed(() => (this.shown()?.hasCode ? this.shown()! : undefined));
  private readonly ownCode = resource({
    params: () => (this.details().codeSubType === 'variable' ? this.withCode() : undefined),
    loader: ({ params: promotion }) => this.personalCode.find(promotion),
  });
  /** What the customer holds decides whether they may use a code. */
  private readonly products = resource({
    params: this.withCode,
    loader: () => this.heldProducts.getHeldProducts(),
  });
  private readonly held = computed(() => (this.products.hasValue() ? this.products.value() : {}));
  private readonly obstacle = computed(() => {
    if (!this.withCode()) return undefined;
    return this.ownCode.error() ? CODE_UNKNOWN : findObstacle(this.details(), this.held());
  });
  /** Nobody waits for products that the promotion does not ask for. */
  private readonly isChecking = computed(
    () => this.products.isLoading() && this.obstacle() === PRODUCTS_UNKNOWN,
  );
  protected readonly message = computed(() =>
    this.isChecking() ? '' : (this.obstacle() ?? this.personalCode.message()),
  );
  protected readonly canRetry = computed(() => [CODE_UNKNOWN, PRODUCTS_UNKNOWN].includes(this.message()));
  private readonly anyCode = computed(() => {
    const { codeSubType, uniqueCode = '' } = this.details();
    if (!this.withCode()) return '';
    return codeSubType === 'unique' ? uniqueCode : this.personalCode.code();
  });
  protected readonly code = computed(() => (this.obstacle() ? '' : this.anyCode()));
  protected readonly isCodeComing = computed(() => this.isChecking() && !!this.anyCode());

  private readonly subscribed = signal(false);
  private readonly subscribing = signal(false);

  protected readonly mainButton = computed(() => {
    const { showLink, linkText, linkSubscribedText, dynamicUrl, siteUrl = '' } = this.details();
    if (!showLink || !linkText || this.shown()?.searchKeyword === WELCOME_PACK) return undefined;
    const button = { label: linkText, action: dynamicUrl || siteUrl, busy: false, disabled: false };
    if (dynamicUrl === 'newcode') {
      button.busy = this.isChecking() || this.ownCode.isLoading() || this.personalCode.waiting();
      button.disabled =
        !this.withCode() || (!!this.obstacle() && !this.isChecking()) || this.personalCode.exhausted();
    }
    if (dynamicUrl === 'subscribe') {
      button.busy = this.subscribing();
      button.disabled = this.subscribed();
      if (this.subscribed()) button.label = linkSubscribedText || 'Ya estás inscrito';
    }
    return button;
  });

  protected async openLink(action: string): Promise<void> {
    const page = pages[action];
    if (page) await this.navigation.navigateForward(`/${page}`);
    else if (action === 'newcode') await this.personalCode.request(this.promotionId, this.held());
    else if (action === 'subscribe') await this.subscribeUser();
    else await this.openAddress(readLink(action));
  }

  protected retry(): void {
    (this.ownCode.error() ? this.ownCode : this.products).reload();
  }

  protected openTerms(): void {
    void this.modals.show(PromotionsTermsAndConditionsModalComponent, AppConstants.TERMS_TITLE, {
      details: this.details(),
    });
  }

  private async openAddress(address?: URL): Promise<void> {
    if (address?.host === location.host)
      await this.navigation.navigateForward(address.pathname + address.search);
    else if (address) window.open(address, AppConstants.TARGET_BLANK, 'noopener');
  }

  private async loadPromotion(): Promise<Promotion | null> {
    const promotion =
      this.handedOver?.id === this.promotionId
        ? this.handedOver
        : await this.service.getPromotion(this.promotionId);
    if (promotion?.details.dynamicUrl === 'subscribe') void this.checkSubscription();
    return promotion ?? null;
  }

  private async checkSubscription(): Promise<void> {
    try {
      this.subscribed.set(await this.service.checkPromotionSubscription(this.promotionId));
    } catch {
      // Whoever subscribes again is told then.
    }
  }

  private async subscribeUser(): Promise<void> {
    const { subscribeSuccessMsg, subscribeFailureMsg } = this.details();
    this.subscribing.set(true);
    try {
      const isNew = await this.service.addPromotionSubscription(this.promotionId);
      this.subscribed.set(true);
      if (isNew) await this.showToast(subscribeSuccessMsg || '¡Subscrito exitosamente!');
    } catch {
      await this.showToast(
        subscribeFailureMsg || 'No pudimos subscribirte a este beneficio. Intenta más tarde',
      );
    } finally {
      this.subscribing.set(false);
    }
  }

  private async showToast(message: string): Promise<void> {
    // What fails because the session has ended is no news.
    if (!this.auth.currentToken) return;
    const toast = await this.toasts.create({ message, duration: 2500 });
    await toast.present();
  }
}
