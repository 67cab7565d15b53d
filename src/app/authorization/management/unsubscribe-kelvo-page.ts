import { Component, inject, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { DomSanitizer } from '@angular/platform-browser';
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
import type { PushDeviceRecord } from '@app/core/cloud/push-records';
import { AppConstants } from '@app/core/constants/app-constants';
import { DigitalAuthConstants } from '@app/core/constants/digital-auth-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
import { UserService } from '@app/core/data/user-service';
import { Environment } from '@app/core/environment/environment';
import { isNative } from '@app/core/phone/platform';
import { formatDate } from '@app/core/utils/dates';
import { getIphoneGenerationInfo } from '@app/core/utils/iphone-models';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { PROCESS_ERROR_MODAL } from '@app/shared/modal/messages/authenticator-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { ActivationGateComponent } from '../activation/activation-gate-component';
import { KelvoQuestionsComponent } from '../help/kelvo-questions-component';
import { IdnowService } from '../idnow-service';
import { KelvoService } from '../kelvo-service';

const { KelvoFactorKeys, KelvoInitiativeKeys } = DigitalAuthConstants;

/** The signed-in customer's Kelvo: on which phone it is, how to be rid of it there, or how to get it. */
@Component({
  selector: 'app-unsubscribe-kelvo',
  imports: [
    ActivationGateComponent,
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
  private readonly kelvo = inject(KelvoService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly user = inject(UserService);

  protected readonly gate = viewChild.required(ActivationGateComponent);

  protected readonly CHANGE_PIN = `/${RouteConstants.CHANGE_KELVO_PASSWORD}`;
  protected readonly PRIVACY_POLICY_URL = AppConstants.PRIVACY_POLICY_URL;
  protected readonly CALL_CENTRE_NUMBER = AppConstants.CALL_CENTRE_NUMBER;
  protected readonly CALL_CENTRE_NUMBER_TEXT = AppConstants.CALL_CENTRE_NUMBER_TEXT;

  protected readonly video =
    Environment.KELVO_VIDEO_URL &&
    inject(DomSanitizer).bypassSecurityTrustResourceUrl(Environment.KELVO_VIDEO_URL);

  /** Nothing while the page loads, or removes a phone. */
  protected readonly settings = signal<KelvoSettings | undefined>(undefined);
  /** The phone that approves the customer's transactions. */
  protected readonly phone = signal<{ model: string; enrolledAt: string } | undefined>(undefined);
  protected readonly canChangePin = signal(false);

  private inView = true;

  constructor() {
    // Also on a page that lies over this one.
    this.kelvo.unsubscribed.pipe(takeUntilDestroyed()).subscribe(() => this.phone.set(undefined));
  }

  ionViewWillEnter(): void {
    this.inView = true;
    if (!this.settings()) void this.run(() => this.load());
  }

  ionViewDidEnter(): void {
    this.gate().enter();
  }

  ionViewWillLeave(): void {
    this.inView = false;
    this.gate().leave();
  }

  protected goToKelvoActivation(): void {
    if (isNative()) this.gate().ask();
    else
      window.open(
        `${Environment.APP_URL}/${RouteConstants.KELVO_QR_REDIRECT}`,
        AppConstants.TARGET_SYSTEM,
        'noopener',
      );
  }

  protected openActivation(): void {
    void this.navigation.navigateForward(`/${RouteConstants.INTRO_KELVO}`, { replaceUrl: true });
  }

  protected async showKelvoUnsubscribeModal(): Promise<void> {
    if (await this.kelvo.confirmRemoval(this.settings()?.unrollAlert))
      await this.run(() => this.unsubscribeActiveKelvoDevice());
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
      this.cloud.getCurrentTokenKelvo({ documentType: Environment.DNI_CODE, documentNumber }),
    ]);
    if (device?.uuidDevice) {
      const [{ isEnrolled }, canChangePin] = await Promise.all([
        this.idnow.getDeviceStatus(documentNumber, device.uuidDevice),
        // A button that can't be decided on is left out.
        this.approvesByPinHere(documentNumber, settings).catch(() => false),
      ]);
      if (isEnrolled) this.phone.set(describePhone(device));
      this.canChangePin.set(canChangePin);
    }
    this.settings.set(settings);
  }

  private async approvesByPinHere(documentNumber: string, { initiatives }: KelvoSettings): Promise<boolean> {
    const initiative = initiatives?.find((one) => one.featureKey === KelvoInitiativeKeys.CAMBIAR_CLAVE);
    return (
      isNative() &&
      !!initiative?.enabled &&
      (await this.kelvo.getKelvoFactor()) === KelvoFactorKeys.pin &&
      (await this.idnow.getDeviceStatus(documentNumber)).isEnrolled
    );
  }

  private async unsubscribeActiveKelvoDevice(): Promise<void> {
    const settings = this.settings();
    this.settings.set(undefined);
    const { documentNumber } = await this.user.getUserInformation();
    await this.kelvo.unsubscribeActiveDevice(documentNumber);
    this.settings.set(settings);
  }

  /**
   * What fails leads home, after a word about it. Whoever has gone on stays there, and hears only of a phone that was not
   * removed.
   */
  private async run(work: () => Promise<void>): Promise<void> {
    try {
      await work();
    } catch (failure) {
      console.error('Kelvo is out of reach', failure);
      if (!this.inView && !this.phone()) return;
      await this.modals.open(PROCESS_ERROR_MODAL);
      if (this.inView) await this.navigation.navigateRoot(`/${RouteConstants.HOME}`, { replaceUrl: true });
    }
  }
}

function describePhone({ userAgent = '', manufacturer, model, enrolledAt }: PushDeviceRecord) {
  return {
    model: /iphone/i.test(userAgent) ? getIphoneGenerationInfo(model) : `${manufacturer} ${model}`,
    enrolledAt: enrolledAt ? formatDate(enrolledAt) : '',
  };
}
