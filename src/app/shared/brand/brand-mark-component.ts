import { Component } from '@angular/core';

/** The bank's Z, folded from one strip: bars in the text's colour, the fold in gold or in `--mark-fold`. */
@Component({
  selector: 'app-brand-mark',
  template: `
    <svg viewBox="3 5 26 22" aria-hidden="true">
      <path fill="currentColor" d="M3 5h26l-4.8 7H3zM7.8 20H29v7H3z" />
      <path fill="var(--mark-fold, var(--color-gold))" d="M13.2 12h11L18.8 20h-11z" />
    </svg>
  `,
  styles: `
    :host {
      flex: none;
      display: block;
      width: 1em;
    }
    svg {
      display: block;
      width: 100%;
    }
  `,
})
export class BrandMarkComponent {}
