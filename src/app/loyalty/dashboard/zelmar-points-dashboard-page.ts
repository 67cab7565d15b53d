import { Component, computed, inject, resource, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router, RouterLink } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { filter, throttle } from 'rxjs';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { ObserverService } from '@app/core/data/observer-service';
import { RewardPointsService } from '@app/core/data/reward-points-service';
import { lastValue } from '@app/core/utils/last-value';
import { watchPresence } from '@app/core/utils/presence';
import { until } from '@app/core/utils/waiting';
import { CarouselComponent } from '@app/shared/carousel/carousel-component';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { ExplanationComponent } from '@app/shared/tooltip/explanation-component';
import { CatalogueService } from '../catalogue-service';
import { PerseguidoraComponent } from '../category/perseguidora-component';
import { GlobalHeaderVantaComponent } from '../global-header-vanta-component';
import { AVAILABLE_POINTS_TOOLTIP_MODAL } from '../loyalty-messages';
import { PointsLogoComponent } from '../points-logo-component';
import { CanjeProductComponent } from '../redemptions/canje-product-component';

/** With that many groups or fewer, one row holds them. */
const MAX_IN_ONE_ROW = 3;

/** What the customer's points buy, what they have bought, and the category that they lead to. */
@Component({
  selector: 'app-zelmar-points-dashboard',
  imports: [
    CanjeProductComponent,
    CarouselComponent,
    ExplanationComponent,
    GlobalHeaderVantaComponent,
    IonContent,
    PerseguidoraComponent,
    PointsLogoComponent,
    PrivateDirective,
    RetryComponent,
    RouterLink,
  ],
  templateUrl: './zelmar-points-dashboard-page.html',
  styleUrl: './zelmar-points-dashboard-page.scss',
})
export class ZelmarPointsDashboardPage implements ViewWillEnter {
  private readonly catalogue = inject(CatalogueService);
  private readonly points = inject(RewardPointsService);
  private readonly router = inject(Router);

  protected readonly AVAILABLE_POINTS_TOOLTIP_MODAL = AVAILABLE_POINTS_TOOLTIP_MODAL;
  protected readonly productList = `/${HomeRoutes.PRODUCT_LIST}`;

  protected readonly tabs = ['Catálogo', 'Mis Canjes', 'Mi Categoría'];
  /** From 1 on. */
  protected readonly tabindex = signal(1);
  private readonly redemptions = viewChild.required(CanjeProductComponent);

  protected readonly available = this.points.availableZelmarPoints;
  protected readonly groups = resource({ loader: () => this.catalogue.getProductGroups() });
  protected readonly knownGroups = lastValue(this.groups);
  protected readonly rows = computed(() => {
    const groups = this.knownGroups() ?? [];
    if (groups.length <= MAX_IN_ONE_ROW) return [groups];
    const half = Math.ceil(groups.length / 2);
    return [groups.slice(0, half), groups.slice(half)];
  });
  protected readonly redeems = resource({ loader: () => this.catalogue.getRedeems() });
  protected readonly knownRedeems = lastValue(this.redeems);
  protected readonly brochure = resource({ loader: () => this.catalogue.getBrochure() });

  constructor() {
    const isShown = watchPresence();
    // Also whoever is here already may be sent to another tab.
    this.router.events
      .pipe(
        filter((event) => event instanceof NavigationEnd),
        filter(isShown),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.followTab());
    // The bank may still be carrying out a redemption when the customer comes to look for it.
    inject(ObserverService)
      .raised.pipe(
        filter(isShown),
        throttle(() => this.renew(), { leading: true, trailing: true }),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  ionViewWillEnter(): void {
    this.redemptions().exchanges.reload();
    void this.points.renewPoints();
    // The catalogue seldom changes.
    [this.groups, this.redeems, this.brochure]
      .filter((part) => part.error())
      .forEach((part) => part.reload());
  }

  protected select(tab: number): void {
    if (tab === this.tabindex()) return;
    this.tabindex.set(tab);
    if (tab === 1) [this.groups, this.redeems].forEach((part) => part.reload());
  }

  private followTab(): void {
    const { trigger, extras } = this.router.lastSuccessfulNavigation()!;
    // Whoever comes back finds the tab as it was.
    if (trigger === 'imperative') this.tabindex.set(extras.state?.['tabindex'] ?? this.tabindex());
  }

  private async renew(): Promise<void> {
    const { exchanges } = this.redemptions();
    // What is under way may have left the bank before the change.
    await until(() => !exchanges.isLoading());
    exchanges.reload();
    await Promise.all([this.points.renewPoints(), until(() => !exchanges.isLoading())]);
  }
}
