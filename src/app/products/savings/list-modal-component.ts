import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { AccountBenefitsComponent } from './account-benefits-component';

/** On phones, the benefits of an account open over its page. */
@Component({
  selector: 'app-list-modal',
  imports: [AccountBenefitsComponent],
  template: `
    <header>
      <h2 class="type-title">Tus beneficios</h2>
      <button type="button" class="icon-button i-close" aria-label="Cerrar" (click)="dismissModal()"></button>
    </header>
    <app-account-benefits [account]="account()" />
  `,
  styleUrl: '../../shared/modal/titled-modal.scss',
})
export class ListModalComponent {
  private readonly sheet = inject(IonModalToken);

  readonly account = input.required<PassiveAccount>();

  protected dismissModal(): void {
    void this.sheet.dismiss();
  }
}
