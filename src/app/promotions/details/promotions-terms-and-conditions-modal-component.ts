import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular';
import { AppConstants } from '@app/core/constants/app-constants';
import type { PromotionDetails } from '../promotion';
import { TermsAndConditionsComponent } from './terms-and-conditions-component';

@Component({
  selector: 'app-promotions-terms-and-conditions-modal',
  imports: [TermsAndConditionsComponent],
  template: `
    <header>
      <h2 class="type-title">{{ title }}</h2>
      <button
        type="button"
        class="icon-button i-close"
        aria-label="Cerrar"
        (click)="sheet.dismiss()"
      ></button>
    </header>
    <app-terms-and-conditions [details]="details()" />
  `,
  styleUrl: '../../shared/modal/titled-modal.scss',
})
export class PromotionsTermsAndConditionsModalComponent {
  protected readonly sheet = inject(IonModalToken);
  protected readonly title = AppConstants.TERMS_TITLE;

  readonly details = input.required<PromotionDetails>();
}
