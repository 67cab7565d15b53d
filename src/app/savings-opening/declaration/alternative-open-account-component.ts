import { Component, inject, input } from '@angular/core';
import { IonModalToken, NavController } from '@ionic/angular';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { onWayOut } from '@app/shared/modal/way-out';

/** Sends customers to a branch whose answers rule out an opening online. */
@Component({
  selector: 'app-alternative-open-account',
  template: `
    <button type="button" class="modal-close i-close" aria-label="Cerrar" (click)="close()"></button>
    <h2 class="title i-branch-location">{{ title() }}</h2>
    <div class="message">
      Lo sentimos, por ahora solo podrás abrir tu cuenta en tu
      <button type="button" class="link" (click)="leaveFor(branches)">agencia más cercana</button>
    </div>
    <div class="buttons-container">
      <button type="button" class="brand-button primary fill" (click)="leaveFor(offers)">De acuerdo</button>
    </div>
  `,
  styleUrl: '../../shared/modal/generic-modal-component.scss',
  styles: `
    .link {
      display: inline;
      min-height: 0;
    }
  `,
})
export class AlternativeOpenAccountComponent {
  private readonly navigation = inject(NavController);
  private readonly sheet = inject(IonModalToken);

  readonly title = input.required<string>();

  protected readonly branches = HomeRoutes.ZELMAR_AGENCIES;
  protected readonly offers = HomeRoutes.AHORRO;

  constructor() {
    onWayOut(() => this.close());
  }

  protected close(): void {
    void this.sheet.dismiss();
  }

  protected async leaveFor(page: string): Promise<void> {
    await this.sheet.dismiss();
    await this.navigation.navigateBack(`/${page}`, { replaceUrl: true });
  }
}
