import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { SavingsService } from '@app/core/data/savings-service';
import { navigationState } from '@app/core/utils/navigation-state';
import { watchPresence } from '@app/core/utils/presence';
import { AccountSelectComponent } from '@app/shared/accounts/account-select-component';
import { FieldComponent } from '@app/shared/fields/field-component';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { SERVICE_ERROR_MODAL } from '@app/shared/modal/messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import { StepAsideComponent } from '@app/shared/step-flow/step-aside-component';
import { StepDirective } from '@app/shared/step-flow/step-directive';
import { TRANSFER_GA4_TAGS } from '../transfer-ga4-tags';
import { findType, OldTransferTypes } from '../transfer-old/old-transfer-types';
import type { TransferRouteState } from '../transfer-types';
import { SendOtpComponent } from './send-otp-component';

/**
 * Asks for the number and the account with which the customer will send and receive money. The bank does not take them
 * yet: nothing is sent, no page leads here, and the last step is a heading.
 */
@Component({
  selector: 'app-account-affiliation',
  imports: [
    AccountSelectComponent,
    FieldComponent,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
    ProgressBarControlComponent,
    SendOtpComponent,
    StepAsideComponent,
    StepDirective,
    ZelmarLoaderComponent,
  ],
  template: `
    <app-global-header title="Realizar transferencia" />
    <app-progress-bar-control class="phones-only" [totalStep]="2" [totalActiveStep]="1" />
    <ion-content>
      <div class="page barred">
        <app-step-aside heading="Afiliación de datos" note="Sub Título" [notice]="notice" />
        @if (accounts(); as known) {
          <section [appStep]="currentStep() === 1">
            <h2 class="type-heading">Afiliar mis datos</h2>
            <app-send-otp (stepOneSuccess)="currentStep.set(2)" />
          </section>
          <section [appStep]="currentStep() === 2">
            <h2 class="type-heading">Afiliar mis datos</h2>
            <p>Confirma la cuenta que utilizarás para enviar y recibir dinero</p>
            <app-field label="Cuenta">
              <app-account-select [accounts]="known" />
            </app-field>
            <app-generic-bottom-sheet-control>
              <button type="button" class="brand-button">Confirmar</button>
            </app-generic-bottom-sheet-control>
          </section>
          <section [appStep]="false">
            <h2 class="type-heading">Autorización</h2>
          </section>
          <app-generic-bottom-sheet-control class="phones-only">
            <button type="button" class="brand-button">Continuar</button>
          </app-generic-bottom-sheet-control>
        } @else if (!failed()) {
          <app-zelmar-loader size="big" />
        }
      </div>
    </ion-content>
  `,
  styleUrl: '../../shared/step-flow/step-form.scss',
})
export class AccountAffiliationPage {
  private readonly isShown = watchPresence();
  private readonly modals = inject(ModalService);
  private readonly savings = inject(SavingsService);

  private readonly type = findType(navigationState<TransferRouteState>()?.option);
  protected readonly notice =
    this.type === OldTransferTypes.OTHER_BANK ? '' : 'No disponible para cuentas mancomunadas.';
  protected readonly accounts = signal<readonly PassiveAccount[] | undefined>(undefined);
  protected readonly failed = signal(false);
  protected readonly currentStep = signal(1);

  constructor() {
    void this.load();
    const { event, TAG } = TRANSFER_GA4_TAGS.TRANSFER_OPTION_SELECTED_OLD_PGE;
    inject(GoogleAnalyticsService).gtagPushEvent(event, { ...TAG, sub_category: this.type.subCategory });
  }

  private async load(): Promise<void> {
    try {
      const accounts = await this.savings.getDetailPassivesCtsSaving();
      this.accounts.set(accounts.filter(({ hasRestrictions }) => !hasRestrictions));
    } catch {
      this.failed.set(true);
      if (this.isShown()) void this.modals.open(SERVICE_ERROR_MODAL);
    }
  }
}
