import { Component } from '@angular/core';

@Component({
  template: `
    <ul>
      @for (icon of icons; track icon) {
        <li class="type-small {{ icon }}">{{ icon }}</li>
      }
    </ul>
    <div class="kit-columns">
      <div class="fold img-generic-category-card-big campaign">
        <img src="assets/img/paper-star.svg" alt="" />
        <p>Tus compras suman puntos.</p>
        <p class="type-title">Conoce ZelmarOltrea</p>
      </div>
      <div class="fold img-credit-card-mc-big store">
        <p class="type-title">¡Ya puedes enviar dinero a tus contactos del teléfono!</p>
        <img src="assets/img/phone-transfer.svg" alt="" />
      </div>
    </div>
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(160px, 1fr));
      gap: var(--space-3);
      margin-bottom: var(--space-6);
    }
    li {
      overflow-wrap: anywhere;
    }
    .fold {
      display: grid;
      align-content: end;
      min-height: 224px;
      padding: var(--space-5);
      border-radius: var(--radius-card);
      box-sizing: border-box;
      --fold-height: 35%;
      --fold-width: 50%;
    }
    img {
      position: absolute;
    }
    .campaign img {
      top: 25px;
      right: 31px;
      width: 93px;
    }
    .store img {
      right: 40px;
      bottom: 0;
      width: 120px;
    }
    .store p {
      width: 50%;
    }
  `,
})
export class PicturesPiece {
  protected readonly icons = iconClasses();
}

/** As the theme has them, so that none is missing here. */
function iconClasses(): string[] {
  const rules = [...document.styleSheets].flatMap(({ cssRules }) => [...cssRules]);
  const selectors = rules.flatMap((rule) => (rule instanceof CSSStyleRule ? rule.selectorText : []));
  const drawn = selectors.join().matchAll(/\.((?:i-|icon[-_]|img-)[\w-]+)(?=[\w.-]*::before)/g);
  return [...new Set(Array.from(drawn, ([, name]) => name))];
}
