import { Component, DestroyRef, type ElementRef, inject, input, viewChild } from '@angular/core';
import { isWideScreen } from '@app/core/utils/screen-width';

const SHOWN_MS = 3000;
/** In pixels, from the field. */
const DISTANCE = 8;

/** Shows where a card's security code is printed, without covering the field that asks for it. */
@Component({
  selector: 'app-cvv-helper',
  template: `
    <button type="button" class="link i-info" (click)="open()">¿Dónde lo encuentro?</button>
    <dialog #dialog aria-label="¿Dónde lo encuentro?">
      <button type="button" class="icon-button i-close" aria-label="Cerrar"></button>
      <img
        src="assets/img/card-cvv.svg"
        alt="En el reverso de la tarjeta: los tres dígitos junto a la firma"
      />
    </dialog>
  `,
  styles: `
    :host {
      display: grid;
      justify-content: end;
    }
    .link {
      margin-bottom: calc(-1 * var(--space-3));
      font-size: 0.8125rem;
      white-space: nowrap;
      --icon-size: 16px;
    }
    dialog {
      box-sizing: border-box;
      width: 100%;
      max-width: none;
      margin: auto 0 0;
      padding: var(--space-2) var(--space-2) calc(var(--space-6) + var(--ion-safe-area-bottom, 0px));
      border: 0;
      border-radius: var(--radius-surface) var(--radius-surface) 0 0;
      background: var(--color-white);
      animation: rise var(--motion-slow) var(--ease-enter);
      &::backdrop {
        background: var(--color-ink);
        opacity: 0.6;
      }
    }
    @keyframes rise {
      from {
        transform: translateY(100%);
      }
    }
    .icon-button {
      display: grid;
      margin-left: auto;
    }
    img {
      display: block;
      width: 220px;
      margin: 0 auto;
    }
    /* Where the column is narrower than the words with their icon, it would reach the message of the field before. */
    @media (max-width: 380px) {
      .link::before {
        display: none;
      }
    }
    /* Beside the label. */
    @media (min-width: 769px) {
      :host {
        position: absolute;
        top: -7px;
        right: 0;
      }
    }
    /* From this width on, there is room beside the field. */
    @media (min-width: 1060px) {
      dialog {
        inset: var(--middle) auto auto var(--edge);
        width: auto;
        margin: 0;
        padding: 0 var(--space-3) var(--space-4);
        border-radius: var(--radius-surface);
        box-shadow: var(--shadow-overlay);
        overflow: visible;
        transform: translateY(-50%);
        animation: none;
        &::backdrop {
          background: none;
        }
        &::before {
          content: '';
          position: absolute;
          top: calc(50% - 6px);
          left: -6px;
          width: 12px;
          height: 12px;
          background: inherit;
          transform: rotate(45deg);
        }
      }
    }
  `,
})
export class CvvHelperComponent {
  /** The field for the code. */
  readonly element = input.required<HTMLElement>();

  private readonly dialog = viewChild.required<ElementRef<HTMLDialogElement>>('dialog');
  private timer?: ReturnType<typeof setTimeout>;

  constructor() {
    inject(DestroyRef).onDestroy(() => clearTimeout(this.timer));
  }

  protected open(): void {
    const dialog = this.dialog().nativeElement;
    const { right, top, height } = this.element().getBoundingClientRect();
    dialog.style.setProperty('--edge', `${right + DISTANCE}px`);
    dialog.style.setProperty('--middle', `${top + height / 2}px`);
    // Any tap closes it, on it or beside it.
    dialog.onclick = () => dialog.close();
    dialog.showModal();
    clearTimeout(this.timer);
    if (!isWideScreen()) this.timer = setTimeout(() => dialog.close(), SHOWN_MS);
  }
}
