import { Component, inject } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { OpenAccountSteps } from '@app/core/constants/open-account-steps';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { isCurrent } from '@app/core/utils/dates';
import { navigationState } from '@app/core/utils/navigation-state';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import type { OpenAccountNavState } from '../opening';
import { OpeningStepsService } from '../opening-steps-service';
import { AccountBenefitPages } from './account-benefit-pages';

/** What an account brings, before the customer asks for it. */
@Component({
  selector: 'app-benefits',
  imports: [GenericBottomSheetControlComponent, GlobalHeaderComponent, IonContent],
  template: `
    <app-global-header customBackEvent [title]="shown.title" (backButtonClick)="goBack()" />
    <ion-content>
      <div class="page">
        <h1 class="page-title">{{ shown.title }}</h1>
        <div class="head">
          <span class="img-savings-account-small fold"></span>
          <p [innerHTML]="shown.subtitle"></p>
          @if (opening.isDataValid) {
            <button type="button" class="brand-button" (click)="openAccount()">Abrir cuenta</button>
          }
        </div>
        <section class="card">
          <h2 class="type-heading">{{ shown.secondaryBenfitsHeader }}</h2>
          <ul>
            @for (benefit of benefits; track benefit.title) {
              <li [class]="benefit.benefitIcon">{{ benefit.title }}</li>
            }
          </ul>
        </section>
        @if (opening.isDataValid) {
          <app-generic-bottom-sheet-control>
            <button type="button" class="brand-button" (click)="openAccount()">
              {{ shown.btnMobile }}
            </button>
          </app-generic-bottom-sheet-control>
        }
      </div>
    </ion-content>
  `,
  styles: `
    .head {
      display: flex;
      align-items: start;
      gap: var(--space-4);
      color: var(--color-text);
    }
    .head span,
    .head button {
      flex: none;
    }
    .head button {
      margin-left: auto;
    }
    .head p {
      max-width: 560px;
    }
    ul {
      display: grid;
      gap: var(--space-4);
      margin: var(--space-4) 0 0;
      padding: 0;
      list-style: none;
    }
    li {
      display: flex;
      align-items: start;
      gap: var(--space-3);
    }
    @media (min-width: 769px) {
      ul {
        grid-template-columns: 1fr 1fr;
        gap: var(--space-4) var(--space-8);
      }
    }
    @media (max-width: 1024px) {
      .head button {
        display: none;
      }
    }
    @media (min-width: 1025px) {
      app-generic-bottom-sheet-control {
        display: none;
      }
    }
  `,
})
export class AccountBenefitsPage {
  private readonly navigation = inject(NavController);
  private readonly steps = inject(OpeningStepsService);

  protected readonly opening = navigationState<OpenAccountNavState>()!;
  protected readonly shown = AccountBenefitPages[this.opening.accountCode];
  protected readonly benefits = this.shown.secondaryBenefits.filter((benefit) => isCurrent(benefit));

  constructor() {
    this.steps.reach(this.opening.accountCode, OpenAccountSteps.BENEFICIO_CUENTA);
  }

  protected async openAccount(): Promise<void> {
    this.steps.begin(this.opening.accountCode, OpenAccountSteps.BENEFICIO_CUENTA);
    await this.navigation.navigateForward(`/${HomeRoutes.AHORRO}/${RouteConstants.SWORN_DECLARATION}`, {
      state: this.opening,
      replaceUrl: true,
    });
  }

  protected goBack(): void {
    void this.navigation.navigateBack(`/${HomeRoutes.AHORRO}`, { replaceUrl: true });
  }
}
