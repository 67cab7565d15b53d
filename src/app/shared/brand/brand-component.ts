import { Component } from '@angular/core';
import { BrandMarkComponent } from './brand-mark-component';

/** Mark and name of the bank, as large as the text around them. */
@Component({
  selector: 'app-brand',
  imports: [BrandMarkComponent],
  template: `<app-brand-mark /> <span>Riraz <b>Zelmar</b></span>`,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 0.75em;
      letter-spacing: -0.02em;
      white-space: nowrap;
    }
    app-brand-mark {
      width: 1.28em;
    }
    b {
      font-weight: 700;
    }
  `,
})
export class BrandComponent {}
