import { Component, inject, type OnInit } from '@angular/core';
import { RouterLink } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { LoanAnalyticsEvents } from '@app/core/analytics/events/loan-analytics-events';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { UserService } from '@app/core/data/user-service';
import { isNavigationStateNew, navigationState } from '@app/core/utils/navigation-state';
import { capitalizeWords } from '@app/core/utils/texts';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { AmountComponent } from '@app/shared/money/amount-component';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import { KwantaEventsService, RECEIPT_STEP } from './kwanta-events-service';
import type { KwantaSuccessNavState } from './sms-validation-input-kwanta-component';

const { BTN_CLICK_EVENT, END_FLOW_EVENT, VIRTUAL_PAGE_EVENT } = LoanAnalyticsEvents;

/** Thanks the customer for a Kwanta that the bank has taken down and pays out within a day. */
@Component({
  selector: 'app-success-kwanta',
  imports: [
    AmountComponent,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
    PeruvianCurrencyPipe,
    PrivateDirective,
    ProgressBarControlComponent,
    RouterLink,
  ],
  templateUrl: './success-kwanta-page.html',
  styleUrls: ['../receipt/loan-notes.scss', './success-kwanta-page.scss'],
})
export class SuccessKwantaPage implements OnInit {
  private readonly events = inject(KwantaEventsService);
  private readonly navigation = inject(NavController);

  protected readonly kwanta = navigationState<KwantaSuccessNavState>()!;
  private readonly isNew = isNavigationStateNew();
  protected readonly names = capitalizeWords(inject(UserService).userInformation()?.names ?? '');
  protected readonly branches = `/${HomeRoutes.ZELMAR_AGENCIES}`;

  ngOnInit(): void {
    // The same receipt may be shown again.
    if (!this.isNew) return;
    this.events.report(VIRTUAL_PAGE_EVENT, RECEIPT_STEP, this.kwanta);
    this.events.reportEverywhere(END_FLOW_EVENT, RECEIPT_STEP, this.kwanta);
  }

  protected async goHome(): Promise<void> {
    this.events.report(BTN_CLICK_EVENT, RECEIPT_STEP, this.kwanta, 'volver a inicio');
    await this.navigation.navigateRoot(`/${RouteConstants.HOME}`, { replaceUrl: true });
  }
}
