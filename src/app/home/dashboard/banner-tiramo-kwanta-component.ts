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
import { ReengagementDetailComponent } from '@app/shared/loan-offers/reengagement-detail-component';
import { ModalService } from '@app/shared/modal/modal-service';

const { KWANTA_CODE, KWANTA_NAME, OFFERS_LOAN, TIRAMO_NAME, TIRAMO_RENEWAL_CODE } = LoanOfferConstants;

/** How the log names the customer's way. */
const ORIGIN = 'BannerTiramoKwantaComponent';
const steps: Partial<Record<string, { online: string; byAdviser: string }>> = {
  [TIRAMO_NAME]: { online: 'tiramo automatico', byAdviser: 'tiramo modal' },
  [KWANTA_NAME]: { online: 'kwanta automatico', byAdviser: 'kwanta semi automatico' },
};

/** A pre-approved loan at the top of home. */
@Component({
  selector: 'app-banner-tiramo-kwanta',
  imports: [BusyDirective, PrivateDirective],
  template: `
    <p appPrivate [innerHTML]="text()"></p>
    <button
      type="button"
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
  private readonly modals = inject(ModalService);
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
    if (!sessionStorage.getItem(OFFERS_LOAN)) {
      this.isLoading.set(true);
      await this.offering.startLoan(codeProduct, 'BANNER');
      this.isLoading.set(false);
    }
    // The customer may have moved on meanwhile.
    if (this.nav.InHome) this.openOffer(this.bannerOfferData());
  }

  private openOffer(offer: LoanOffer): void {
    const { codeProduct, nameProduct, loansV1 } = offer;
    if (this.flow.delayValidation(offer)) return;
    if (!offer.endToEnd) void this.flow.showEndToEndOffModal(codeProduct);
    else if (offer.offerInactive) this.flow.showOfferInactiveModal(codeProduct);
    else if (codeProduct === TIRAMO_RENEWAL_CODE) this.openRenewal(offer);
    else {
      const step = steps[nameProduct]?.[loansV1 ? 'byAdviser' : 'online'];
      if (step) this.flow.registerStep(step, ORIGIN);
      this.flow.openLoan(offer, 'TCEA*');
    }
  }

  private openRenewal(offer: LoanOffer): void {
    this.flow.registerStep('tiramo reenganche modal', ORIGIN);
    if (offer.tiramoReengagementLoan?.reengagementEnabled && offer.originLoan === '2') {
      const title = 'Detalle actual del Tiramo';
      void this.modals.show(ReengagementDetailComponent, title, { title, offer });
    } else {
      void this.flow.showTiramoModal(offer, 'Renovación de Tiramo', 'TCEA*');
    }
  }
}
