import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavigationEnd, type NavigationExtras, Router } from '@angular/router';
import { isPlatform, MenuController, NavController } from '@ionic/angular';
import { filter, map } from 'rxjs';
import { MenuEvents } from '@app/core/analytics/events/home-menu-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { KASNET_ROUTE, type MenuConfiguration, type MenuEntry } from '@app/core/constants/menu-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { AgenciesService } from '@app/core/data/agencies-service';
import { RewardPointsService } from '@app/core/data/reward-points-service';
import { UserService } from '@app/core/data/user-service';
import { getAppVersion } from '@app/core/phone/app-store';
import { isNative } from '@app/core/phone/platform';
import { SignOutService } from '@app/core/session/sign-out-service';
import { StorageService } from '@app/core/session/storage-service';
import { capitalizeWords } from '@app/core/utils/texts';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { menuEntries } from './menu-entries';
import { RateAppService } from './rate-app-service';

/** The signed-in customer's way to every page, and out. */
@Component({
  selector: 'app-side-menu',
  imports: [BusyDirective],
  templateUrl: './side-menu-component.html',
  styleUrl: './side-menu-component.scss',
})
export class SideMenuComponent {
  private readonly agencies = inject(AgenciesService);
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly exit = inject(SignOutService);
  private readonly menu = inject(MenuController);
  private readonly navigation = inject(NavController);
  private readonly rating = inject(RateAppService);
  private readonly router = inject(Router);
  private readonly storage = inject(StorageService);
  private readonly user = inject(UserService);

  protected readonly HomeRoutes = HomeRoutes;
  protected readonly names = computed(() => capitalizeWords(this.user.userInformation()?.names ?? ''));
  protected readonly category = inject(RewardPointsService).category;
  protected readonly leaving = signal(false);

  protected readonly currentRoute = toSignal(
    this.router.events.pipe(
      filter((event) => event instanceof NavigationEnd),
      map(({ urlAfterRedirects }) => urlAfterRedirects),
    ),
    { initialValue: this.router.url },
  );

  protected readonly primary = signal<MenuEntry[]>([]);
  protected readonly secondary = signal<MenuEntry[]>([]);

  constructor() {
    void this.loadEntries();
  }

  protected navigateToRoute({ route }: MenuEntry): void {
    void this.menu.close();
    if (route === KASNET_ROUTE) {
      void this.openKasnetAgencies();
      return;
    }
    void this.analytics.menuTag(route, null);
    if (/^https?:/.test(route)) window.open(route, AppConstants.TARGET_BLANK);
    else this.open(route, { replaceUrl: route === `/${HomeRoutes.CREDIT}` });
  }

  protected updateContactData(): void {
    void this.menu.close();
    const route = `/${HomeRoutes.CONTACT_INFORMATION}`;
    void this.analytics.menuTag(route);
    this.open(route);
  }

  protected openEmergency(): void {
    void this.menu.close();
    void this.analytics.pushEntry(MenuEvents.HOME_EMERGENCY_MENU);
    this.open(`/${HomeRoutes.EMERGENCY}`, { state: { internal: true } });
  }

  protected async openSignoutModal(): Promise<void> {
    this.leaving.set(true);
    void this.analytics.pushEntry(MenuEvents.HOME_CLOSE_SESSIONS, { sub_category: 'menu' });
    await this.rating.rateAppAlert().catch(() => {
      // Nobody is kept in for that.
    });
    await this.exit.signOut();
  }

  private open(route: string, extras: NavigationExtras = {}): void {
    void this.navigation.navigateForward(route, { ...extras, animated: false });
  }

  private async openKasnetAgencies(): Promise<void> {
    void this.analytics.pushEntry(MenuEvents.HOME_AGENCIASKASNET_MENU);
    const { value } = await this.agencies.getKasnetAgencies();
    window.open(value, AppConstants.TARGET_BLANK);
  }

  private async loadEntries(): Promise<void> {
    const [configured, version] = await Promise.all([
      this.storage.get<Partial<MenuConfiguration>>('menu'),
      isNative() ? getAppVersion().catch(() => undefined) : undefined,
    ]);
    const device = isPlatform('desktop') ? 'desktop' : 'mobile';
    this.primary.set(menuEntries('primary', configured, device, version));
    this.secondary.set(menuEntries('secondary', configured, device, version));
  }
}
