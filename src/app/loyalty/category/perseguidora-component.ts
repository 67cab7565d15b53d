import {
  booleanAttribute,
  Component,
  computed,
  DestroyRef,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { RouterLink } from '@angular/router';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { RewardPointsService } from '@app/core/data/reward-points-service';
import { bankClock, formatDate } from '@app/core/utils/dates';
import { toSentenceCase } from '@app/core/utils/texts';
import { BrandMarkComponent } from '@app/shared/brand/brand-mark-component';
import { CarouselComponent } from '@app/shared/carousel/carousel-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { benefitsPage, categoryPicture } from '@app/shared/points/points-category';
import { ExplanationComponent } from '@app/shared/tooltip/explanation-component';
import { CATEGORY_POINTS_TOOLTIP_MODAL } from '../loyalty-messages';
import { categoryMessages, formatPoints } from './points-category-messages';

const DAY_MS = 86_400_000;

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

  /** A page of its own names some things otherwise than the tab. */
  readonly ownPage = input(false, { transform: booleanAttribute });
  /** Tells whose benefits the customer goes to see. */
  readonly opened = output<{ category: string; isOwn: boolean }>();

  protected readonly CATEGORY_POINTS_TOOLTIP_MODAL = CATEGORY_POINTS_TOOLTIP_MODAL;
  /** Wide screens do without the bonuses. */
  protected readonly tooltip = CATEGORY_POINTS_TOOLTIP_MODAL.message.replace('bonos y/o ', '');
  protected readonly conditionsUrl = AppConstants.LOYALTY_SITE_URL;
  protected readonly benefitsPage = benefitsPage;

  protected readonly segment = this.points.customerSegment;
  /** Without an answer, the tab still leads to what everybody may read. The page of its own says nothing else. */
  protected readonly isUnavailable = computed(() => {
    const segment = this.segment();
    return segment ? segment.responseCode === 'X1000' : this.ownPage();
  });
  /** Without a readable answer nobody knows how far the higher categories are. One that comes late is still shown. */
  protected readonly customer = computed(() => {
    const { customer, account } = this.segment()?.retrieveSegmentStrategyCustomerResponse ?? {};
    const category = this.points.category();
    const qualifying = Number(account?.nOfPointsQualifying ?? NaN);
    return {
      category,
      name: toSentenceCase(category),
      picture: categoryPicture(category),
      points: formatPoints(qualifying),
      messages: customer?.type?.description ? categoryMessages(category, qualifying) : [],
    };
  });
  protected readonly loading = signal(true);

  /** Points are counted up to the end of the last month. */
  protected readonly dateToShow = formatDate(Date.now() - bankClock().getDate() * DAY_MS);

  constructor() {
    void this.points.loadCategory(inject(DestroyRef)).then(() => this.loading.set(false));
  }
}
