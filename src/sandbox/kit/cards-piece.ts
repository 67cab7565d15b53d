/*
 * Draws the brand, the category logos, the small card images and the product cards in their sizes,
 * with no data from a service. Two lists feed the loops: one pairs card images with names, the
 * other holds category images and is used twice, once in the row and once in the carousel. The
 * amounts are written in the template, so the three named cards show the same figures.
 */
import { Component } from '@angular/core';
import { BrandComponent } from '@app/shared/brand/brand-component';
import { CarouselComponent } from '@app/shared/carousel/carousel-component';
import { CategoryLogoComponent } from '@app/shared/points/category-logo-component';
import { ZelmarCardComponent } from '@app/shared/product-card/zelmar-card-component';

/**
 * The very small card is left out of the 252px rule, since a fixed width here would override the
 * size that its class stands for.
 */
@Component({
  imports: [BrandComponent, CarouselComponent, CategoryLogoComponent, ZelmarCardComponent],
  template: `
    <div class="kit-row">
      <app-brand class="brand" />
      @for (category of ['zelmar', 'plus', 'silver', 'gold']; track category) {
        <app-category-logo [category]="category" />
      }
      @for (category of ['zelmar', 'plus', 'silver', 'gold']; track category) {
        <span class="fold img-card-{{ category }}-small"></span>
      }
    </div>
    <div class="kit-row">
      @for (card of cards; track card.icon) {
        <app-zelmar-card
          descriptionLabel="Disponible"
          description="S/ 4,350.00"
          footerLabel="Utilizado:"
          footer="S/ 1,650.00"
          [icon]="card.icon"
          [name]="card.name"
        />
      }
      <app-zelmar-card icon="img-credit-card-big" name="Tarjeta de Crédito" [isNotAditional]="false" />
      @for (icon of categories; track icon) {
        <app-zelmar-card [icon]="icon" />
      }
      <app-zelmar-card
        icon="savings-card"
        secondaryClass="small-card"
        descriptionLabel="Disponible"
        description="S/ 1,000,000.00"
      />
      <app-zelmar-card icon="credit-card" secondaryClass="very-small-card" />
    </div>
    <app-carousel label="Tarjetas">
      <h2>Tarjetas</h2>
      @for (icon of categories; track icon) {
        <li><app-zelmar-card [icon]="icon" /></li>
      }
    </app-carousel>
  `,
  styles: `
    .kit-row {
      align-items: center;
    }
    .brand {
      color: var(--color-primary);
    }
    app-zelmar-card:not(.very-small-card) {
      width: 252px;
    }
  `,
})
export class CardsPiece {
  /**
   * The loop tracks cards by icon, so an icon may appear only once in this list.
   */
  protected readonly cards = [
    { icon: 'img-credit-card-mc-big', name: 'Tarjeta de Crédito' },
    { icon: 'img-tiramo-card-big', name: 'Préstamo Tiramo' },
    { icon: 'img-debit-card-mc-big', name: 'Cuenta Sueldo' },
  ];
  /**
   * Category cards get an icon and no name or amounts. An entry added here shows up in both the
   * row and the carousel, and must be unique because both loops track by it.
   */
  protected readonly categories = [
    'img-generic-category-card-big',
    'img-plus-card-big',
    'img-silver-card-big',
    'img-gold-card-big',
  ];
}
