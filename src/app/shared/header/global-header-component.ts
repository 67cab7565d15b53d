import { booleanAttribute, Component, effect, inject, input, output, signal } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { MenuController, NavController } from '@ionic/angular';
import { MenuEvents } from '@app/core/analytics/events/home-menu-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { AuthService } from '@app/core/auth/auth-service';
import { SignOutService } from '@app/core/auth/sign-out-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { OpenAccountReasons, OpenAccountStorageKeys } from '@app/core/constants/open-account-steps';
import { OpenAccountService } from '@app/core/data/open-account-service';
import { delay } from '@app/core/utils/waiting';
import { BrandComponent } from '@app/shared/brand/brand-component';
import { BackButtonDirective } from '@app/shared/button/back-button-directive';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { FocusOnChangeDirective } from '@app/shared/focus/focus-on-change-directive';
import { SIGN_OUT_CONFIRM_MODAL } from '@app/shared/modal/messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { PointsChipComponent } from '@app/shared/points/points-chip-component';
import { HeaderShortcutsComponent } from './header-shortcuts-component';

/** The longest that signing out waits for the bank to note an unfinished account opening. */
const REPORT_MS = 3000;

/** Top of nearly every page: back arrow and title on phones, logo, points and "Cerrar sesión" on wide screens. */
@Component({
  selector: 'app-global-header',
  // Written into a page's template, it would also pop up under the pointer.
  host: { '[attr.title]': 'null' },
  imports: [
    BackButtonDirective,
    BrandComponent,
    BusyDirective,
    FocusOnChangeDirective,
    HeaderShortcutsComponent,
    PointsChipComponent,
  ],
  templateUrl: './global-header-component.html',
  styleUrl: './global-header-component.scss',
})
export class GlobalHeaderComponent {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly exit = inject(SignOutService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly openAccount = inject(OpenAccountService);
  private readonly route = inject(ActivatedRoute);
  protected readonly menu = inject(MenuController);

  /** Only phones show it. */
  readonly title = input('');
  /** With a number of steps, a counter stands above the title. */
  readonly totalStep = input(0);
  readonly currentStep = input(0);
  readonly hideBackButton = input(false, { transform: booleanAttribute });
  /** The arrow only tells the page. */
  readonly customBackEvent = input(false, { transform: booleanAttribute });
  /** The arrow leads one step back in what the page asks. The phone's back button follows it there. */
  readonly stepsBack = input(false, { transform: booleanAttribute });
  readonly backButtonClick = output<void>();

  private readonly url = inject(Router).url;
  protected readonly atHome = /^\/home(\?|$)/.test(this.url);
  /** There, wide screens have the menu beside every page. */
  protected readonly inSignedInArea = this.url.startsWith('/home');
  protected readonly signedIn = inject(AuthService).isAuthenticated();
  /** Without a session there is no menu, unless the page brings its own. */
  readonly hideMenu = input(!this.signedIn, { transform: booleanAttribute });
  protected readonly leaving = signal(false);
  protected readonly atWork = inject(ExecutionService).atWork;

  constructor() {
    effect(() => void this.menu.swipeGesture(!this.hideMenu()));
  }

  protected goBack(): void {
    const from = this.route.snapshot.paramMap.get('from');
    if (this.customBackEvent()) this.backButtonClick.emit();
    else if (from === null || from === 'login')
      void this.navigation.navigateBack(this.signedIn ? '/home' : '/login');
    else this.navigation.back();
  }

  protected async openSignoutModal(): Promise<void> {
    void this.analytics.pushEntry(MenuEvents.HOME_CLOSE_SESSIONS, { sub_category: 'header' });
    // A question that can't be asked keeps nobody in.
    const answer = await this.modals
      .open(SIGN_OUT_CONFIRM_MODAL)
      .catch(() => AppConstants.MODAL_PRIMARY_PRESSED);
    if (answer !== AppConstants.MODAL_PRIMARY_PRESSED || !(await this.exit.mayLeave())) return;
    this.leaving.set(true);
    await Promise.race([this.logCaptacion(), delay(REPORT_MS)]);
    await this.exit.signOut();
  }

  /** Reports an account opening that this sign-out cuts short. */
  private async logCaptacion(): Promise<void> {
    try {
      const stepIdentification = sessionStorage.getItem(OpenAccountStorageKeys.STEP_OPEN_ACCOUNT);
      const typeAccount = sessionStorage.getItem(OpenAccountStorageKeys.CODE_OPEN_ACCOUNT);
      if (!stepIdentification) return;
      await this.openAccount.logOpenAccount({
        reasonIdentification: OpenAccountReasons.CERRAR_SESION,
        stepIdentification,
        typeAccount: typeAccount ?? '',
      });
    } catch (failure) {
      console.error('Error en logCaptacion:', failure);
    }
  }
}
