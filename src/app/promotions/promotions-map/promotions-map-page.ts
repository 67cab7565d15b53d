import { Component, computed, inject, resource, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { awaitPosition } from '@app/core/phone/location';
import { getCurrentDistance, type GeoPosition } from '@app/core/utils/distances';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import type { GoogleMaps } from '../map/google-maps';
import { MapComponent } from '../map/map-component';
import { Places } from '../map/places';
import { positionOf, REGIONAL_PROMOTIONS, type Promotion, type PromotionsConfig } from '../promotion';
import { PromotionRowComponent } from '../promotion-row-component';
import { PromotionService } from '../promotion-service';
import { SaleComponent } from '../sale-component';
import { type CompanyInfo, describePlace, describePromotion } from './company-info';

/** In Lima, for customers who don't say where they are. */
const DEFAULT_POSITION: GeoPosition = { latitude: -12.094094, longitude: -77.024895 };

/** A promotion where it can be had. */
interface Spot {
  promotion: Promotion;
  position: GeoPosition;
  /** Names a place that the maps provider found. */
  placeId?: string;
}

/** The promotions around the customer. */
@Component({
  selector: 'app-promotions-map',
  imports: [
    GlobalHeaderComponent,
    IonContent,
    MapComponent,
    PromotionRowComponent,
    RouterLink,
    SaleComponent,
  ],
  templateUrl: './promotions-map-page.html',
  styleUrls: ['../map/map-page.scss', './promotions-map-page.scss'],
})
export class PromotionsMapPage {
  private readonly service = inject(PromotionService);
  protected readonly promotions = `/${HomeRoutes.PROMOTIONS}`;

  /** Asked for at once: the map takes its time. */
  private readonly catalogue = Promise.all([
    this.service.getActivePromotions().catch((): Promotion[] => []),
    this.service.getConfig(),
  ]);
  private readonly visitor = resource({ loader: async () => (await awaitPosition()) ?? null });
  protected readonly center = computed(() =>
    this.visitor.hasValue() ? (this.visitor.value() ?? DEFAULT_POSITION) : undefined,
  );

  private places?: Places;
  private readonly spots = signal<Spot[]>([]);
  private readonly selected = signal<Spot | undefined>(undefined);
  protected readonly pins = computed(() =>
    this.spots().map((spot) => ({
      position: spot.position,
      title: spot.promotion.list.title ?? '',
      icon: `assets/icons/pin-benefits${spot === this.selected() ? '-active' : ''}.png`,
    })),
  );

  /** The selected promotion, unless the customer wants to see the whole map. */
  protected readonly shown = signal<Promotion | undefined>(undefined);
  protected readonly company = resource({
    params: () => this.selected(),
    loader: ({ params: spot }) => this.describe(spot),
  });
  protected readonly distance = computed(() => {
    const spot = this.selected();
    const visitor = this.visitor.value();
    if (!spot || !visitor) return '';
    const place = isRegional(spot.promotion) ? positionOf(spot.promotion) : undefined;
    return getCurrentDistance(visitor, place ?? spot.position).distance;
  });

  protected select(pin: number): void {
    const spot = this.spots()[pin];
    this.selected.set(spot);
    this.shown.set(spot.promotion);
  }

  protected async placePromotions({ provider, map }: { provider: GoogleMaps; map: object }): Promise<void> {
    this.places = new Places(provider, map);
    const [promotions, config] = await this.catalogue;
    for (const promotion of promotions.filter(({ isSearchable }) => isSearchable)) {
      if (isRegional(promotion) && config?.regionals) this.placeRegional(promotion, config);
      else if (promotion.searchKeyword) void this.placeByKeyword(promotion, promotion.searchKeyword);
    }
  }

  private placeRegional(promotion: Promotion, { maxDistance }: PromotionsConfig): void {
    const position = positionOf(promotion);
    if (!position || getCurrentDistance(this.center()!, position).value > maxDistance) return;
    this.spots.update((spots) => [...spots, { promotion, position }]);
  }

  private async placeByKeyword(promotion: Promotion, keyword: string): Promise<void> {
    const places = await this.places!.search(this.center()!, keyword);
    const found = places.map(({ place_id: placeId, geometry: { location } }) => ({
      promotion,
      position: { latitude: location.lat(), longitude: location.lng() },
      placeId,
    }));
    this.spots.update((spots) => [...spots, ...found]);
  }

  private async describe({ promotion, placeId }: Spot): Promise<CompanyInfo | undefined> {
    if (isRegional(promotion) || !placeId) return describePromotion(promotion);
    const place = await this.places!.find(placeId);
    return place && describePlace(place);
  }
}

function isRegional({ promotionType }: Promotion): boolean {
  return promotionType === REGIONAL_PROMOTIONS;
}
