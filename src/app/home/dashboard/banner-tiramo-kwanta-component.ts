import { Component, computed, inject, input, signal } from '@angular/core';
import { MenuEvents } from '@app/core/analytics/events/home-menu-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import type { LoanOffer } from '@app/core/data/loan-offer';
import { OfferingService } from '@app/core/data/offering-service';
import { NavCheckerService } from '@app/core/session/nav-checker-service';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { LoanOfferFlowService } from '@app/shared/loan-offers/loan-offer-flow-service';

const { KWANTA_CODE, KWANTA_NAME, TIRAMO_NAME, TIRAMO_RENEWAL_CODE } = LoanOfferConstants;

/** A pre-approved loan at the top of home. */
@Component({
  selector: 'app-banner-tiramo-kwanta',
  imports: [BusyDirective, PrivateDirective],
  template: `
    <p appPrivate [id]="'banner-' + bannerOfferData().codeProduct" [innerHTML]="text()"></p>
    <button
      type="button"
      [attr.aria-describedby]="'banner-' + bannerOfferData().codeProduct"
      class="brand-button {{ cssClass() }}"
      [busy]="isLoading()"
      (click)="showOfferDetail()"
    >
      Solicitar
    </button>
  `,
  styles: `
    :host {
      flex: 1 1 300px;
      box-sizing: border-box;
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: var(--space-2) var(--space-4);
      padding: var(--space-3) var(--space-3) var(--space-3) var(--space-4);
      border-radius: var(--radius-surface);
      background: var(--color-surface);
      box-shadow: var(--shadow-rest);
      font: var(--type-control);
      font-weight: 500;
    }
    p {
      flex: 1 1 9rem;
      max-width: 290px;
    }
    button {
      flex: none;
      width: auto;
      min-width: 0;
      min-height: 44px;
      padding: var(--space-2) var(--space-4);
      font: var(--type-control);
    }
    .kwanta {
      border-color: var(--color-gold);
      background: var(--color-gold);
      color: var(--color-ink);
    }
    .kwanta:hover {
      border-color: var(--color-gold-soft);
      background: var(--color-gold-soft);
    }
  `,
})
export class BannerTiramoKwantaComponent {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly flow = inject(LoanOfferFlowService);
  private readonly nav = inject(NavCheckerService);
  private readonly offering = inject(OfferingService);

  readonly bannerOfferData = input.required<LoanOffer>();

  /** An amount stays on one line. */
  protected readonly text = computed(() => this.bannerOfferData().textBanner.replaceAll('S/ ', 'S/&nbsp;'));
  protected readonly isLoading = signal(false);
  protected readonly cssClass = computed(() =>
    this.bannerOfferData().codeProduct === KWANTA_CODE ? 'kwanta' : 'tiramo',
  );

  protected async showOfferDetail(): Promise<void> {
    const { codeProduct, nameProduct } = this.bannerOfferData();
    if (nameProduct === KWANTA_NAME) void this.analytics.pushEntry(MenuEvents.HOME_KWANTA_BANNER);
    if (nameProduct === TIRAMO_NAME) void this.analytics.pushEntry(MenuEvents.HOME_TIRAMO_BANNER);
    this.isLoading.set(true);
    this.flow.fetchPage(this.bannerOfferData());
    await this.offering.startFirstLoan(codeProduct, 'BANNER');
    this.isLoading.set(false);
    // The customer may have moved on meanwhile.
    if (this.nav.InHome) this.openOffer(this.bannerOfferData());
  }

  private openOffer(offer: LoanOffer): void {
    if (this.flow.holdUp(offer)) return;
    this.flow.registerOffer(offer, 'BannerTiramoKwantaComponent');
    if (offer.codeProduct === TIRAMO_RENEWAL_CODE) void this.flow.showRenewal(offer, 'TCEA*');
    else this.flow.openLoan(offer, 'TCEA*');
  }
}
