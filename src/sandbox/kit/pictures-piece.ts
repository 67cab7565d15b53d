import { Component } from '@angular/core';

const icons = `
  icon-alert-info-purple icon-time-invalid icon-data-error icon-error-sms icon_invest_money
  img-aditional-tag-list img-payment-process i-alert-purple i-alert i-triangle-error i-check-purple
  i-success-purple i-confirm-purple i-purple-check i-purple-close i-confirm-modal i-lock-purple
  i-info-purple i-info-purple-1 i-info-pink i-question i-question-open i-sad i-sad-face i-happy-face
  i-thumb-up i-smartphone-purple i-smartphone i-cellphone i-notification-off i-update-app i-up-down-arrow
  i-copy-content-pink i-share-pink i-viewdoc-pink i-list-pink i-tranfer-interop-purple i-whatsapp
  i-whatsappemergency-purple i-whatsapp-card_2 i-branch-office i-branch-location i-pin-card-kelvo
  i-emergency i-build-purple i-credit-card i-bank-card-img i-card-pink i-debito-card i-ahorro-card
  i-money-bill-pink i-money-exchange i-atm-soles i-cost-zero i-no-cost i-statistics i-tovenil
  i-ticket-purple i-restaurant-purple i-planet-purple i-bag-full-purple i-gitcard-purple i-faceid
  i-kelvo-faceid-factor i-fingerprint i-kelvo-fingerprint-factor i-kelvo-dni-old i-kelvo-dni-new i-back
  i-purple-arrow-left i-arrow-right i-close i-menu i-logout-purple i-caret-down i-caret-left i-caret-right
  i-eye i-eye-slash i-download i-share i-search i-clock i-payment-arrow i-charge-arrow i-arrowdownbold
  i-menu-home i-menu-contact-information i-menu-benefits i-menu-money i-money-icon i-menu-transfer
  i-menu-payment i-menu-onoff i-menu-advances i-menu-points i-menu-kelvo-purple i-light-pin-purple
  i-icon-banco-zelmar i-atm-yellow i-bag-yellow i-card-3dot-yellow i-card-yellow i-clock-yellow
  i-cost-zero-yellow
`;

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
  protected readonly icons = icons.trim().split(/\s+/);
}
