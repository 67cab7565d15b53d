import { booleanAttribute, Component, computed, input } from '@angular/core';
import { AmountComponent } from '@app/shared/money/amount-component';

/**
 * The picture of a product. Callers format what it shows. A child with the attribute `action` stands in its top row.
 * `small-card` in detail headers, `very-small-card` as a thumbnail.
 */
@Component({
  selector: 'app-zelmar-card',
  imports: [AmountComponent],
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

  protected readonly isLargeCardNumber = computed(
    () => this.description().length > 13 && !this.description().includes('*'),
  );
}
