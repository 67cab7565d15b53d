import { Component, computed, inject, input, resource, signal } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { NavController, type ViewWillEnter } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { RewardPointsService } from '@app/core/data/reward-points-service';
import { watchPresence } from '@app/core/utils/presence';
import { AlertService } from '@app/shared/alert/alert-service';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { ModalService } from '@app/shared/modal/modal-service';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { type Product, toCatalogueProduct } from '../catalogue';
import { CatalogueService } from '../catalogue-service';
import { GlobalHeaderVantaComponent } from '../global-header-vanta-component';
import { POINTS_UNAVAILABLE_MODAL } from '../loyalty-messages';
import { prepareRetreat } from '../retreat';
import { mensaje_puntos } from './listed-product';

const { LATAM } = AppConstants.GiftCardType;

interface ListedProduct {
  sku: string;
  product: Product;
  canRedeem: boolean;
  mustWait: boolean;
}

/** What points buy: the products of a group, or of a set that the bank has put together. */
@Component({
  selector: 'app-product-list',
  imports: [
    BusyDirective,
    GlobalHeaderVantaComponent,
    IonContent,
    PrivateDirective,
    RetryComponent,
    RouterLink,
    ZelmarLoaderComponent,
  ],
  templateUrl: './product-list-page.html',
  styleUrl: './product-list-page.scss',
})
export class ProductListPage implements ViewWillEnter {
  private readonly alerts = inject(AlertService);
  private readonly catalogue = inject(CatalogueService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly points = inject(RewardPointsService);
  private readonly retreat = prepareRetreat();
  private readonly router = inject(Router);
  private readonly isShown = watchPresence();

  /** "1" for a group, anything else for a set. */
  readonly type = input<string>();
  readonly id = input<string>();

  protected readonly dashboard = `/${HomeRoutes.ZELMAR_POINTS_DASHBOARD}`;

  protected readonly list = resource({
    params: () => ({ isGroup: this.type() === '1', id: this.id() ?? '' }),
    loader: ({ params: { isGroup, id } }) => this.cargarProductos(isGroup, id),
  });
  protected readonly typeTitle = computed(() => (this.list.hasValue() ? this.list.value().title : ''));
  protected readonly sortedType = signal<'asc' | 'desc'>('asc');
  protected readonly productList = computed(() => {
    const products = this.list.hasValue() ? this.list.value().products : [];
    const availablePoints = this.points.availableZelmarPoints();
    const sign = this.sortedType() === 'asc' ? 1 : -1;
    return products
      .map((entry) => ({ ...entry, label: mensaje_puntos(entry.product, { ...entry, availablePoints }) }))
      .sort((one, other) => sign * (one.product.points - other.product.points));
  });

  /** SKU of the product that is about to be shown. */
  protected readonly opening = signal('');

  ionViewWillEnter(): void {
    // Whoever comes back may have redeemed something. The first visit's request is under way.
    this.list.reload();
    void this.checkPoints();
  }

  protected async goToProduct(entry: ListedProduct): Promise<void> {
    const { sku, product, canRedeem } = entry;
    this.opening.set(sku);
    try {
      const stock = await this.catalogue.getCurrentStock(sku, product.daysToRedeemBeforeItExpires);
      this.catalogue.updateProductStock(sku, stock);
      if (!this.isShown()) return;
      const details = { categoryTitle: this.typeTitle(), canRedeem };
      await this.navigation.navigateForward(`/${HomeRoutes.PRODUCT}`, {
        state: { product: toCatalogueProduct(sku, { ...product, stock }, details) },
      });
    } catch {
      if (this.isShown() && (await this.alerts.openErrorAlert(this.router.url)))
        await this.goToProduct(entry);
    } finally {
      this.opening.set('');
    }
  }

  private async cargarProductos(
    isGroup: boolean,
    id: string,
  ): Promise<{ title: string; products: ListedProduct[] }> {
    const [{ title, products }, categories, isWithinLimit, mustWait] = await Promise.all([
      isGroup ? this.catalogue.getGroupProducts(id) : this.catalogue.getFeaturedProducts(id),
      this.catalogue.getCategories(),
      this.catalogue.getYearlyLimits(),
      this.catalogue.checkWaitingTime(),
    ]);
    // Miles are redeemed elsewhere.
    const offered = categories.map(({ categoryId }) => categoryId).filter((category) => category !== LATAM);
    return {
      title,
      products: products
        .filter(({ data }) => offered.includes(data.category))
        .map(({ id: sku, data: product }) => ({
          sku,
          product,
          canRedeem: isWithinLimit(sku, product),
          mustWait,
        })),
    };
  }

  /** Whoever has no points at all can't redeem anything. Unknown ones keep nobody from looking. */
  private async checkPoints(): Promise<void> {
    const records = await this.points.getPendingPoints().catch(() => undefined);
    if (records?.length !== 0 || !this.isShown()) return;
    void this.modals.open(POINTS_UNAVAILABLE_MODAL);
    this.retreat(this.dashboard);
  }
}
