import { Component, inject, signal, viewChild } from '@angular/core';
import { RouterLink } from '@angular/router';
import {
  NavController,
  type ViewDidEnter,
  type ViewWillEnter,
  type ViewWillLeave,
} from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import type { KelvoSettings } from '@app/core/cloud/kelvo-settings';
import { NotificationService } from '@app/core/cloud/notification-service';
import type { PushDeviceRecord } from '@app/core/cloud/push-records';
import { AppConstants } from '@app/core/constants/app-constants';
import { DigitalAuthConstants } from '@app/core/constants/digital-auth-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
import { UserService } from '@app/core/data/user-service';
import { Environment } from '@app/core/environment/environment';
import { isNative } from '@app/core/phone/platform';
import { formatDate } from '@app/core/utils/dates';
import { getIphoneGenerationInfo } from '@app/core/utils/iphone-models';
import { AskNotificationPermissionComponent } from '@app/shared/ask-notification-permission/ask-notification-permission-component';
import { AskNotificationPermissionListener } from '@app/shared/ask-notification-permission/ask-notification-permission-listener';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { PROCESS_ERROR_MODAL } from '@app/shared/modal/messages/authenticator-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { KelvoQuestionsComponent } from '../help/kelvo-questions-component';
import { IdnowService } from '../idnow-service';
import { KelvoService } from '../kelvo-service';

const { KelvoFactorKeys, KelvoInitiativeKeys } = DigitalAuthConstants;

/** The signed-in customer's Kelvo: on which phone it is, how to be rid of it there, or how to get it. */
@Component({
  selector: 'app-unsubscribe-kelvo',
  imports: [
    AskNotificationPermissionComponent,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
    KelvoQuestionsComponent,
    PrivateDirective,
    RouterLink,
    ZelmarLoaderComponent,
  ],
  templateUrl: './unsubscribe-kelvo-page.html',
  styleUrl: './unsubscribe-kelvo-page.scss',
})
export class UnsubscribeKelvoPage implements ViewWillEnter, ViewDidEnter, ViewWillLeave {
  private readonly cloud = inject(FirebaseService);
  private readonly idnow = inject(IdnowService);
  private readonly invitation = inject(AskNotificationPermissionListener);
  private readonly kelvo = inject(KelvoService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly notifications = inject(NotificationService);
  private readonly user = inject(UserService);

  private readonly permission = viewChild.required(AskNotificationPermissionComponent);

  protected readonly CHANGE_PIN = `/${RouteConstants.CHANGE_KELVO_PASSWORD}`;
  protected readonly PRIVACY_POLICY_URL = AppConstants.PRIVACY_POLICY_URL;
  protected readonly CALL_CENTRE_NUMBER = AppConstants.CALL_CENTRE_NUMBER;
  protected readonly CALL_CENTRE_NUMBER_TEXT = AppConstants.CALL_CENTRE_NUMBER_TEXT;

  /** Nothing while the page loads, or removes a phone. */
  protected readonly settings = signal<KelvoSettings | undefined>(undefined);
  /** The phone that approves the customer's transactions. */
  protected readonly phone = signal<{ model: string; enrolledAt: string } | undefined>(undefined);
  protected readonly canChangePin = signal(false);
  protected readonly needsPermission = signal(false);

  private hasPermission = false;
  /** The customer has asked for the activation, and went to allow notifications first. */
  private wantsActivation = false;

  constructor() {
    void this.run(() => this.load());
  }

  async ionViewWillEnter(): Promise<void> {
    this.hasPermission = await this.notifications.hasPermission();
  }

  ionViewDidEnter(): void {
    void this.permission().init();
  }

  ionViewWillLeave(): void {
    this.wantsActivation = false;
    this.permission().destroy();
  }

  protected goToKelvoActivation(): void {
    if (!isNative()) {
      window.open(`${Environment.APP_URL}/${RouteConstants.KELVO_QR_REDIRECT}`, '_system');
      return;
    }
    this.invitation.askNotificationEventEmitter();
    this.wantsActivation = this.needsPermission() && !this.hasPermission;
    if (!this.wantsActivation) this.openActivation();
  }

  protected setPermission(hasPermission: boolean): void {
    this.hasPermission = hasPermission;
    if (hasPermission && this.wantsActivation) this.openActivation();
  }

  protected async showKelvoUnsubscribeModal(): Promise<void> {
    const alert = this.settings()?.unrollAlert;
    const answer = await this.modals.open(
      {
        ...alert,
        primaryButtonText: alert?.buttonPrimaryText ?? 'Dar de baja',
        secondaryButtonText: 'Cancelar',
      },
      { cssClass: 'form-modal small' },
    );
    if (answer === 'primaryButtonPressed') await this.run(() => this.unsubscribeActiveKelvoDevice());
  }

  protected showKelvoPoliticModal(): void {
    const { version, terms } = this.settings()!.politic!;
    void this.modals.open({
      icon: '',
      title: `Política de tratamiento de datos personales Kelvo <small>Versión ${version}</small>`,
      message: `<div class="data-politic">${terms}</div>`,
      primaryButtonText: 'Entendido',
    });
  }

  private async load(): Promise<void> {
    const { documentNumber } = await this.user.getUserInformation();
    const [settings, device] = await Promise.all([
      this.cloud.getKelvoConfig(),
      this.cloud.getCurrentTokenKelvo({ dType: Environment.DNI_CODE, dNumber: documentNumber }),
    ]);
    if (
      device?.uuidDevice &&
      (await this.idnow.getDeviceStatus(documentNumber, device.uuidDevice)).isEnrolled
    ) {
      this.phone.set(describePhone(device));
      // A button that can't be decided on is left out.
      this.canChangePin.set(await this.approvesByPinHere(documentNumber).catch(() => false));
    }
    this.settings.set(settings);
  }

  private async approvesByPinHere(documentNumber: string): Promise<boolean> {
    return (
      isNative() &&
      (await this.kelvo.getKelvoFactor()) === KelvoFactorKeys.pin &&
      (await this.kelvo.checkKelvoInitiative(KelvoInitiativeKeys.CAMBIAR_CLAVE)) &&
      (await this.idnow.getDeviceStatus(documentNumber)).isEnrolled
    );
  }

  private async unsubscribeActiveKelvoDevice(): Promise<void> {
    const settings = this.settings();
    this.settings.set(undefined);
    const { documentNumber } = await this.user.getUserInformation();
    await this.kelvo.unsubscribeActiveDevice(documentNumber);
    this.phone.set(undefined);
    this.settings.set(settings);
  }

  private openActivation(): void {
    void this.navigation.navigateForward(`/${RouteConstants.INTRO_KELVO}`, { replaceUrl: true });
  }

  /** What fails leads home, after a word about it. */
  private async run(work: () => Promise<void>): Promise<void> {
    try {
      await work();
    } catch (failure) {
      console.error('Kelvo is out of reach', failure);
      await this.modals.open(PROCESS_ERROR_MODAL);
      await this.navigation.navigateRoot(`/${RouteConstants.HOME}`, { replaceUrl: true });
    }
  }
}

function describePhone({ userAgent = '', manufacturer, model, enrolledAt }: PushDeviceRecord) {
  return {
    model: /iphone/i.test(userAgent) ? getIphoneGenerationInfo(model) : `${manufacturer} ${model}`,
    enrolledAt: enrolledAt ? formatDate(enrolledAt) : '',
  };
}
