import { Component, input } from '@angular/core';
import { AppConstants } from '@app/core/constants/app-constants';
import { ModalTitleComponent } from '@app/shared/modal/modal-title-component';
import type { PromotionDetails } from '../promotion';
import { TermsAndConditionsComponent } from './terms-and-conditions-component';

@Component({
  selector: 'app-promotions-terms-and-conditions-modal',
  imports: [ModalTitleComponent, TermsAndConditionsComponent],
  template: `
    <header [modalTitle]="title"></header>
    <app-terms-and-conditions [details]="details()" />
  `,
  styleUrl: '../../shared/modal/titled-modal.scss',
})
export class PromotionsTermsAndConditionsModalComponent {
  protected readonly title = AppConstants.TERMS_TITLE;

  readonly details = input.required<PromotionDetails>();
}
