import { Component, computed, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { OpenAccountSteps } from '@app/core/constants/open-account-steps';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { navigationState } from '@app/core/utils/navigation-state';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ModalService } from '@app/shared/modal/modal-service';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import { StepAsideComponent } from '@app/shared/step-flow/step-aside-component';
import { StepDirective } from '@app/shared/step-flow/step-directive';
import { SimpleTooltipComponent } from '@app/shared/tooltip/simple-tooltip-component';
import { OpenAccountTitles } from '../account-names';
import { OpenAccountConstants } from '../open-account-constants';
import { hasSalaryPage, type OpenAccountNavState, OPENING_STEPS, SOLES } from '../opening';
import { OpeningStepsService } from '../opening-steps-service';
import { AlternativeOpenAccountComponent } from './alternative-open-account-component';
import { type Answer, AnswerTilesComponent } from './answer-tiles-component';
import { PEP_INFORMATION } from './pep-information';

const { ANSWER_NO, ANSWER_YES, TAX_DOMICILE_TOOLTIP } = OpenAccountConstants;

/** What a customer swears to before an account is opened online. Others are sent to a branch. */
@Component({
  selector: 'app-sworn-declaration',
  imports: [
    AnswerTilesComponent,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
    ProgressBarControlComponent,
    SimpleTooltipComponent,
    StepAsideComponent,
    StepDirective,
  ],
  templateUrl: './sworn-declaration-page.html',
  styleUrls: ['../../shared/step-flow/step-form.scss', './sworn-declaration-page.scss'],
})
export class SwornDeclarationPage {
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly steps = inject(OpeningStepsService);

  private readonly opening = navigationState<OpenAccountNavState>()!;
  protected readonly title = OpenAccountTitles[this.opening.accountCode];
  protected readonly totalSteps = OPENING_STEPS;
  protected readonly tooltip = TAX_DOMICILE_TOOLTIP;
  protected readonly statements = [
    'Nací en Perú',
    'Mi única nacionalidad es Peruana',
    'Cuento con domicilio(s) sólo en Perú',
    'Tengo residencia fiscal únicamente en Perú',
  ];

  protected readonly isPeruvian = signal<Answer | ''>('');
  protected readonly holdsPublicOffice = signal<Answer | ''>('');
  protected readonly isComplete = computed(() => !!this.isPeruvian() && !!this.holdsPublicOffice());

  constructor() {
    this.steps.reach(this.opening.accountCode, OpenAccountSteps.TERMINOS_CONDICIONES);
  }

  protected validate(event: Event): void {
    event.preventDefault();
    if (!this.isComplete()) return;
    if (this.isPeruvian() !== ANSWER_YES || this.holdsPublicOffice() !== ANSWER_NO) {
      const title = 'Realiza la apertura de tu cuenta en nuestra agencia';
      void this.modals.show(AlternativeOpenAccountComponent, title, { title }, { backdropDismiss: false });
      return;
    }
    const page = hasSalaryPage(this.opening) ? RouteConstants.SALARY_INFO : RouteConstants.SUMMARY;
    void this.navigation.navigateForward(`/${HomeRoutes.AHORRO}/${page}`, {
      state: { ...this.opening, currency: SOLES },
      replaceUrl: true,
    });
  }

  protected explainPublicOffice(): void {
    void this.modals.open(PEP_INFORMATION);
  }

  protected cancel(): void {
    this.steps.cancel(this.opening.accountCode, OpenAccountSteps.TERMINOS_CONDICIONES);
    this.goBack();
  }

  protected goBack(): void {
    void this.navigation.navigateBack(`/${HomeRoutes.AHORRO}`, { replaceUrl: true });
  }
}
