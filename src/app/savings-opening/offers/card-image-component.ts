import { Component, inject, input } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { OpenAccountSteps } from '@app/core/constants/open-account-steps';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { isCurrent } from '@app/core/utils/dates';
import { AmountComponent } from '@app/shared/money/amount-component';
import { OpeningStepsService } from '../opening-steps-service';
import type { OfferedAccount } from './offered-accounts-service';

/** An account on offer, with the ways to its benefits and into its opening. */
@Component({
  selector: 'app-card-image',
  imports: [AmountComponent],
  host: { class: 'card' },
  template: `
    @let offer = cardInfo().offer;
    <div class="fold savings-card">
      <h2 class="type-heading">{{ offer.accountType }}</h2>
      <span>100% online</span>
    </div>
    @if (isCurrent(offer)) {
      <p class="cost">Costo de mantención <app-amount text="S/. 0.00" /></p>
      <p class="type-small">{{ offer.description }}</p>
    }
    <p class="type-small open">Abre tu cuenta y comienza ahorrar.</p>
    <div class="ways">
      @if (cardInfo().opening.isDataValid) {
        <button type="button" class="link" (click)="goToRoute(routes.BENEFITS)">
          <span>Ver beneficios <span aria-hidden="true">&gt;</span></span>
          <span class="visually-hidden">de {{ offer.accountType }}</span>
        </button>
      }
      <button type="button" class="brand-button secondary" (click)="goToRoute(routes.SWORN_DECLARATION)">
        Solicitar<span class="visually-hidden">{{ offer.accountType }}</span>
      </button>
    </div>
  `,
  styleUrl: './card-image-component.scss',
})
export class CardImageComponent {
  private readonly navigation = inject(NavController);
  private readonly steps = inject(OpeningStepsService);

  readonly cardInfo = input.required<OfferedAccount>();

  protected readonly isCurrent = isCurrent;
  protected readonly routes = RouteConstants;

  protected async goToRoute(route: string): Promise<void> {
    const { opening } = this.cardInfo();
    if (route === RouteConstants.SWORN_DECLARATION) {
      this.steps.begin(opening.accountCode, OpenAccountSteps.SELECCION_CUENTA);
    }
    await this.navigation.navigateForward(`/${HomeRoutes.AHORRO}/${route}`, { state: opening });
  }
}
