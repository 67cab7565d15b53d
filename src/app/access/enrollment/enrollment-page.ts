import { Component, computed, ElementRef, inject, input, signal, viewChild } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Platform, type ViewWillEnter, type ViewWillLeave } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import type { Subscription } from 'rxjs';
import { RouteConstants } from '@app/core/constants/route-constants';
import { Environment } from '@app/core/environment/environment';
import { isNative } from '@app/core/phone/platform';
import { hideRecaptchaBadge, showRecaptchaBadge } from '@app/core/utils/recaptcha-badge';
import { BrandComponent } from '@app/shared/brand/brand-component';
import { BackButtonDirective } from '@app/shared/button/back-button-directive';
import { FocusOnChangeDirective } from '@app/shared/focus/focus-on-change-directive';
import { takeFocusOnChange } from '@app/shared/focus/take-focus';
import { bankDomain } from '@app/shared/modal/messages/bank-contacts';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import { SimpleTooltipComponent } from '@app/shared/tooltip/simple-tooltip-component';
import { type Applicant, type IdentityCheck, titleOf } from './applicant';
import { EnrollmentBioComponent } from './enrollment-bio-component';
import { EnrollmentDocumentComponent } from './enrollment-document-component';
import { EnrollmentEvents } from './enrollment-events';
import { EnrollmentMethodsComponent, type ReadyCheck } from './enrollment-methods-component';
import { EnrollmentPasswordComponent } from './enrollment-password-component';
import { EnrollmentPinpanComponent } from './enrollment-pinpan-component';
import { EnrollmentScreen } from './enrollment-screen';
import { EnrollmentSmsComponent } from './enrollment-sms-component';
import { QrCodeComponent } from './qr-code-component';

/** Where the customer is. What they have proved stands beside the person it was proved for, and goes with them. */
type Stage =
  | { at: 'document' }
  | { at: 'methods'; applicant: Applicant; cardOnly?: boolean }
  | { at: 'done'; applicant: Applicant }
  | (ReadyCheck & { applicant: Applicant })
  | { at: 'password'; applicant: Applicant; check: IdentityCheck };

const steps: Record<Stage['at'], number> = {
  document: 1,
  methods: 2,
  face: 2,
  sms: 2,
  card: 2,
  password: 3,
  done: 3,
};

/** Above what else the app does with the button, below its modals. */
const BACK_BUTTON_PRIORITY = 10;

/**
 * A first password, or a new one for a forgotten one, without a sign-in: the customer says who they are, proves it, and
 * chooses the password. Wide screens send them to their phone. Serves both routes.
 */
@Component({
  selector: 'app-enrollment',
  imports: [
    BackButtonDirective,
    BrandComponent,
    EnrollmentBioComponent,
    EnrollmentDocumentComponent,
    EnrollmentMethodsComponent,
    EnrollmentPasswordComponent,
    EnrollmentPinpanComponent,
    EnrollmentSmsComponent,
    FocusOnChangeDirective,
    GenericBottomSheetControlComponent,
    IonContent,
    ProgressBarControlComponent,
    QrCodeComponent,
    RouterLink,
    SimpleTooltipComponent,
  ],
  providers: [EnrollmentEvents],
  templateUrl: './enrollment-page.html',
  styleUrl: './enrollment-page.scss',
})
export class EnrollmentPage implements ViewWillEnter, ViewWillLeave {
  private readonly events = inject(EnrollmentEvents);
  private readonly platform = inject(Platform);
  private readonly outlet = inject(IonRouterOutlet);
  private readonly screen = new EnrollmentScreen();

  /** Set by the route for forgotten passwords. */
  readonly isReset = input(false);

  protected readonly bankDomain = bankDomain;
  protected readonly address = computed(() => {
    const route = this.isReset() ? RouteConstants.PASSWORD_RESET : RouteConstants.ENROLLMENT;
    return `${Environment.APP_URL}/${route}`;
  });
  /** So many digits in a row must not count up or down. */
  protected readonly run = computed(() => (this.isReset() ? 6 : 4));

  protected readonly stage = signal<Stage>({ at: 'document' });
  protected readonly step = computed(() => steps[this.stage().at]);
  protected readonly title = computed(() => {
    const now = this.stage();
    return now.at === 'document' ? 'Crear o Recuperar tu contraseña' : titleOf(now.applicant);
  });

  /** The app's own button stays dead here; a browser's would leave, and take along what the customer has proved. */
  protected readonly takesBackGesture = computed(
    () => !isNative() && !['document', 'done'].includes(this.stage().at),
  );

  private readonly documentStep = viewChild(EnrollmentDocumentComponent);
  private readonly passwordStep = viewChild(EnrollmentPasswordComponent);
  private backButton?: Subscription;

  constructor() {
    const host: HTMLElement = inject(ElementRef).nativeElement;
    takeFocusOnChange(
      () => this.stage().at === 'done',
      () => host.querySelector('.outcome h2')!,
    );
  }

  ionViewWillEnter(): void {
    if (this.isReset()) this.events.subcategory ??= 'Olvido de contraseña';
    this.events.push('CREATE_PAGE');
    showRecaptchaBadge();
    // A thumb that slips must not cost the customer their progress.
    this.outlet.swipeGesture = false;
    if (isNative())
      this.backButton = this.platform.backButton.subscribeWithPriority(BACK_BUTTON_PRIORITY, () => undefined);
  }

  ionViewWillLeave(): void {
    this.outlet.swipeGesture = true;
    this.backButton?.unsubscribe();
    hideRecaptchaBadge();
  }

  protected begin(applicant: Applicant): void {
    this.events.subcategory = titleOf(applicant);
    this.events.push('CREATE_SELECC_PAGE');
    this.showMethods(applicant);
  }

  protected showMethods(applicant: Applicant, cardOnly = false): void {
    this.stage.set({ at: 'methods', applicant, cardOnly });
  }

  protected createPassword(applicant: Applicant, check: IdentityCheck): void {
    this.stage.set({ at: 'password', applicant, check });
  }

  protected restart(): void {
    this.documentStep()?.clear();
    this.stage.set({ at: 'document' });
  }

  protected finish(applicant: Applicant): void {
    this.events.push('CREATE_SUCCESS_PAGE');
    this.stage.set({ at: 'done', applicant });
  }

  protected ingresar(): void {
    this.events.push('CREATE_SUCCESS_BOTTON');
    this.leave();
  }

  protected goBack(): void {
    // The question would promise that the password stays as it is.
    if (this.passwordStep()?.saving()) return;
    const now = this.stage();
    if (now.at === 'document' || now.at === 'done') this.leave();
    else if (now.at === 'methods') this.restart();
    else if (now.at === 'password') void this.screen.confirmExit({ auth_method: this.events.authMethod });
    else {
      if (now.at !== 'face') this.events.pushReturn(now.applicant);
      this.showMethods(now.applicant, now.at === 'card' && !now.applicant.contact.mobileNumber);
    }
  }

  private leave(): void {
    this.screen.goTo(RouteConstants.LOGIN);
  }
}
