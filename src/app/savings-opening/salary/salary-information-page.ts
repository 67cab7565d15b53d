import { Component, computed, inject, signal } from '@angular/core';
import { form, FormField, maxLength, readonly } from '@angular/forms/signals';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { AccountCodes, type OpenableAccount } from '@app/core/constants/account-codes';
import { OpenAccountSteps } from '@app/core/constants/open-account-steps';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { navigationState } from '@app/core/utils/navigation-state';
import { FieldComponent } from '@app/shared/fields/field-component';
import { NumericOnlyDirective } from '@app/shared/fields/numeric-only-directive';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import { StepAsideComponent } from '@app/shared/step-flow/step-aside-component';
import { StepDirective } from '@app/shared/step-flow/step-directive';
import { OpenAccountTitles } from '../account-names';
import { OpenAccountConstants } from '../open-account-constants';
import { asksForSalary, OPENING_STEPS, type OpenAccountNavState, SOLES } from '../opening';
import { OpeningStepsService } from '../opening-steps-service';
import { CompanyNameDirective } from './company-name-directive';

const { COMPANY_NAME_MAX_LENGTH, CURRENCY_PEN, CURRENCY_USD, RUC_LENGTH } = OpenAccountConstants;
/** The bank and its shops know whom they employ. */
const OWN_STAFF: readonly OpenableAccount[] = [AccountCodes.SALARY_STORE, AccountCodes.SALARY_BANK];

/** Who pays the customer, how much, and in which currency. */
@Component({
  selector: 'app-salary-information',
  imports: [
    CompanyNameDirective,
    FieldComponent,
    FormField,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
    NumericOnlyDirective,
    ProgressBarControlComponent,
    StepAsideComponent,
    StepDirective,
  ],
  templateUrl: './salary-information-page.html',
  styleUrl: '../../shared/step-flow/step-form.scss',
})
export class SalaryInformationPage {
  private readonly navigation = inject(NavController);
  private readonly steps = inject(OpeningStepsService);

  private readonly opening = navigationState<OpenAccountNavState>()!;
  private readonly client = this.opening.responseDataClient;
  private readonly company = this.client.dataCompany;
  protected readonly title = OpenAccountTitles[this.opening.accountCode];
  protected readonly totalSteps = OPENING_STEPS;
  protected readonly rucLength = RUC_LENGTH;
  protected readonly knownData = [
    { label: 'DNI', value: this.client.dataClient.documentNumber },
    { label: 'Nombre', value: this.client.dataClient.fullName },
    { label: 'Celular', value: this.client.dataClient.cellphone },
    { label: 'Email', value: this.client.dataClient.email },
  ];
  protected readonly currencies = this.client.dataCurrency.length ? this.client.dataCurrency : [SOLES];

  protected readonly asksForSalary = asksForSalary(this.opening);
  private readonly ownStaff = OWN_STAFF.includes(this.opening.accountCode);
  private readonly locked = {
    ruc: this.ownStaff || !!this.company?.ruc,
    company: this.ownStaff || !!this.company?.company,
  };

  private readonly entries = signal({
    ruc: this.company?.ruc ?? '',
    company: (this.company?.company ?? '').toUpperCase(),
    currency: '',
    salaryRange: '',
  });
  protected readonly fields = form(this.entries, (path) => {
    readonly(path.ruc, () => this.locked.ruc);
    readonly(path.company, () => this.locked.company);
    maxLength(path.company, COMPANY_NAME_MAX_LENGTH);
  });
  protected readonly ranges = computed(() => {
    const { currency } = this.entries();
    if (currency === CURRENCY_PEN) return this.client.dataAmountNetSoles;
    return currency === CURRENCY_USD ? this.client.dataAmountNetDollars : [];
  });

  protected readonly isComplete = computed(() => {
    const { ruc, company, currency, salaryRange } = this.entries();
    if (!currency) return false;
    if (!this.asksForSalary) return true;
    const isEmployerKnown =
      (this.locked.ruc || ruc.length === RUC_LENGTH) && (this.locked.company || !!company.trim());
    return isEmployerKnown && (!!salaryRange || !this.ranges().length);
  });

  constructor() {
    this.steps.reach(this.opening.accountCode, OpenAccountSteps.INFORMACION_SALARIO);
  }

  /** The ranges are another currency's. */
  protected forgetRange(): void {
    this.fields.salaryRange().value.set('');
  }

  protected next(event: Event): void {
    event.preventDefault();
    if (!this.isComplete()) return;
    const { currency, ...salaryInfo } = this.entries();
    void this.navigation.navigateForward(`/${HomeRoutes.AHORRO}/${RouteConstants.SUMMARY}`, {
      state: {
        ...this.opening,
        currency: this.currencies.find(({ code }) => code === currency),
        salaryInfo,
      },
      replaceUrl: true,
    });
  }

  protected cancel(): void {
    this.steps.cancel(this.opening.accountCode, OpenAccountSteps.INFORMACION_SALARIO);
    void this.navigation.navigateBack(`/${HomeRoutes.AHORRO}`, { replaceUrl: true });
  }

  protected goBack(): void {
    void this.navigation.navigateBack(`/${HomeRoutes.AHORRO}/${RouteConstants.SWORN_DECLARATION}`, {
      state: this.opening,
      replaceUrl: true,
    });
  }
}
