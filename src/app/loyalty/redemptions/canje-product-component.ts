import { Component, computed, inject, linkedSignal, resource, signal } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import type { CloudDocument } from '@app/core/cloud/cloud-backend';
import { AppConstants } from '@app/core/constants/app-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { formatDate } from '@app/core/utils/dates';
import { lastValue } from '@app/core/utils/last-value';
import { watchPresence } from '@app/core/utils/presence';
import { AlertService } from '@app/shared/alert/alert-service';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { SwitchButtonComponent } from '@app/shared/switch/switch-button-component';
import { ExplanationComponent } from '@app/shared/tooltip/explanation-component';
import { type CatalogueProduct, isUsable, type ProductTransaction, toCatalogueProduct } from '../catalogue';
import { CatalogueService } from '../catalogue-service';
import type { GiftCardNavState } from '../gift-card/gift-card-page';
import { REDEMPTIONS_TOOLTIP_MODAL } from '../loyalty-messages';
import { getExpirationDate } from './expiry';
import { PaginationComponent } from './pagination-component';

const { LATAM } = AppConstants.GiftCardType;
const PAGE_SIZE = 10;

type Exchange = CloudDocument<ProductTransaction>;

/** The codes that the customer has got for points: those that can be used, and the others. */
@Component({
  selector: 'app-canje-product',
  imports: [
    BusyDirective,
    ExplanationComponent,
    PaginationComponent,
    PrivateDirective,
    RetryComponent,
    SwitchButtonComponent,
    ZelmarLoaderComponent,
  ],
  templateUrl: './canje-product-component.html',
  styleUrl: './canje-product-component.scss',
})
export class CanjeProductComponent {
  private readonly alerts = inject(AlertService);
  private readonly catalogue = inject(CatalogueService);
  private readonly navigation = inject(NavController);
  private readonly router = inject(Router);
  private readonly isShown = watchPresence();

  protected readonly REDEMPTIONS_TOOLTIP_MODAL = REDEMPTIONS_TOOLTIP_MODAL;
  protected readonly available = { label: 'Disponibles', value: 'available' };
  protected readonly unavailable = { label: 'No disponibles', value: 'unavailable' };
  protected readonly LATAM = LATAM;
  protected readonly formatDate = formatDate;
  protected readonly getExpirationDate = getExpirationDate;

  /** Miles have no code to show. */
  readonly exchanges = resource({
    loader: async () => (await this.catalogue.getExchanges()).filter(({ data }) => data.category !== LATAM),
  });

  protected readonly known = lastValue(this.exchanges);

  protected readonly section = signal(this.available.value);
  protected readonly shown = computed(() => {
    const isAvailable = this.section() === this.available.value;
    return (this.known() ?? []).filter(({ data }) => isUsable(data) === isAvailable);
  });
  protected readonly lastPage = computed(() => Math.max(1, Math.ceil(this.shown().length / PAGE_SIZE)));
  /** The list may have become shorter meanwhile. */
  protected readonly page = linkedSignal<{ section: string; last: number }, number>({
    source: () => ({ section: this.section(), last: this.lastPage() }),
    computation: ({ section, last }, previous) =>
      previous?.source.section === section ? Math.min(previous.value, last) : 1,
  });
  protected readonly rows = computed(() =>
    this.shown().slice((this.page() - 1) * PAGE_SIZE, this.page() * PAGE_SIZE),
  );

  /** Id of the redemption whose code is about to be shown. */
  protected readonly opening = signal('');

  protected async goToRedeem({ id, data }: Exchange): Promise<void> {
    this.opening.set(id);
    try {
      const product = await this.findProtectedProduct(data);
      if (!this.isShown()) return;
      if (product) {
        await this.navigation.navigateForward(`/${HomeRoutes.PRODUCT_VIEW_KELVO}`, { state: { product } });
      } else {
        const { sku, code, category, fullName } = data;
        const state: GiftCardNavState = { sku, code, category, fullName };
        await this.navigation.navigateForward(`/${HomeRoutes.GIFT_CARD}`, { state });
      }
    } catch {
      if (this.isShown() && (await this.alerts.openErrorAlert(this.router.url)))
        await this.goToRedeem({ id, data });
    } finally {
      this.opening.set('');
    }
  }

  /** Nothing when the code may be shown at once. */
  private async findProtectedProduct(redemption: ProductTransaction): Promise<CatalogueProduct | undefined> {
    const { sku, code, points, category, fullName } = redemption;
    const { activeKelvoViewRedeemed, name } = (await this.catalogue.getCategory(category)) ?? {};
    if (!activeKelvoViewRedeemed) return undefined;
    // Its code was paid for, even if the product has left the catalogue.
    const product = (await this.catalogue.getProduct(sku)) ?? { ...redemption, active: false };
    const categoryTitle = (await this.catalogue.getGroupName(product)) ?? name ?? '';
    return toCatalogueProduct(sku, { ...product, points, category, fullName }, { categoryTitle, code });
  }
}
