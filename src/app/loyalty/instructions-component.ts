import { Component, input } from '@angular/core';
import type { ProductCategory } from './catalogue';

/** How to use a redeemed code. */
@Component({
  selector: 'app-instructions',
  template: `
    <ul>
      @for (instruction of list(); track $index) {
        <li><img alt="" [attr.src]="instruction.iconURL" /> {{ instruction.text }}</li>
      }
    </ul>
  `,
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
export class InstructionsComponent {
  readonly list = input<ProductCategory['categoryInstructions']>();
}
