import { Component, input } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { ZelmarCardComponent } from '@app/shared/product-card/zelmar-card-component';
import { HideTextPipe } from '@app/shared/text/hide-text-pipe';

/** Which card is meant. What stands between its tags comes last. */
@Component({
  selector: 'app-card-name',
  imports: [HideTextPipe, PrivateDirective, ZelmarCardComponent],
  template: `
    <app-zelmar-card icon="credit-card" secondaryClass="very-small-card" />
    <span class="name">
      <b>{{ title() }}</b>
      <span appPrivate>{{ cardNumber() | hideText }}</span>
    </span>
    @if (isAdditional()) {
      <span class="tag">Adicional</span>
    }
    <ng-content />
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--space-4);
      box-sizing: border-box;
      min-height: 72px;
      padding: var(--space-3) var(--space-4);
      text-align: left;
    }
    .name {
      flex: 1;
      color: var(--color-text);
      font: var(--type-small);
    }
    b {
      display: block;
      color: var(--color-ink);
      font: var(--type-strong);
    }
    .tag {
      padding: 2px 8px;
      border-radius: var(--radius-control);
      background: var(--color-tint);
      color: var(--color-plum);
      font: var(--type-small);
    }
  `,
})
export class CardNameComponent {
  readonly title = input.required<string>();
  readonly cardNumber = input.required<string>();
  readonly isAdditional = input(false);
}
