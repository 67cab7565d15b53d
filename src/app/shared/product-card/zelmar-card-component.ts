import { booleanAttribute, Component, computed, input } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { BrandMarkComponent } from '@app/shared/brand/brand-mark-component';
import { AmountComponent } from '@app/shared/money/amount-component';

/** The pictures of the loyalty categories carry their name. */
const CATEGORIES: Partial<Record<string, string>> = {
  'img-generic-category-card-big': 'Zelmar Puntos',
  'img-plus-card-big': 'Plus',
  'img-silver-card-big': 'Silver',
  'img-gold-card-big': 'Gold',
};

/**
 * The picture of a product. Callers format what it shows. A child with the attribute `action` stands in its top row.
 * `small-card` in detail headers, `very-small-card` as a thumbnail.
 */
@Component({
  selector: 'app-zelmar-card',
  imports: [AmountComponent, BrandMarkComponent, PrivateDirective],
  host: { '[class]': '"fold " + icon() + " " + secondaryClass()' },
  templateUrl: './zelmar-card-component.html',
  styleUrl: './zelmar-card-component.scss',
})
export class ZelmarCardComponent {
  readonly name = input('');
  readonly descriptionLabel = input('');
  readonly description = input('');
  readonly footerLabel = input('');
  readonly footer = input('');
  /** Class of the picture. */
  readonly icon = input.required<string>();
  readonly secondaryClass = input<'' | 'small-card' | 'very-small-card'>('');
  /** An additional card shows its tag, and never an amount. */
  readonly isNotAditional = input(true, { transform: booleanAttribute });

  protected readonly category = computed(() => CATEGORIES[this.icon()]);
  protected readonly isLargeCardNumber = computed(
    () => this.description().length > 13 && !this.description().includes('*'),
  );
}
