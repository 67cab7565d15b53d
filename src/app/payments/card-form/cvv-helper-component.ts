import { Component, signal } from '@angular/core';

/** Shows where a card's security code is printed, above the field that asks for it. */
@Component({
  selector: 'app-cvv-helper',
  template: `
    <button
      type="button"
      class="link i-info"
      [attr.aria-expanded]="open()"
      (click)="open.set(!open())"
      (blur)="open.set(false)"
    >
      ¿Dónde lo encuentro?
    </button>
    @if (open()) {
      <img
        src="assets/img/card-cvv.svg"
        alt="En el reverso de la tarjeta: los tres dígitos junto a la firma"
      />
    }
  `,
  styles: `
    :host {
      position: relative;
      display: grid;
      justify-content: end;
    }
    .link {
      margin-bottom: calc(-1 * var(--space-3));
      font-size: 0.8125rem;
      white-space: nowrap;
      --icon-size: 16px;
    }
    img {
      position: absolute;
      z-index: 2;
      right: 0;
      bottom: 100%;
      width: 220px;
      padding: var(--space-3);
      border-radius: var(--radius-surface);
      background: var(--color-white);
      box-shadow: var(--shadow-overlay);
    }
    /* Beside the label. */
    @media (min-width: 769px) {
      :host {
        position: absolute;
        top: -7px;
        right: 0;
      }
    }
  `,
})
export class CvvHelperComponent {
  protected readonly open = signal(false);
}
