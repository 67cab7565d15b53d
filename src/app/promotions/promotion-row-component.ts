import { Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { HomeRoutes } from '@app/core/constants/route-constants';
import type { Promotion } from './promotion';
import { SaleComponent } from './sale-component';

/** A promotion in a line that opens it. Its page leads back here. */
@Component({
  selector: 'app-promotion-row',
  imports: [RouterLink, SaleComponent],
  template: `
    @let summary = promotion().list;
    <a [routerLink]="[promotions, promotion().id, { from: 'promotions' }]" [state]="promotion()">
      <img alt="Imagen en miniatura de la promoción" [src]="summary.image" />
      <div>
        <b>{{ summary.title }}</b>
        <p>{{ summary.subtitle }}</p>
      </div>
      <app-sale [promotion]="summary" />
      <div class="i-arrow-right"></div>
    </a>
  `,
  styles: `
    a {
      display: grid;
      grid-template-columns: 56px 1fr auto 20px;
      align-items: center;
      gap: var(--space-3);
      min-height: 80px;
      color: var(--color-ink);
      text-decoration: none;
      --icon-size: 20px;
    }
    img {
      width: 56px;
      height: 56px;
      border-radius: var(--radius-control);
      object-fit: cover;
    }
    b {
      font: var(--type-control);
    }
    p {
      color: var(--color-text);
      font: var(--type-small);
    }
    app-sale {
      flex-direction: column;
      align-items: flex-end;
      font: var(--type-strong);
      --small-parts: 1em;
    }
  `,
})
export class PromotionRowComponent {
  readonly promotion = input.required<Promotion>();

  protected readonly promotions = `/${HomeRoutes.PROMOTIONS}`;
}
