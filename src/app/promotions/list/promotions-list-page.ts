import { Component, computed, inject, resource } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { getPosition } from '@app/core/phone/location';
import { getDistanceFromLatLonInKm } from '@app/core/utils/distances';
import { watchPresence } from '@app/core/utils/presence';
import { AlertService } from '@app/shared/alert/alert-service';
import { CarouselComponent } from '@app/shared/carousel/carousel-component';
import { FooterHomeComponent } from '@app/shared/footer/footer-home-component';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { RetryComponent } from '@app/shared/retry/retry-component';
import {
  positionOf,
  REGIONAL_PROMOTIONS,
  type Promotion,
  type PromotionsConfig,
  type PromotionType,
} from '../promotion';
import { PromotionRowComponent } from '../promotion-row-component';
import { PromotionService } from '../promotion-service';
import { SaleComponent } from '../sale-component';

const MAX_SLIDES = 5;

interface Catalogue {
  promotions: Promotion[];
  types: PromotionType[];
  config?: PromotionsConfig;
}

/** What shops offer the bank's customers: a few in a slider, then all of them by kind. */
@Component({
  selector: 'app-promotions-list',
  imports: [
    CarouselComponent,
    FooterHomeComponent,
    GlobalHeaderComponent,
    IonContent,
    PromotionRowComponent,
    RetryComponent,
    RouterLink,
    SaleComponent,
    ZelmarLoaderComponent,
  ],
  templateUrl: './promotions-list-page.html',
  styleUrl: './promotions-list-page.scss',
})
export class PromotionsListPage {
  private readonly alerts = inject(AlertService);
  private readonly isShown = watchPresence();
  private readonly router = inject(Router);
  private readonly service = inject(PromotionService);

  protected readonly catalogue = resource({ loader: () => this.loadCatalogue() });
  /** Nobody waits for it: what is near the customer joins the others once the device has told where that is. */
  private readonly position = resource({ loader: () => getPosition() });

  protected readonly slides = computed(() => {
    const { promotions = [] } = this.catalogue.hasValue() ? this.catalogue.value() : {};
    return promotions
      .filter(({ list }) => list.featuredProduct && list.slideOrder !== undefined)
      .sort((one, other) => one.list.slideOrder! - other.list.slideOrder!)
      .slice(0, MAX_SLIDES);
  });

  protected readonly sections = computed(() => {
    if (!this.catalogue.hasValue()) return [];
    const { promotions, types, config } = this.catalogue.value();
    return types
      .map((type) => ({
        ...type,
        promotions: promotions.filter(
          (promotion) =>
            promotion.promotionType === type.id &&
            (type.id !== REGIONAL_PROMOTIONS || this.isNear(promotion, config)),
        ),
      }))
      .filter(({ promotions }) => promotions.length);
  });

  private async loadCatalogue(): Promise<Catalogue> {
    try {
      const [general, personal, types, config] = await Promise.all([
        this.service.getActivePromotions(),
        this.service.getPersonalPromotions(),
        this.service.getPromotionsType(),
        this.service.getConfig(),
      ]);
      return { promotions: [...general, ...personal], types, config };
    } catch (failure) {
      console.error('getPromotionsError', failure);
      if (this.isShown()) void this.alerts.openErrorAlert(this.router.url, { hideRetry: true });
      throw failure;
    }
  }

  private isNear(promotion: Promotion, config?: PromotionsConfig): boolean {
    if (!config) return true;
    const position = this.position.value();
    if (!config.regionals || !position) return false;
    const place = positionOf(promotion);
    return !place || getDistanceFromLatLonInKm(position, place) < config.maxDistance;
  }
}
