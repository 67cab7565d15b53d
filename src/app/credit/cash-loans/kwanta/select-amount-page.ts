import { Component, computed, effect, inject, resource, signal } from '@angular/core';
import {
  NavController,
  type ViewDidLeave,
  type ViewWillEnter,
  type ViewWillLeave,
} from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { LoanAnalyticsEvents } from '@app/core/analytics/events/loan-analytics-events';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
import type { LoanOffer } from '@app/core/data/loan-offer';
import { UserService } from '@app/core/data/user-service';
import { navigationState } from '@app/core/utils/navigation-state';
import { hideRecaptchaBadge, showRecaptchaBadge } from '@app/core/utils/recaptcha-badge';
import { completeList } from '@app/core/utils/shapes';
import { capitalizeWords } from '@app/core/utils/texts';
import { BrandMarkComponent } from '@app/shared/brand/brand-mark-component';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import {
  KWANTA_BENEFITS_MODAL,
  LEAVE_PROCESS_CONFIRM_MODAL,
  SERVICE_ERROR_MODAL,
} from '@app/shared/modal/messages/cash-loan-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import { StepAsideComponent } from '@app/shared/step-flow/step-aside-component';
import { StepDirective } from '@app/shared/step-flow/step-directive';
import { LoanFeedbackService } from '../feedback/loan-feedback-service';
import { type KwantaPromotional, KwantaService } from '../kwanta-service';
import { LoanAmountComponent } from '../loan-amount-component';
import { AuthorizationKwantaComponent, type KwantaConsent } from './authorization-kwanta-component';
import { DetailsKwantaComponent } from './details-kwanta-component';
import { KwantaBarComponent, type KwantaWay } from './kwanta-bar-component';
import { KwantaEventsService } from './kwanta-events-service';
import { PromotionalsComponent } from './promotionals-component';
import { SmsValidationInputKwantaComponent } from './sms-validation-input-kwanta-component';

const { BTN_CLICK_EVENT, VIRTUAL_PAGE_EVENT } = LoanAnalyticsEvents;

/** Cash from the card's line in one of the amounts that the bank has worked out, confirmed with a code by SMS. */
@Component({
  selector: 'app-select-amount',
  imports: [
    AuthorizationKwantaComponent,
    BrandMarkComponent,
    DetailsKwantaComponent,
    GlobalHeaderComponent,
    IonContent,
    KwantaBarComponent,
    LoanAmountComponent,
    PrivateDirective,
    ProgressBarControlComponent,
    PromotionalsComponent,
    RetryComponent,
    SmsValidationInputKwantaComponent,
    StepAsideComponent,
    StepDirective,
    ZelmarLoaderComponent,
  ],
  templateUrl: './select-amount-page.html',
  styleUrls: ['../../../shared/step-flow/step-form.scss', './select-amount-page.scss'],
})
export class SelectAmountPage implements ViewWillEnter, ViewWillLeave, ViewDidLeave {
  private readonly cloud = inject(FirebaseService);
  private readonly events = inject(KwantaEventsService);
  private readonly feedback = inject(LoanFeedbackService);
  private readonly kwanta = inject(KwantaService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly user = inject(UserService);

  protected readonly offer = navigationState<LoanOffer>()!;
  protected readonly names = computed(() => capitalizeWords(this.user.userInformation()?.names ?? ''));

  /**
   * 1 offers amounts, 2 shows what the chosen one costs, 3 asks for consent, 4 for the code. 0 while the customer is
   * elsewhere: all begins anew.
   */
  protected readonly step = signal(0);
  protected readonly promotionals = resource({
    params: () => this.step() > 0 || undefined,
    loader: () => this.getPromotionals(),
  });
  protected readonly promotionalSelected = signal<KwantaPromotional | undefined>(undefined);
  protected readonly consent = signal<KwantaConsent | undefined>(undefined);

  constructor() {
    effect(() => {
      if (this.promotionals.error()) void this.modals.open(SERVICE_ERROR_MODAL);
    });
  }

  ionViewWillEnter(): void {
    showRecaptchaBadge();
    this.step.set(1);
    this.events.report(VIRTUAL_PAGE_EVENT, 1);
  }

  ionViewWillLeave(): void {
    hideRecaptchaBadge();
  }

  ionViewDidLeave(): void {
    this.step.set(0);
  }

  protected setPromotionalInformation(offer: KwantaPromotional): void {
    this.promotionalSelected.set(offer);
    this.enter(2);
  }

  protected confirmDetails(): void {
    this.reportClick('continuar');
    void this.cloud.confirmSimulation('kwanta promo', this.promotionalSelected(), 'promotionalResponses');
    this.enter(3);
  }

  protected authorize(consent: KwantaConsent): void {
    this.reportClick('continuar');
    this.consent.set(consent);
    this.enter(4);
  }

  protected leave(way: KwantaWay): void {
    if (way === 'back') this.backStep();
    else void this.showCancelModal();
  }

  protected backStep(): void {
    if (this.step() > 1) this.step.update((step) => step - 1);
    else this.navigation.back();
  }

  protected async goTo(): Promise<void> {
    await this.navigation.navigateRoot(`/${RouteConstants.HOME}`, { replaceUrl: true });
  }

  protected showBenefitsModal(): void {
    void this.modals.open(KWANTA_BENEFITS_MODAL);
  }

  protected showFeedBackModal(): void {
    void this.feedback.askAboutOffers(this.offer.dateEnd);
  }

  private async showCancelModal(): Promise<void> {
    this.reportClick('cancelar');
    const answer = await this.modals.open(LEAVE_PROCESS_CONFIRM_MODAL);
    if (answer === AppConstants.MODAL_SECONDARY_PRESSED) await this.goTo();
  }

  private enter(step: number): void {
    this.step.set(step);
    this.events.report(VIRTUAL_PAGE_EVENT, step, this.promotionalSelected());
  }

  private reportClick(button: string): void {
    this.events.reportEverywhere(BTN_CLICK_EVENT, this.step(), this.promotionalSelected()!, button);
  }

  private async getPromotionals(): Promise<KwantaPromotional[]> {
    const { account, cardNumber, maximumAmount, paymentDate } = this.offer;
    const offers = await this.kwanta.getPromotionalsDetails({
      account,
      cardNumber,
      effectiveLine: maximumAmount,
      paymentDate: (paymentDate ?? '').split('-').reverse().join('/'),
    });
    return completeList<KwantaPromotional>(offers, { amount: 0, months: 0, amountFee: 0, hashCode: '' });
  }
}
