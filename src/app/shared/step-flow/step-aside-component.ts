import { booleanAttribute, Component, input } from '@angular/core';
import { BrandMarkComponent } from '@app/shared/brand/brand-mark-component';

/**
 * The column beside the steps of a form: what the page is for, what to know beforehand, and a picture of the product.
 * What stands in the element replaces the bank's mark on the picture, but for a `.notice`, which comes below it. Phones only
 * read the heading out, and show the notice where the page wants it.
 */
@Component({
  selector: 'app-step-aside',
  imports: [BrandMarkComponent],
  template: `
    @if (heading()) {
      <h1 class="type-page">{{ heading() }}</h1>
    }
    @if (notice()) {
      <p [class.on-phones]="noticeOnPhones()">{{ notice() }}</p>
    }
    <div [class]="['fold', picture()]">
      <ng-content><app-brand-mark /></ng-content>
    </div>
    @if (note()) {
      <p>{{ note() }}</p>
    }
    <div class="below"><ng-content select=".notice" /></div>
  `,
  styles: `
    @media (max-width: 768px) {
      :host {
        display: contents;
      }
      h1 {
        position: absolute;
        overflow: hidden;
        clip-path: inset(50%);
        overflow-wrap: anywhere;
      }
      p:not(.on-phones),
      .below {
        display: none;
      }
      p {
        color: var(--color-text);
      }
    }
    @media (min-width: 769px) {
      :host {
        display: grid;
        gap: var(--space-4);
        color: var(--color-text);
      }
      h1 {
        color: var(--color-ink);
        font-size: 1.5rem;
        line-height: 2rem;
        text-wrap: balance;
      }
    }
    .below:empty {
      display: none;
    }
    /* Beside the menu, tablets and phones on their side have no room for a second column. */
    @media (max-width: 1199px) {
      .fold {
        display: none;
      }
    }
    @media (min-width: 1200px) {
      :host {
        position: sticky;
        top: var(--space-8);
        grid-row: 1 / -1;
      }
      .fold {
        display: grid;
        align-items: end;
        aspect-ratio: 1.586;
        padding: 20px;
        border-radius: var(--radius-card);
        box-sizing: border-box;
        font-size: 1.75rem;
      }
      * + .fold {
        margin-top: var(--space-2);
      }
      .savings-card {
        color: var(--color-primary);
      }
    }
  `,
})
export class StepAsideComponent {
  /** Not where the page has it elsewhere. */
  readonly heading = input('');
  /** Above the picture. */
  readonly notice = input('');
  readonly noticeOnPhones = input(false, { transform: booleanAttribute });
  /** Below the picture. */
  readonly note = input('');
  /** Class of the product's picture. */
  readonly picture = input('savings-card');
}
