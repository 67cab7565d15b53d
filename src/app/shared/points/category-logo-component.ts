import { Component, computed, input } from '@angular/core';
import { categoryNames } from '@app/core/data/reward-points';
import { BrandMarkComponent } from '@app/shared/brand/brand-mark-component';

/** The customer's loyalty category as a chip; the programme's logo for customers without one. */
@Component({
  selector: 'app-category-logo',
  imports: [BrandMarkComponent],
  host: { '[class]': 'name() ? "chip " + category() : ""' },
  template: `<app-brand-mark /><span [class.visually-hidden]="name()">Zelmar Puntos</span> {{ name() }}`,
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
      gap: 0.6em;
      color: var(--color-ink);
      font: var(--type-control);
      font-weight: 700;
      white-space: nowrap;
    }
    :host(.chip) {
      padding: 4px 10px;
      border-radius: var(--radius-control);
      font-size: 0.75rem;
      --mark-fold: var(--color-white);
    }
    :host(.gold) {
      background: var(--color-gold);
    }
    :host(.silver) {
      background: #c4c8cc;
    }
    :host(.plus) {
      background: var(--color-plum);
      color: var(--color-white);
      --mark-fold: var(--color-gold);
    }
  `,
})
export class CategoryLogoComponent {
  /** In lower case. */
  readonly category = input.required<string>();

  protected readonly name = computed(() => categoryNames[this.category()]);
}
