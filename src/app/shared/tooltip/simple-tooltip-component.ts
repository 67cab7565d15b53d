import { Component, input } from '@angular/core';

/**
 * Explains the label that it follows, to a resting pointer or the keyboard. Phones show nothing: there the label itself
 * opens the explanation. The class `box-right` keeps the box inside a page's right edge.
 */
@Component({
  selector: 'app-simple-tooltip',
  template: `
    <button type="button" class="i-info-purple">
      <span [innerHTML]="text()"></span>
    </button>
  `,
  styles: `
    :host {
      position: relative;
      display: inline-block;
      vertical-align: middle;
    }
    button {
      display: block;
      margin: -13px -4px;
      padding: 12px;
      border-radius: 50%;
      --icon-size: 20px;
    }
    span {
      position: absolute;
      z-index: 2;
      bottom: calc(100% + 8px);
      left: 50%;
      width: max-content;
      max-width: var(--tooltip-width, 280px);
      padding: var(--space-2) var(--space-3);
      border-radius: var(--radius-control);
      background: var(--color-ink);
      color: var(--color-white);
      font: var(--type-small);
      opacity: 0;
      pointer-events: none;
      transform: translateX(-50%);
      transition: opacity var(--motion-base);
    }
    :host(.box-right) span {
      right: 0;
      left: auto;
      transform: none;
    }
    button:hover span,
    button:focus-visible span {
      opacity: 1;
    }
    /* Beside the menu, the edge of a tablet's page is near. */
    @media (max-width: 1023px) {
      span {
        max-width: 200px;
      }
    }
    @media (max-width: 768px) {
      :host {
        display: none;
      }
    }
  `,
})
export class SimpleTooltipComponent {
  /** HTML. */
  readonly text = input.required<string>();
}
