import { Component } from '@angular/core';
import { BrandMarkComponent } from './brand-mark-component';

/** Mark and name of the bank, as large as the text around them. Without room for the name, the mark stands alone. */
@Component({
  selector: 'app-brand',
  imports: [BrandMarkComponent],
  template: `<app-brand-mark /> <span>Riraz <b>Zelmar</b></span>`,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      column-gap: 0.75em;
      min-width: 1.28em;
      height: 1.5em;
      overflow: hidden;
      line-height: 1.5;
      letter-spacing: -0.02em;
      white-space: nowrap;
    }
    app-brand-mark {
      display: grid;
      align-items: center;
      width: 1.28em;
      height: 1.5em;
    }
    b {
      font-weight: 700;
    }
  `,
})
export class BrandComponent {}
