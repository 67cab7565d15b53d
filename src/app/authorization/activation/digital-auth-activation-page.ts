import { Component, computed, ElementRef, inject, signal, viewChild } from '@angular/core';
import {
  NavController,
  Platform,
  type ViewDidEnter,
  type ViewWillEnter,
  type ViewWillLeave,
} from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import type { Subscription } from 'rxjs';
import { AuthService } from '@app/core/auth/auth-service';
import { NotificationService } from '@app/core/cloud/notification-service';
import { DigitalAuthConstants } from '@app/core/constants/digital-auth-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
import { openPermissionSettings } from '@app/core/phone/permissions';
import { getUserInfo } from '@app/core/session/session-values';
import { navigationState } from '@app/core/utils/navigation-state';
import { AskNotificationPermissionComponent } from '@app/shared/ask-notification-permission/ask-notification-permission-component';
import { takeFocusOnChange } from '@app/shared/focus/take-focus';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import { DigitalAuthComponent } from './digital-auth-component';
import { type ProvedCustomer, ScannerQrPromptComponent } from './scanner-qr-prompt-component';

const { KelvoFactorKeys, KelvoFactorTitles } = DigitalAuthConstants;

/** Above the arrow's own way back through the pages, and below that of menus and dialogs. */
const BACK_BUTTON_PRIORITY = 10;

const PROGRESS_STEPS = 5;

/** The way to Kelvo on this phone: who the customer is, the activation, and what became of it. */
@Component({
  selector: 'app-digital-auth-activation',
  imports: [
    AskNotificationPermissionComponent,
    DigitalAuthComponent,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
    ProgressBarControlComponent,
    ScannerQrPromptComponent,
  ],
  templateUrl: './digital-auth-activation-page.html',
})
export class DigitalAuthActivationPage implements ViewWillEnter, ViewDidEnter, ViewWillLeave {
  private readonly auth = inject(AuthService);
  private readonly navigation = inject(NavController);
  private readonly notifications = inject(NotificationService);
  private readonly outlet = inject(IonRouterOutlet);
  private readonly platform = inject(Platform);

  private readonly permission = viewChild.required(AskNotificationPermissionComponent);
  private readonly activation = viewChild(DigitalAuthComponent);
  private readonly prompt = viewChild(ScannerQrPromptComponent);

  /** The customer has read that they have Kelvo on another phone, and wants it here. */
  protected readonly movesKelvo = !!navigationState<{ movesKelvo: boolean }>()?.movesKelvo;
  protected readonly customer = signal(this.findSignedInCustomer());
  protected readonly hasActivePhone = signal(false);
  /** Names the factor that was chosen, when all is done. */
  protected readonly factorTitle = signal<string | undefined>(undefined);
  protected readonly progress = signal(1 / PROGRESS_STEPS);
  protected readonly PROGRESS_STEPS = PROGRESS_STEPS;
  protected readonly activeSteps = computed(() => Math.round(this.progress() * PROGRESS_STEPS));

  protected readonly asksForPermission = signal(false);
  protected readonly needsPermission = signal(false);
  protected readonly hasPermission = signal(true);
  /** Kelvo is of no use on a phone that shows no messages. */
  protected readonly onHold = computed(
    () => this.needsPermission() && (this.asksForPermission() || !this.hasPermission()),
  );

  private backButton?: Subscription;

  constructor() {
    void this.notifications.hasPermission().then((permission) => this.hasPermission.set(permission));
    const host: HTMLElement = inject(ElementRef).nativeElement;
    takeFocusOnChange(
      () => this.factorTitle() ?? !!this.customer(),
      () => host.querySelector('h1')!,
    );
  }

  ionViewWillEnter(): void {
    // A thumb that slips must not cost the customer their pictures.
    this.outlet.swipeGesture = false;
  }

  ionViewDidEnter(): void {
    this.backButton = this.platform.backButton.subscribeWithPriority(BACK_BUTTON_PRIORITY, () =>
      this.goBack(),
    );
    void this.permission().init();
  }

  ionViewWillLeave(): void {
    this.outlet.swipeGesture = true;
    this.backButton?.unsubscribe();
    this.permission().destroy();
  }

  protected finish(factor: string): void {
    const kind = (['pin', 'face', 'finger', 'biometric'] as const).find(
      (one) => KelvoFactorKeys[one] === factor,
    );
    this.factorTitle.set(kind ? KelvoFactorTitles[kind] : '');
  }

  /** Not while the customer signs in: a late answer would end the session that they have begun elsewhere by then. */
  protected goBack(): void {
    if (this.prompt()?.busy()) return;
    const activation = this.activation();
    if (activation && !this.hasActivePhone()) void activation.goBack();
    else this.leave();
  }

  protected async openNotificationsSettings(): Promise<void> {
    await openPermissionSettings();
    this.leave();
  }

  /** Whoever came signed in and has not begun the activation is still signed in. */
  protected leave(): void {
    if (this.auth.isAuthenticated()) this.navigation.back();
    else void this.navigation.navigateRoot(`/${RouteConstants.LOGIN}`, { replaceUrl: true });
  }

  /** Whoever is signed in need not prove it again. */
  private findSignedInCustomer(): ProvedCustomer | undefined {
    const documentNumber = this.auth.isAuthenticated() && getUserInfo()?.documentNumber;
    return documentNumber ? { documentNumber, accessToken: this.auth.currentToken!.accessToken } : undefined;
  }
}
