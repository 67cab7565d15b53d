import { Component, computed, inject, input, resource } from '@angular/core';
import { Router } from '@angular/router';
import { NavController, type ViewWillEnter } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { AppConstants } from '@app/core/constants/app-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
import { categoryNames } from '@app/core/data/reward-points';
import { watchPresence } from '@app/core/utils/presence';
import { AlertService } from '@app/shared/alert/alert-service';
import { BrandMarkComponent } from '@app/shared/brand/brand-mark-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { CatalogueService } from '../catalogue-service';
import { GlobalHeaderVantaComponent } from '../global-header-vanta-component';
import { prepareRetreat } from '../retreat';
import { BenefitListComponent } from './benefit-list-component';
import { type BenefitsCategory, type CategoryBenefits, thresholds } from './category-benefits';

/** What a category of the loyalty programme brings; without a category, what each of them does. */
@Component({
  selector: 'app-category-benefits',
  imports: [
    BenefitListComponent,
    BrandMarkComponent,
    GenericBottomSheetControlComponent,
    GlobalHeaderVantaComponent,
    IonContent,
    ZelmarLoaderComponent,
  ],
  templateUrl: './category-benefits-page.html',
  styleUrl: './category-benefits-page.scss',
})
export class CategoryBenefitsPage implements ViewWillEnter {
  private readonly alerts = inject(AlertService);
  private readonly catalogue = inject(CatalogueService);
  private readonly navigation = inject(NavController);
  private readonly retreat = prepareRetreat();
  private readonly router = inject(Router);
  private readonly isShown = watchPresence();

  readonly category = input<BenefitsCategory>();

  /** The categories to tell of. */
  protected readonly categories = computed<BenefitsCategory[]>(() => {
    const category = this.category();
    return category ? [category] : ['plus', 'silver', 'gold'];
  });
  protected readonly names = categoryNames;
  protected readonly thresholds = thresholds;
  protected readonly conditionsUrl = computed(() =>
    this.category() ? AppConstants.LOYALTY_SITE_URL : AppConstants.LOYALTY_PROGRAMME_URL,
  );

  protected readonly benefits = resource({
    params: this.categories,
    loader: ({ params }) => this.getBenefits(params),
  });

  ionViewWillEnter(): void {
    this.benefits.reload();
  }

  protected goToDetail(): void {
    this.navigation.back();
  }

  private async getBenefits(categories: BenefitsCategory[]): Promise<CategoryBenefits> {
    try {
      return await this.catalogue.getZelmarPointsBenefits(categories);
    } catch (failure) {
      if (this.isShown()) void this.explainFailure();
      throw failure;
    }
  }

  private async explainFailure(): Promise<void> {
    const again = await this.alerts.openErrorAlert(this.router.url);
    if (again) this.benefits.reload();
    else if (this.isShown()) this.retreat(`/${RouteConstants.HOME}`);
  }
}
