import { ApplicationRef, Component, inject, Injector } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { IonApp } from '@ionic/angular/ion-app';
import { startSessionRecording } from '@app/core/analytics/session-recording';
import { startSiteTag } from '@app/core/analytics/site-tag';
import { RouteConstants } from '@app/core/constants/route-constants';
import { Environment } from '@app/core/environment/environment';
import { SwUpdateService } from '@app/core/environment/sw-update-service';
import { isNative } from '@app/core/phone/platform';
import { ignoreStrayTaps } from '@app/shared/button/stray-taps';
import { keepFocusOnPage } from '@app/shared/focus/page-focus';
import { PageOutlet } from '@app/shared/outlet/page-outlet';
import { startSliding } from './provide-ionic';

const STACK_ROOTS = [`/${RouteConstants.LOGIN}`, `/${RouteConstants.HOME}`];

@Component({
  selector: 'app-root',
  imports: [IonApp, PageOutlet],
  template: `
    <ion-app>
      <ion-router-outlet
        (stackWillChange)="closeOtherPages($event.enteringView.url)"
        (stackDidChange)="showApp()"
      />
      @if (router.currentNavigation()) {
        <div class="turning" role="progressbar" aria-label="Cargando"></div>
      }
    </ion-app>
  `,
  styles: `
    /* A page comes with its first visit. Only a tap that stays without an answer for a moment needs one. */
    .turning {
      position: absolute;
      z-index: 1;
      top: var(--ion-safe-area-top, 0px);
      width: 100%;
      height: 4px;
      background: var(--color-gold);
      transform-origin: left;
      transition: opacity var(--motion-fast) 0.25s;
      animation: turning 6s var(--ease-enter) both;
    }
    /* The page that is to be left may ask first. */
    .turning:has(~ ion-modal) {
      display: none;
    }
    @starting-style {
      .turning {
        opacity: 0;
      }
    }
    @keyframes turning {
      from {
        transform: scaleX(0);
      }
      to {
        transform: scaleX(0.95);
      }
    }
  `,
})
export class AppComponent {
  private readonly app = inject(ApplicationRef);
  private readonly navigation = inject(NavController);
  protected readonly router = inject(Router);

  constructor() {
    keepFocusOnPage();
    ignoreStrayTaps();
    void startSessionRecording(this.router);
    startSiteTag(this.router);
    const injector = inject(Injector);
    if (Environment.TRACKER_KEY) {
      void import('@app/core/analytics/synerise-service').then((m) =>
        injector.get(m.SyneriseService).start(),
      );
    }
    inject(SwUpdateService).initializeSwUpdate();
    if (isNative()) {
      void import('@app/core/phone/phone-shell').then(({ preparePhoneShell }) =>
        preparePhoneShell(() => this.navigation.navigateBack(`/${RouteConstants.HOME}`)),
      );
      void import('@app/core/cloud/notification-service').then((m) => {
        const notifications = injector.get(m.NotificationService);
        notifications.listenToTappedNotifications();
        return notifications.grantPermission();
      });
    }
  }

  /**
   * Login and home begin a stack of their own, by whichever way the customer gets there: what lay beneath would come
   * back to life at the next sign-in.
   */
  protected closeOtherPages(entering: string): void {
    if (STACK_ROOTS.includes(entering)) this.navigation.setDirection('root');
  }

  /** The page of `index.html` stays until there is another one to look at. */
  protected showApp(): void {
    const startPage = document.getElementById('start');
    if (!startPage) return;
    startPage.remove();
    void this.app.whenStable().then(() => {
      // The customer signs in next, and is home: the code for it loads while they type.
      void startSliding();
      void import('./access/login/sign-in');
      void import('./home/home.routes');
      void import('./home/dashboard/home-page');
      // Whoever loses the connection later must still be told so.
      void import('@app/shared/modal/dialogs');
    });
  }
}
