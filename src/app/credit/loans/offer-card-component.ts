import { Component, inject, input, signal } from '@angular/core';
import { HomeLoanEvents } from '@app/core/analytics/events/home-loan-events';
import { LoanAnalyticsEvents } from '@app/core/analytics/events/loan-analytics-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { SyneriseService } from '@app/core/analytics/synerise-service';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import type { LoanOffer } from '@app/core/data/loan-offer';
import { OfferingService } from '@app/core/data/offering-service';
import { watchPresence } from '@app/core/utils/presence';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { LoanOfferFlowService } from '@app/shared/loan-offers/loan-offer-flow-service';
import { AmountComponent } from '@app/shared/money/amount-component';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import type { OfferCard } from './offer-card';

const { DEBT_CONSOLIDATION_CODE, KWANTA_CODE, OFFER_TITLES, TIRAMO_RENEWAL_CODE } = LoanOfferConstants;

const titles: Partial<Record<string, string>> = OFFER_TITLES;

/** A pre-approved loan on the loans page, and the way into it. */
@Component({
  selector: 'app-offer-card',
  imports: [AmountComponent, BusyDirective, PeruvianCurrencyPipe, PrivateDirective],
  templateUrl: './offer-card-component.html',
  styleUrl: './offer-card-component.scss',
})
export class OfferCardComponent {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly engagement = inject(SyneriseService);
  private readonly flow = inject(LoanOfferFlowService);
  private readonly offering = inject(OfferingService);
  private readonly isShown = watchPresence();

  readonly card = input.required<OfferCard>();

  protected readonly isLoading = signal(false);
  protected readonly renewalCode = TIRAMO_RENEWAL_CODE;

  protected async goToRoute(): Promise<void> {
    // The page may renew its offers while the bank is asked.
    const card = this.card();
    const { offer, way } = card;
    if (way !== 'simulator') this.reportClick(card);
    if (way === 'older' && offer.offerInactive) {
      void this.flow.showOfferInactiveModal(offer.codeProduct);
      return;
    }
    this.isLoading.set(true);
    this.flow.fetchPage(offer);
    await this.offering.startFirstLoan(offer.codeProduct, 'MENU');
    this.isLoading.set(false);
    if (!this.isShown()) return;
    if (way === 'older') this.openOlder(offer);
    else if (!this.flow.holdUp(offer)) this.openOnline(card);
  }

  private openOlder(offer: LoanOffer): void {
    const { codeProduct } = offer;
    const isAskedToWait = codeProduct !== KWANTA_CODE && codeProduct !== DEBT_CONSOLIDATION_CODE;
    if (isAskedToWait && this.flow.delayValidation(offer)) return;
    this.flow.registerOffer(offer, 'OfferCardComponent');
    if (codeProduct === KWANTA_CODE) this.flow.openLoan(offer);
    else if (codeProduct === TIRAMO_RENEWAL_CODE) void this.flow.showRenewal(offer, 'TCEA');
    else void this.flow.showTiramoModal(offer, titles[offer.nameProduct] ?? offer.productRealName, 'TCEA');
  }

  private openOnline(card: OfferCard): void {
    const { offer, way } = card;
    if (way === 'promotional') {
      this.flow.openPromotionalKwanta(offer);
      return;
    }
    this.reportClick(card);
    this.flow.registerOffer(offer, 'OfferCardPurpleDarkComponent');
    this.flow.openLoan(offer);
  }

  private reportClick({ offer, buttonText }: OfferCard): void {
    if (offer.codeProduct === DEBT_CONSOLIDATION_CODE) return;
    const event = {
      ...HomeLoanEvents.HOME_LOANS_BTN,
      product: buttonText.replace(/[^\w\s]/g, '').toLowerCase(),
      sub_category: offer.codeProduct === KWANTA_CODE ? 'kwanta' : 'tiramo',
    };
    void this.analytics.gtagPushEventWithId(LoanAnalyticsEvents.BTN_CLICK_EVENT, event);
    this.engagement.trackEvent(LoanAnalyticsEvents.BTN_CLICK_EVENT, event);
  }
}
