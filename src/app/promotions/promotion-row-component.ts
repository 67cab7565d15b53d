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
      <img alt="Imagen en miniatura de la promoción" loading="lazy" [src]="summary.image" />
      <div class="offer">
        <div class="words">
          <b>{{ summary.title }}</b>
          <p>{{ summary.subtitle }}</p>
        </div>
        <app-sale [promotion]="summary" />
      </div>
      <div class="i-arrow-right"></div>
    </a>
  `,
  styles: `
    a {
      display: grid;
      grid-template-columns: 56px minmax(0, 1fr) 20px;
      align-items: center;
      gap: var(--space-3);
      min-height: 80px;
      color: var(--color-ink);
      text-decoration: none;
      --icon-size: 20px;
    }
    /* Large letters send the price below the words. */
    .offer {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: flex-end;
      gap: 0 var(--space-3);
      padding-block: var(--space-2);
    }
    .words {
      flex: 1 1 7em;
      min-width: 0;
      overflow-wrap: break-word;
    }
    img {
      width: 56px;
      height: 56px;
      border-radius: var(--radius-control);
      background: var(--color-tint);
      /* A picture that is lost on the way leaves no text in its small square. */
      font-size: 0;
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
