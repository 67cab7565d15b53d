import { Component, input } from '@angular/core';

/**
 * Explains the label that it follows, to a resting pointer or the keyboard. Phones show nothing: there the label itself
 * opens the explanation.
 */
@Component({
  selector: 'app-simple-tooltip',
  template: `
    <button type="button" class="i-info-purple" (pointerenter)="keepInPage(box)" (focus)="keepInPage(box)">
      <span #box [innerHTML]="text()"></span>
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
      /* The line of the label is no higher for it. */
      margin: -15px -4px;
      padding: 12px;
      border-radius: 50%;
      --icon-size: 20px;
    }
    span {
      position: absolute;
      z-index: 2;
      bottom: calc(100% + 8px);
      left: 50%;
      /* While nobody reads it, it makes no page wider. */
      width: 0;
      height: 0;
      overflow: hidden;
      max-width: var(--tooltip-width, 280px);
      padding: var(--space-2) var(--space-3);
      border-radius: var(--radius-control);
      background: var(--color-ink);
      color: var(--color-white);
      font: var(--type-small);
      opacity: 0;
      pointer-events: none;
      transform: translateX(-50%);
    }
    button:hover span,
    button:focus-visible span {
      width: max-content;
      height: auto;
      opacity: 1;
      transition: opacity var(--motion-base);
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

  /** The page's edges would cut a box that stands right above the label. */
  protected keepInPage(box: HTMLElement): void {
    const page = box.closest('ion-content, ion-modal')!.getBoundingClientRect();
    box.style.translate = '';
    const { left, right } = box.getBoundingClientRect();
    const shift = Math.max(0, page.left + 8 - left) + Math.min(0, page.right - 8 - right);
    box.style.translate = `${shift}px`;
  }
}
