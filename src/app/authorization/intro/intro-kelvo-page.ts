import { Component, inject, signal, viewChild } from '@angular/core';
import {
  NavController,
  type ViewDidEnter,
  type ViewWillEnter,
  type ViewWillLeave,
} from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { KelvoActivationEvents, tapOn } from '@app/core/analytics/events/kelvo-activation-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { DigitalAuthConstants } from '@app/core/constants/digital-auth-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
import { AccountManagerService } from '@app/core/phone/account-manager-service';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { PROCESS_ERROR_MODAL } from '@app/shared/modal/messages/authenticator-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { ActivationGateComponent } from '../activation/activation-gate-component';
import { EnrollmentLoaderTexts } from '../activation/enrollment-constants';
import { KelvoActivatedComponent } from '../activation/kelvo-activated-component';
import { IdnowService } from '../idnow-service';
import { KelvoService } from '../kelvo-service';
import { CheckUnsubscribeKelvoComponent } from './check-unsubscribe-kelvo-component';
import { KelvoMenuComponent } from './kelvo-menu-component';
import { KelvoPictureComponent } from './kelvo-picture-component';

/** Where Kelvo is: active on this phone or on another one, on none, or just removed from this one. */
type Stage = 'loading' | 'this' | 'other' | 'none' | 'removed';

/** A phone's entry to Kelvo, for customers who are not signed in. */
@Component({
  selector: 'app-intro-kelvo',
  imports: [
    ActivationGateComponent,
    BusyDirective,
    CheckUnsubscribeKelvoComponent,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
    KelvoActivatedComponent,
    KelvoMenuComponent,
    KelvoPictureComponent,
    ZelmarLoaderComponent,
  ],
  templateUrl: './intro-kelvo-page.html',
  styleUrl: './intro-kelvo-page.scss',
})
export class IntroKelvoPage implements ViewWillEnter, ViewDidEnter, ViewWillLeave {
  private readonly accounts = inject(AccountManagerService);
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly cloud = inject(FirebaseService);
  private readonly idnow = inject(IdnowService);
  private readonly kelvo = inject(KelvoService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);

  protected readonly gate = viewChild.required(ActivationGateComponent);

  protected readonly stage = signal<Stage>('loading');
  protected readonly busy = signal(false);
  protected readonly loadingProps = EnrollmentLoaderTexts.default;

  private inView = false;

  constructor() {
    void this.analytics.pushEntry(KelvoActivationEvents.INTRO_KELVO);
  }

  /** Each time: on the pages that opened over this one, Kelvo may have been removed. */
  ionViewWillEnter(): void {
    this.inView = true;
    this.busy.set(false);
    this.stage.set('loading');
    void this.run(() => this.findStage());
  }

  ionViewDidEnter(): void {
    this.gate().enter();
  }

  ionViewWillLeave(): void {
    this.inView = false;
    this.gate().leave();
  }

  protected openActivation(): void {
    this.busy.set(true);
    const { INTRO_KELVO, INTRO_KELVO_BTN } = KelvoActivationEvents;
    void this.analytics.pushEntry(tapOn(INTRO_KELVO, INTRO_KELVO_BTN));
    // Whose password is right there need not ask for the move once more.
    const state = { movesKelvo: this.stage() === 'other' };
    void this.navigation.navigateForward(`/${RouteConstants.DIGITAL_AUTH}`, { replaceUrl: true, state });
  }

  protected async showKelvoUnsubscribeModal(): Promise<void> {
    await this.run(async () => {
      if (!(await this.kelvo.confirmRemoval(await this.cloud.getUnrollKelvoAlert()))) return;
      this.stage.set('loading');
      await this.kelvo.unsubscribeActiveDevice();
      this.stage.set('removed');
    });
  }

  private async findStage(): Promise<void> {
    const stage = (await this.findActivePhone()) ?? 'none';
    // An activation that the customer has begun meanwhile would be lost.
    if (stage !== 'this' && this.inView) this.idnow.clearEnrollmentIdNow().catch(() => undefined);
    this.stage.set(stage);
  }

  private async findActivePhone(): Promise<'this' | 'other' | undefined> {
    const { DAR_DE_BAJA_KELVO } = DigitalAuthConstants.KelvoInitiativeKeys;
    if (!(await this.kelvo.checkKelvoInitiative(DAR_DE_BAJA_KELVO))) {
      return (await this.idnow.isActivationComplete()) ? 'this' : undefined;
    }
    const owner = await this.kelvo.getUserPreLoggedForKelvo();
    const phone = owner ? await this.kelvo.findActivePhone(owner) : undefined;
    if (phone === 'this') return phone;
    // The Kelvo that was here has moved on, and the phone may be in other hands since.
    const customer = (await this.accounts.getAccount())?.documentNumber;
    return customer && customer !== owner ? this.kelvo.findActivePhone(customer) : phone;
  }

  /** What fails leads home, after a word about it. */
  private async run(work: () => Promise<void>): Promise<void> {
    try {
      await work();
    } catch (failure) {
      console.error('Kelvo is out of reach', failure);
      if (!this.inView) return;
      await this.modals.open(PROCESS_ERROR_MODAL);
      if (this.inView) await this.navigation.navigateRoot(`/${RouteConstants.HOME}`, { replaceUrl: true });
    }
  }
}
