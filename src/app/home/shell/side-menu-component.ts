import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { isPlatform, NavController } from '@ionic/angular';
import { filter, map } from 'rxjs';
import { MenuEvents } from '@app/core/analytics/events/home-menu-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { SignOutService } from '@app/core/auth/sign-out-service';
import type { StartConfiguration } from '@app/core/cloud/start-configuration';
import { AppConstants } from '@app/core/constants/app-constants';
import { KASNET_ROUTE, type MenuEntry } from '@app/core/constants/menu-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { AgenciesService } from '@app/core/data/agencies-service';
import { PdfService } from '@app/core/data/pdf-service';
import { RewardPointsService } from '@app/core/data/reward-points-service';
import { UserService } from '@app/core/data/user-service';
import { getAppVersion } from '@app/core/phone/app-store';
import { isNative } from '@app/core/phone/platform';
import { StorageService } from '@app/core/phone/storage-service';
import { capitalizeWords } from '@app/core/utils/texts';
import { AlertService } from '@app/shared/alert/alert-service';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { closeMenu, respectStillness } from '@app/shared/header/close-menu';
import { menuEntries } from './menu-entries';
import { RateAppService } from './rate-app-service';

/** Always there, whatever the bank configures. */
const EMERGENCY = { title: 'Emergencias', route: `/${HomeRoutes.EMERGENCY}` };

/** The signed-in customer's way to every page, and out. */
@Component({
  selector: 'app-side-menu',
  imports: [BusyDirective, PrivateDirective],
  templateUrl: './side-menu-component.html',
  styleUrl: './side-menu-component.scss',
})
export class SideMenuComponent {
  private readonly agencies = inject(AgenciesService);
  private readonly alerts = inject(AlertService);
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly exit = inject(SignOutService);
  private readonly navigation = inject(NavController);
  private readonly pdf = inject(PdfService);
  private readonly rating = inject(RateAppService);
  private readonly router = inject(Router);
  private readonly storage = inject(StorageService);
  private readonly user = inject(UserService);

  protected readonly HomeRoutes = HomeRoutes;
  protected readonly names = computed(() => capitalizeWords(this.user.userInformation()?.names ?? ''));
  protected readonly category = inject(RewardPointsService).category;
  protected readonly leaving = signal(false);

  /** Where the entry to mark leads. Pages without an entry of their own name one in their route's data. */
  protected readonly currentRoute = toSignal(
    this.router.events.pipe(
      filter((event) => event instanceof NavigationEnd),
      map(({ urlAfterRedirects }) => {
        let page = this.router.routerState.snapshot.root;
        while (page.firstChild) page = page.firstChild;
        return page.data['menuEntry'] ?? urlAfterRedirects.split(/[;?#]/)[0];
      }),
    ),
    { initialValue: this.router.url },
  );

  /** The pages of the customer's products, then the others. */
  protected readonly groups = signal<Pick<MenuEntry, 'title' | 'route' | 'icon'>[][]>([]);

  constructor() {
    respectStillness();
    void this.loadEntries();
  }

  /** `fromHeader` tells the link beside the customer's name from the entry of the same page. */
  protected navigateToRoute(route: string, fromHeader = false): void {
    void closeMenu();
    if (route === KASNET_ROUTE) {
      void this.analytics.pushEntry(MenuEvents.HOME_AGENCIASKASNET_MENU);
      this.openKasnetAgencies();
      return;
    }
    void this.analytics.menuTag(route, fromHeader || null);
    if (/^https?:/.test(route)) window.open(route, AppConstants.TARGET_BLANK, 'noopener');
    else if (route !== this.router.url) {
      const replaceUrl = route === `/${HomeRoutes.CREDIT}`;
      void this.navigation.navigateForward(route, { animated: false, replaceUrl });
    }
  }

  protected async openSignoutModal(): Promise<void> {
    if (!(await this.exit.mayLeave())) return void closeMenu();
    this.leaving.set(true);
    void this.analytics.pushEntry(MenuEvents.HOME_CLOSE_SESSIONS, { sub_category: 'menu' });
    await this.rating.rateAppAlert().catch(() => {
      // Nobody is kept in for that.
    });
    await this.exit.signOut();
  }

  private openKasnetAgencies(): void {
    const retry = () => this.openKasnetAgencies();
    this.pdf
      .openPdf(this.agencies.getKasnetAgencies())
      .catch(() => this.alerts.openErrorAlert(this.router.url, { retry }));
  }

  private async loadEntries(): Promise<void> {
    const [configured, version] = await Promise.all([
      this.storage.get<StartConfiguration['menu']>('menu'),
      isNative() ? getAppVersion().catch(() => undefined) : undefined,
    ]);
    const device = isPlatform('desktop') ? 'desktop' : 'mobile';
    this.groups.set([
      menuEntries('primary', configured, device, version),
      [...menuEntries('secondary', configured, device, version), EMERGENCY],
    ]);
  }
}
