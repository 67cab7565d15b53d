import { Component, computed, DestroyRef, inject, output, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { RewardPointsService } from '@app/core/data/reward-points-service';
import { formatDate } from '@app/core/utils/dates';
import { toSentenceCase } from '@app/core/utils/texts';
import { BrandMarkComponent } from '@app/shared/brand/brand-mark-component';
import { CarouselComponent } from '@app/shared/carousel/carousel-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { CATEGORY_POINTS_TOOLTIP_MODAL } from '@app/shared/modal/messages/loyalty-messages';
import { benefitsPage, categoryPicture } from '@app/shared/points/points-category';
import { ExplanationComponent } from '@app/shared/tooltip/explanation-component';
import { categoryMessages, formatPoints } from './points-category-messages';

/** The customer's category in the loyalty programme, and how far the higher ones are. */
@Component({
  selector: 'app-perseguidora',
  imports: [
    BrandMarkComponent,
    CarouselComponent,
    ExplanationComponent,
    PrivateDirective,
    RouterLink,
    ZelmarLoaderComponent,
  ],
  templateUrl: './perseguidora-component.html',
  styleUrl: './perseguidora-component.scss',
})
export class PerseguidoraComponent {
  private readonly points = inject(RewardPointsService);

  /** Tells whose benefits the customer goes to see. */
  readonly opened = output<{ category: string; isOwn: boolean }>();

  protected readonly CATEGORY_POINTS_TOOLTIP_MODAL = CATEGORY_POINTS_TOOLTIP_MODAL;
  protected readonly conditionsUrl = AppConstants.LOYALTY_SITE_URL;
  protected readonly benefitsPage = benefitsPage;

  /** An answer that comes late takes the place of whatever stood in for it. */
  protected readonly customer = computed(() => {
    const { responseCode, retrieveSegmentStrategyCustomerResponse: details } =
      this.points.customerSegment() ?? {};
    if (responseCode === 'X1000' || !details?.customer?.type?.description) return undefined;
    const category = this.points.category();
    const qualifying = Number(details.account?.nOfPointsQualifying ?? NaN);
    return {
      category,
      name: toSentenceCase(category),
      picture: categoryPicture(category),
      points: formatPoints(qualifying),
      messages: categoryMessages(category, qualifying),
    };
  });
  protected readonly loading = signal(true);

  /** Points are counted up to the end of the last month. */
  protected readonly dateToShow = formatDate(new Date(new Date().getFullYear(), new Date().getMonth(), 0));

  constructor() {
    void this.points.loadCategory(inject(DestroyRef)).then(() => this.loading.set(false));
  }
}
