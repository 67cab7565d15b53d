import { Component } from '@angular/core';

const colors =
  'primary primary-strong plum lilac tint tint-line gold gold-soft silver silver-strong ink text hint page surface line field-line error error-text error-tint success';

@Component({
  template: `
    @for (name of types; track name) {
      <p class="type-{{ name }}">{{ name }}: simplificando tu vida S/ 4,350.00</p>
    }
    <ul class="kit-row">
      @for (name of colors; track name) {
        <li class="type-small"><span [style.background]="'var(--color-' + name + ')'"></span>{{ name }}</li>
      }
    </ul>
  `,
  styles: `
    p {
      margin-bottom: var(--space-2);
    }
    span {
      display: block;
      width: 88px;
      height: 44px;
      border: 1px solid var(--color-line);
      border-radius: var(--radius-control);
    }
  `,
})
export class TypePiece {
  protected readonly types = [
    'hero',
    'page',
    'title',
    'heading',
    'body',
    'strong',
    'control',
    'small',
    'micro',
  ];
  protected readonly colors = colors.split(' ');
}
