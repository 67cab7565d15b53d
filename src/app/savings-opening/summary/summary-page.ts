import { Component, computed, inject, signal } from '@angular/core';
import { NavController, type ViewWillEnter, type ViewWillLeave } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { Authorization } from '@app/authorization/authorization';
import { AuthorizationComponent } from '@app/authorization/authorization-component';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AccountCodes } from '@app/core/constants/account-codes';
import { OPEN_ACCOUNT_FAILED_KEY, OpenAccountSteps } from '@app/core/constants/open-account-steps';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { SavingsKinds } from '@app/core/constants/savings-terms-codes';
import { WidgetResultCode, WidgetStatus } from '@app/core/constants/widget-status';
import { type OpenAccountRegisterResult, OpenAccountService } from '@app/core/data/open-account-service';
import { isNative } from '@app/core/phone/platform';
import { keepInSession } from '@app/core/session/session-keys';
import { navigationState } from '@app/core/utils/navigation-state';
import { hideRecaptchaBadge, showRecaptchaBadge } from '@app/core/utils/recaptcha-badge';
import { isWideScreen } from '@app/core/utils/screen-width';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import {
  ACCOUNT_OPENING_ERROR_MODAL,
  KELVO_AUTH_CANCELLED_MODAL,
  KELVO_AUTH_ERROR_MODAL,
} from '@app/shared/modal/messages/product-messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import { StepAsideComponent } from '@app/shared/step-flow/step-aside-component';
import { StepDirective } from '@app/shared/step-flow/step-directive';
import { TermsService } from '@app/shared/terms/terms-service';
import { AccountTypeNames, OpenAccountTitles, OperationNames } from '../account-names';
import { OpenAccountConstants, OpenAccountWidgetInfo } from '../open-account-constants';
import { hasSalaryPage, type OpenAccountNavState, OPENING_STEPS } from '../opening';
import { OpeningStepsService } from '../opening-steps-service';

/** What is about to be opened, the customer's consent, and their authorization. Then the account exists. */
@Component({
  selector: 'app-summary',
  imports: [
    AuthorizationComponent,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
    PrivateDirective,
    ProgressBarControlComponent,
    StepAsideComponent,
    StepDirective,
  ],
  templateUrl: './summary-page.html',
  styleUrls: ['../../shared/step-flow/step-form.scss', './summary-page.scss'],
})
export class SummaryPage implements ViewWillEnter, ViewWillLeave {
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly openAccount = inject(OpenAccountService);
  private readonly steps = inject(OpeningStepsService);
  private readonly terms = inject(TermsService);

  private readonly opening = navigationState<OpenAccountNavState>()!;
  protected readonly title = OpenAccountTitles[this.opening.accountCode];
  protected readonly accountType = AccountTypeNames[this.opening.accountCode];
  protected readonly currency = this.opening.currency!.currency;
  protected readonly email = this.opening.responseDataClient.dataClient.email;
  protected readonly native = isNative();

  protected readonly totalSteps = OPENING_STEPS;
  protected readonly summaryStep = hasSalaryPage(this.opening) ? 3 : 2;
  protected readonly authorizing = signal(false);
  /** Whoever has no address is not asked. */
  protected readonly acceptsEmail = signal(!this.email);
  protected readonly acceptsTerms = signal(false);
  protected readonly accepted = computed(() => this.acceptsEmail() && this.acceptsTerms());

  protected readonly authorization = new Authorization<Partial<OpenAccountRegisterResult>>({
    doubt: 'opening',
    transactionInfo: OpenAccountWidgetInfo,
    transactionData: ({ userId, deviceType, date }) => ({
      'S.Canal': 'Homebanking',
      'S.Operación': `Apertura Cta. ${OperationNames[this.opening.accountCode]}`,
      flow: 'CTAHORRO',
      'D.Fecha': date,
      userId,
      deviceType,
    }),
    getToken: async () => (await this.openAccount.getWidgetToken(this.opening.sessionId)).access_token,
    validate: ({ token }) => this.register(token),
    finish: (answer) => this.conclude(answer),
    lost: () => this.openAccount.endOpening(),
    reported: ({ status, message, code }) => {
      if (status === WidgetResultCode.success) return;
      if (status !== WidgetResultCode.failure || message === WidgetStatus.rejected) {
        void this.giveUp(KELVO_AUTH_ERROR_MODAL, code);
      } else if (message === WidgetStatus.canceled) {
        void this.giveUp(KELVO_AUTH_CANCELLED_MODAL, code);
      }
    },
  });

  constructor() {
    this.steps.reach(this.opening.accountCode, OpenAccountSteps.RESUMEN_CUENTA);
  }

  ionViewWillEnter(): void {
    showRecaptchaBadge();
  }

  ionViewWillLeave(): void {
    hideRecaptchaBadge();
  }

  /** Wide screens have the authorization below, and no button in between. */
  protected acceptOnWideScreen(): void {
    if (this.accepted() && isWideScreen()) this.authorize();
  }

  protected authorize(event?: Event): void {
    event?.preventDefault();
    if (!this.accepted() || this.authorizing()) return;
    this.authorizing.set(true);
    void this.authorization.start();
  }

  protected openTerms(tap: Event): void {
    tap.preventDefault();
    this.terms.open(SavingsKinds.TERMINOS);
  }

  protected cancel(): void {
    this.steps.cancel(this.opening.accountCode, OpenAccountSteps.RESUMEN_CUENTA);
    void this.goToOffers();
  }

  protected goBack(): void {
    const page = hasSalaryPage(this.opening) ? RouteConstants.SALARY_INFO : RouteConstants.SWORN_DECLARATION;
    void this.navigation.navigateBack(`/${HomeRoutes.AHORRO}/${page}`, {
      state: this.opening,
      replaceUrl: true,
    });
  }

  private register(authToken: string): Promise<Partial<OpenAccountRegisterResult>> {
    const { accountCode, sessionId, currency, salaryInfo } = this.opening;
    const isCustomersSalary = accountCode === AccountCodes.SALARY_CUSTOMER;
    return this.openAccount.registerAccount({
      productIdentification: accountCode,
      currency: currency!.code,
      sessionId,
      authToken,
      bussinessName: (isCustomersSalary && salaryInfo?.company.toUpperCase()) || '',
      ruc: (isCustomersSalary && salaryInfo?.ruc) || '',
      netAmountRanges: salaryInfo?.salaryRange ?? '',
    });
  }

  private async conclude(answer: Partial<OpenAccountRegisterResult>): Promise<void> {
    this.openAccount.endOpening();
    if (Number(answer.code) !== OpenAccountConstants.REGISTER_OK_CODE)
      return this.giveUp(ACCOUNT_OPENING_ERROR_MODAL);
    await this.navigation.navigateRoot(`/${HomeRoutes.AHORRO}/${RouteConstants.SUCCESS}`, {
      state: { ...this.opening, registerAccountOutput: answer },
      replaceUrl: true,
    });
  }

  /** The widget's code goes to the bank, which keeps nobody waiting. */
  private async giveUp(message: ModalOptions, code?: string | number): Promise<void> {
    if (code !== undefined) this.openAccount.errorKelvo(code).catch(() => undefined);
    keepInSession(OPEN_ACCOUNT_FAILED_KEY, '1');
    await this.modals.open(message);
    await this.goToOffers();
  }

  private async goToOffers(): Promise<void> {
    await this.navigation.navigateBack(`/${HomeRoutes.AHORRO}`, { replaceUrl: true });
  }
}
