import { Component, input } from '@angular/core';
import type { BenefitsCategory, CategoryBenefit } from './category-benefits';

@Component({
  selector: 'app-benefit-list',
  template: `
    <ul class="card {{ category() }}" [class.edged]="edged()" [hidden]="!benefits()?.length">
      @for (benefit of benefits(); track $index) {
        <li>
          <span class="frame">
            @if (benefit.icon) {
              <img alt="" [src]="benefit.icon" />
            }
          </span>
          <div>
            <h3>{{ benefit.title }}</h3>
            <div [innerHTML]="benefit.description"></div>
            <div [innerHTML]="benefit.asterisk"></div>
          </div>
        </li>
      }
    </ul>
  `,
  styleUrl: './benefit-list-component.scss',
})
export class BenefitListComponent {
  readonly category = input.required<BenefitsCategory>();
  readonly benefits = input<CategoryBenefit[]>();
  /** Beside others, a list carries its category's colour on its upper edge. */
  readonly edged = input(false);
}
