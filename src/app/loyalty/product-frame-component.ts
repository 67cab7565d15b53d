import { Component, computed, inject, input, resource } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import type { CatalogueProduct } from './catalogue';
import { CatalogueService } from './catalogue-service';
import { GlobalHeaderVantaComponent } from './global-header-vanta-component';
import { PointsLogoComponent } from './points-logo-component';

const PROGRAMME = 'Zelmar Oltrea';

/**
 * A page about one product, with its picture and price. What stands between its tags comes below the price, and what has
 * the attribute `links` below the picture, or last on phones.
 */
@Component({
  selector: 'app-product-frame',
  imports: [GlobalHeaderVantaComponent, IonContent, PointsLogoComponent, ProgressBarControlComponent],
  templateUrl: './product-frame-component.html',
  styleUrl: './product-frame-component.scss',
})
export class ProductFrameComponent {
  private readonly catalogue = inject(CatalogueService);
  protected readonly navigation = inject(NavController);
  protected readonly atWork = inject(ExecutionService).atWork;

  readonly product = input.required<CatalogueProduct>();
  /** Steps done, of four. */
  readonly progress = input.required<number>();
  /** The product can't be redeemed. */
  readonly dimmed = input(false);

  private readonly details = resource({
    params: () => this.product().category,
    loader: async ({ params: id }) => (await this.catalogue.getCategory(id)) ?? null,
  });
  /** It only decorates the page, so nobody waits for it. */
  readonly category = computed(() => (this.details.hasValue() ? this.details.value() : null));

  protected readonly bannerText = computed(() =>
    this.category()?.bannerText?.replace(PROGRAMME, `<span class="programme">${PROGRAMME}</span>`),
  );
}
