import { Component, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { APP_VERSION } from '@app/core/environment/app-version';
import { getAppVersion } from '@app/core/phone/app-store';
import { type BiometricKind, BiometricService } from '@app/core/phone/biometric-service';
import { isNative } from '@app/core/phone/platform';
import { AlertService } from '@app/shared/alert/alert-service';
import { BrandMarkComponent } from '@app/shared/brand/brand-mark-component';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { type NotificationChoice, NotificationChoicesService } from './notification-choices-service';

/** How the customer signs in on this phone, and which messages reach them. */
@Component({
  selector: 'app-options',
  imports: [
    BrandMarkComponent,
    BusyDirective,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
  ],
  templateUrl: './options-page.html',
  styleUrl: './options-page.scss',
})
export class OptionsPage implements ViewWillEnter {
  private readonly alerts = inject(AlertService);
  private readonly biometrics = inject(BiometricService);
  private readonly choices = inject(NotificationChoicesService);
  private readonly router = inject(Router);

  /** Null when the phone has none, undefined until it has said so. */
  protected readonly biometricType = signal<BiometricKind | null | undefined>(undefined);
  protected readonly biometricLoginPlaceholder = computed(() =>
    this.biometricType() === 'face' ? 'Face ID' : 'huella',
  );
  protected readonly appName = isNative() ? 'App Riraz Zelmar' : 'Riraz Zelmar';
  protected readonly versionNumber = signal(isNative() ? 'NA' : APP_VERSION);

  private readonly originalBiometricLogin = signal(false);
  protected readonly biometricLogin = signal(false);
  private readonly originalNotifications = signal<readonly NotificationChoice[]>([]);
  protected readonly notifications = signal<readonly NotificationChoice[]>([]);
  /** The choices are on their way, for a customer whom messages can reach. */
  protected readonly areNotificationsExpected = signal(false);

  private readonly isLoginChanged = computed(() => this.biometricLogin() !== this.originalBiometricLogin());
  private readonly areNotificationsChanged = computed(() =>
    this.notifications().some(({ status }, index) => status !== this.originalNotifications()[index].status),
  );
  protected readonly isChanged = computed(() => this.isLoginChanged() || this.areNotificationsChanged());
  protected readonly saving = signal(false);

  ionViewWillEnter(): void {
    for (const load of [this.loadLogin(), this.loadNotifications(), this.loadVersion()]) {
      load.catch((failure) => console.warn('A part of the settings is missing', failure));
    }
  }

  protected switchNotification(chosen: NotificationChoice, status: boolean): void {
    this.notifications.update((choices) =>
      choices.map((choice) => (choice === chosen ? { ...choice, status } : choice)),
    );
  }

  protected async saveConfiguration(): Promise<void> {
    const { url } = this.router;
    this.saving.set(true);
    const outcomes = await Promise.allSettled([
      this.isLoginChanged() && this.saveLogin(),
      this.areNotificationsChanged() && this.saveNotifications(),
    ]);
    this.saving.set(false);
    if (outcomes.every(({ status }) => status === 'fulfilled')) return;
    if (await this.alerts.openErrorAlert(url)) await this.saveConfiguration();
  }

  private async saveLogin(): Promise<void> {
    await (this.biometricLogin()
      ? this.biometrics.enableBiometricConfig()
      : this.biometrics.disableBiometricConfig());
    this.originalBiometricLogin.set(this.biometricLogin());
  }

  private async saveNotifications(): Promise<void> {
    await this.choices.save(this.notifications());
    this.originalNotifications.set(this.notifications());
  }

  private async loadLogin(): Promise<void> {
    this.biometricType.set(await this.biometrics.availableHardware().catch(() => null));
    const isEnabled = await this.biometrics.isBiometricEnabled();
    this.originalBiometricLogin.set(isEnabled);
    this.biometricLogin.set(isEnabled);
  }

  private async loadNotifications(): Promise<void> {
    // The answer would take back what the customer has switched meanwhile.
    this.notifications.set([]);
    this.areNotificationsExpected.set(isNative() || globalThis.Notification?.permission === 'granted');
    const choices = await this.choices.load().finally(() => this.areNotificationsExpected.set(false));
    this.originalNotifications.set(choices);
    this.notifications.set(choices);
  }

  private async loadVersion(): Promise<void> {
    if (isNative()) this.versionNumber.set(await getAppVersion());
  }
}
