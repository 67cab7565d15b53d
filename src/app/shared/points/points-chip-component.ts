import { Component, DestroyRef, inject, input, type OnInit } from '@angular/core';
import { NavController } from '@ionic/angular';
import { MenuEvents } from '@app/core/analytics/events/home-menu-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { RewardPointsService } from '@app/core/data/reward-points-service';
import { CategoryLogoComponent } from './category-logo-component';

/** The customer's points and category. A tap opens the points dashboard. */
@Component({
  selector: 'app-points-chip',
  host: { '(window:resize)': 'load()' },
  imports: [CategoryLogoComponent, PrivateDirective],
  template: `
    <button type="button" (click)="openDashboard()">
      @if (points.availableZelmarPoints(); as available) {
        <span appPrivate
          >Tienes <b>{{ available.toLocaleString('en-US') }}</b></span
        >
      }
      <app-category-logo [category]="points.category()" />
    </button>
  `,
  styles: `
    button {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: var(--space-3);
      width: 100%;
      min-height: 44px;
      color: var(--color-ink);
      font: var(--type-control);
      font-weight: 500;
    }
    app-category-logo {
      margin-left: auto;
    }
  `,
})
export class PointsChipComponent implements OnInit {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly navigation = inject(NavController);
  private readonly destroyed = inject(DestroyRef);
  protected readonly points = inject(RewardPointsService);

  /** The header of wide pages, or the foot of home on phones. */
  readonly place = input.required<'header' | 'footer'>();

  private loaded = false;

  ngOnInit(): void {
    this.load();
  }

  /** Once it has room: a phone may also be turned sideways. */
  protected load(): void {
    const onPhone = window.innerWidth <= AppConstants.Breakpoints.MOBILE;
    if (this.loaded || onPhone !== (this.place() === 'footer')) return;
    this.loaded = true;
    // Without an answer there is no figure to show.
    this.points.getConsolidatedPoints().catch(() => {});
    void this.points.loadCategory(this.destroyed);
  }

  protected openDashboard(): void {
    void this.analytics.pushEntry(MenuEvents.HOME_ZELMAR_POINT, { sub_category: this.place() });
    void this.navigation.navigateForward(`/${HomeRoutes.ZELMAR_POINTS_DASHBOARD}`);
  }
}
