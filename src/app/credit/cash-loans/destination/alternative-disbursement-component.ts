import { Component, inject, input } from '@angular/core';
import { IonModalToken, NavController } from '@ionic/angular';
import { HomeRoutes } from '@app/core/constants/route-constants';

/** Sends the customer to a branch, for a loan that is paid out nowhere else. */
@Component({
  selector: 'app-alternative-disbursement',
  template: `
    <button
      type="button"
      class="modal-close i-close"
      aria-label="Cerrar"
      (click)="redirectToOffers()"
    ></button>
    <h2 class="title i-branch-office">Realiza el desembolso de tu préstamo en nuestra agencia</h2>
    <p class="message">
      Lo sentimos, por ahora solo podrás realizar el desembolso de tu préstamo {{ productName() }} en tu
      <button type="button" class="text-link" (click)="goToAgencies()">agencia más cercana</button>
    </p>
    <div class="buttons-container">
      <button type="button" class="brand-button fill" (click)="redirectToOffers()">De acuerdo</button>
    </div>
  `,
  styleUrl: '../../../shared/modal/generic-modal-component.scss',
})
export class AlternativeDisbursementComponent {
  private readonly navigation = inject(NavController);
  private readonly sheet = inject(IonModalToken);

  readonly productName = input.required<string>();

  protected goToAgencies(): void {
    this.leaveFor(HomeRoutes.ZELMAR_AGENCIES);
  }

  protected redirectToOffers(): void {
    this.leaveFor(HomeRoutes.CREDIT);
  }

  private leaveFor(route: string): void {
    void this.sheet.dismiss();
    void this.navigation.navigateForward(`/${route}`, { replaceUrl: true });
  }
}
