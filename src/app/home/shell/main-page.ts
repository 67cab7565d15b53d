import { Component, ElementRef, inject, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, NavigationStart, Router } from '@angular/router';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular/common';
import { IonMenu } from '@ionic/angular/ion-menu';
import { IonSplitPane } from '@ionic/angular/ion-split-pane';
import { fromEvent, map, startWith } from 'rxjs';
import { NotificationService } from '@app/core/cloud/notification-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { DeviceService, getPlatformName, getWildField1 } from '@app/core/data/device-service';
import { MenuOptionsService } from '@app/core/data/menu-options-service';
import { ObserverService } from '@app/core/data/observer-service';
import { UserService } from '@app/core/data/user-service';
import { NavCheckerService } from '@app/core/session/nav-checker-service';
import { SessionKeys } from '@app/core/session/session-keys';
import { getUserInfo, setInformativeModalsViewed } from '@app/core/session/session-values';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { PageOutlet } from '@app/shared/outlet/page-outlet';
import { CampaignLinks } from './campaign-links';
import { fetchPages } from './fetch-pages';
import { SessionWatch } from './session-watch';
import { SideMenuComponent } from './side-menu-component';

/** Frames every page of the signed-in area: the menu stands beside it, or opens over it on phones. */
@Component({
  selector: 'app-main',
  imports: [IonMenu, IonSplitPane, PageOutlet, SideMenuComponent],
  templateUrl: './main-page.html',
  styleUrl: './main-page.scss',
})
export class MainPage implements ViewWillEnter, ViewWillLeave {
  private readonly device = inject(DeviceService);
  private readonly execution = inject(ExecutionService);
  private readonly notifications = inject(NotificationService);
  private readonly user = inject(UserService);
  private readonly watch = inject(SessionWatch);

  /** Opens where the thumb is: phones have the menu button at the right. */
  protected readonly side = toSignal(
    fromEvent(window, 'resize').pipe(
      startWith(null),
      map(() => (window.innerWidth > AppConstants.Breakpoints.MOBILE ? 'start' : 'end')),
    ),
    { requireSync: true },
  );
  /** Over the page, which nobody can reach then: not by keyboard either. */
  protected readonly menuOpen = signal(false);
  private readonly menu = viewChild.required(SideMenuComponent, { read: ElementRef });

  constructor() {
    new CampaignLinks();
    inject(MenuOptionsService)
      .checkMenuOptions()
      .catch(() => {
        // Whoever needs them asks again.
      });
    fetchPages(inject(ActivatedRoute).routeConfig!.children!).catch(() => {
      // They are fetched when they are opened.
    });
    this.lowerFlagOnLeavingHome();
    if (!inject(NavCheckerService).InHome) setInformativeModalsViewed();
  }

  ionViewWillEnter(): void {
    this.watch.startWatching();
    void this.execution.resolveDoubt();
    this.notifications.fetchNewNotifications(getUserInfo()!);
    void this.reportCustomer();
  }

  ionViewWillLeave(): void {
    sessionStorage.removeItem(SessionKeys.INFORMATIVE_MODALS_VIEWED);
  }

  /** From its first entry on, wherever the customer left it. */
  protected showMenu(): void {
    this.menu().nativeElement.scrollTop = 0;
    this.menuOpen.set(true);
  }

  private lowerFlagOnLeavingHome(): void {
    const router = inject(Router);
    const products = inject(ObserverService);
    router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
      if (event instanceof NavigationStart && router.url === '/home') products.changeValue(false);
    });
  }

  private async reportCustomer(): Promise<void> {
    try {
      const [profile, { ip }] = await Promise.all([this.user.getUserInformation(), this.device.getIP()]);
      this.user.loadUserInformation(profile, profile.documentNumber, {
        wildField: getWildField1(),
        platform: getPlatformName(),
        ip,
        navigator: navigator.vendor,
      });
    } catch (failure) {
      console.warn('The customer is not known yet', failure);
    }
  }
}
