import { Component, inject, input, resource } from '@angular/core';
import { IonModalToken } from '@ionic/angular';
import { productLink, type ProductCategory, type ProductTransaction } from '../catalogue';
import { CatalogueService } from '../catalogue-service';
import { RedeemedCodeComponent } from '../redeemed-code-component';

/** A redeemed code over the page, and how to use it. */
@Component({
  selector: 'app-redeem-details-modal',
  imports: [RedeemedCodeComponent],
  template: `
    <header>
      <h2 class="type-title">{{ code().fullName }}</h2>
      <button
        type="button"
        class="icon-button i-close"
        aria-label="Cerrar"
        (click)="sheet.dismiss()"
      ></button>
    </header>
    <p>{{ category().modalMessage }}</p>
    <app-redeemed-code [code]="code()" [codeType]="category().codeType" />
    <ul>
      @for (instruction of category().categoryInstructions; track $index) {
        <li><img alt="" [src]="instruction.iconURL" /> {{ instruction.text }}</li>
      }
    </ul>
    @if (link.hasValue() && link.value(); as link) {
      <a class="brand-button" [href]="link.url">{{ link.text }}</a>
    }
  `,
  styleUrl: '../../shared/modal/titled-modal.scss',
  styles: `
    li {
      display: flex;
      align-items: center;
      gap: var(--space-3);
      padding: 6px 0;
      color: var(--color-text);
      font: var(--type-small);
    }
    img {
      width: 24px;
    }
  `,
})
export class RedeemDetailsModalComponent {
  private readonly catalogue = inject(CatalogueService);
  protected readonly sheet = inject(IonModalToken);

  readonly code = input.required<ProductTransaction>();
  readonly category = input.required<ProductCategory>();

  protected readonly link = resource({
    params: () => this.code().sku,
    loader: async ({ params: sku }) => productLink(await this.catalogue.getProduct(sku)) ?? null,
  });
}
