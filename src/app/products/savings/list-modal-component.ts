import { Component, input } from '@angular/core';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { ModalTitleComponent } from '@app/shared/modal/modal-title-component';
import { AccountBenefitsComponent } from './account-benefits-component';

/** On phones, the benefits of an account open over its page. */
@Component({
  selector: 'app-list-modal',
  imports: [AccountBenefitsComponent, ModalTitleComponent],
  template: `
    <header modalTitle="Tus beneficios"></header>
    <app-account-benefits [account]="account()" />
  `,
  styleUrl: '../../shared/modal/titled-modal.scss',
})
export class ListModalComponent {
  readonly account = input.required<PassiveAccount>();
}
