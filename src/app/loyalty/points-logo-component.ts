import { Component } from '@angular/core';
import { BrandMarkComponent } from '@app/shared/brand/brand-mark-component';

/** The programme's logo, beside an amount of points. */
@Component({
  selector: 'app-points-logo',
  imports: [BrandMarkComponent],
  template: `<app-brand-mark /> Zelmar Puntos`,
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
      gap: 10px;
      /* On two lines. */
      width: min-content;
      color: var(--color-ink);
      font: 700 0.8125rem/0.9375rem var(--ion-font-family);
    }
    app-brand-mark {
      width: 22px;
    }
  `,
})
export class PointsLogoComponent {}
