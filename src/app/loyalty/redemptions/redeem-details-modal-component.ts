import { Component, computed, inject, input, resource } from '@angular/core';
import { AppConstants } from '@app/core/constants/app-constants';
import { ModalTitleComponent } from '@app/shared/modal/modal-title-component';
import { productLink, type ProductCategory, type ProductTransaction } from '../catalogue';
import { CatalogueService } from '../catalogue-service';
import { InstructionsComponent } from '../instructions-component';
import { RedeemedCodeComponent } from '../redeemed-code-component';

const { GIFTCARD } = AppConstants.GiftCardType;

/** A redeemed code over the page, and how to use it. */
@Component({
  selector: 'app-redeem-details-modal',
  imports: [InstructionsComponent, ModalTitleComponent, RedeemedCodeComponent],
  template: `
    <header [modalTitle]="title()"></header>
    <p>{{ category().modalMessage }}</p>
    <app-redeemed-code [code]="code()" [codeType]="category().codeType" />
    <app-instructions [list]="category().categoryInstructions" />
    @if (link.hasValue() && link.value(); as link) {
      <a class="brand-button" [href]="link.url">{{ link.text }}</a>
    }
  `,
  styleUrl: '../../shared/modal/titled-modal.scss',
})
export class RedeemDetailsModalComponent {
  private readonly catalogue = inject(CatalogueService);

  readonly code = input.required<ProductTransaction>();
  readonly category = input.required<ProductCategory>();
  /** A gift card does without its name. */
  protected readonly title = computed(() =>
    this.code().category === GIFTCARD ? this.category().name : this.code().fullName,
  );

  protected readonly link = resource({
    params: () => this.code().sku,
    loader: async ({ params: sku }) => productLink(await this.catalogue.getProduct(sku)) ?? null,
  });
}
