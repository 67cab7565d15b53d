import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { exhaustMap, fromEvent, takeUntil } from 'rxjs';
import { CreditLineModalService } from '@app/authorization/credit-line/credit-line-modal-service';
import { CAMPAIGN } from '@app/core/auth/record-guards';
import { AppConstants } from '@app/core/constants/app-constants';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { OfferingService } from '@app/core/data/offering-service';
import { RuoffersService } from '@app/core/data/ruoffers-service';
import { SessionEnd } from '@app/core/session/session-end';
import { AlertService } from '@app/shared/alert/alert-service';
import { LoanOfferFlowService } from '@app/shared/loan-offers/loan-offer-flow-service';

/** What a tap in one of the engagement vendor's messages asks for. */
type CampaignRouteEvent = CustomEvent<
  | { type: 'inside'; url: string; body?: object }
  | { type: 'outside'; url: string }
  | { type: 'widget'; params: { line: string; creditLine: string } }
>;

const offersByRoute: Partial<Record<string, string>> = {
  [`/${HomeRoutes.KWANTA}`]: LoanOfferConstants.KWANTA_CODE,
  [`/${HomeRoutes.TIRAMO}`]: LoanOfferConstants.TIRAMO_CODE,
};

const ORIGIN = 'InformativeModalComponent';

/** Leads customers where the engagement vendor's campaigns point, and takes their messages away in the end. */
export class CampaignLinks {
  private readonly alerts = inject(AlertService);
  private readonly creditLine = inject(CreditLineModalService);
  private readonly flow = inject(LoanOfferFlowService);
  private readonly offering = inject(OfferingService);
  private readonly offers = inject(RuoffersService);
  private readonly router = inject(Router);

  constructor() {
    fromEvent<CampaignRouteEvent>(document, 'synerise-route')
      .pipe(
        exhaustMap((event) =>
          this.follow(event).catch((failure) => console.warn('A campaign led nowhere', failure)),
        ),
        takeUntilDestroyed(),
        takeUntil(inject(SessionEnd).ended),
      )
      .subscribe({
        complete: () => document.querySelector('.snrs-modal-wrapper')?.classList.remove('snrs-modal-show'),
      });
  }

  private async follow({ detail }: CampaignRouteEvent): Promise<void> {
    if (detail.type === 'widget') {
      void this.creditLine.open(detail.params);
    } else if (detail.type === 'outside') {
      if (/^https?:/i.test(detail.url)) window.open(detail.url, AppConstants.TARGET_BLANK, 'noopener');
    } else if (detail.type === 'inside') {
      const codeProduct = offersByRoute[detail.url];
      if (codeProduct) await this.openOffer(codeProduct);
      else void this.router.navigateByUrl(detail.url, { state: detail.body, info: CAMPAIGN });
    }
  }

  private async openOffer(codeProduct: string): Promise<void> {
    const { url } = this.router;
    const offers = await this.offers.renewRuoOffers(false).catch(() => undefined);
    const known = offers ?? this.offers.getRuoOffers();
    const offer = known.find((one) => one.codeProduct === codeProduct);
    if (!offer) {
      // Whoever is not offered this loan hears nothing.
      if (!offers && (await this.alerts.openErrorAlert(url))) await this.openOffer(codeProduct);
      return;
    }
    this.flow.fetchPage(offer);
    await this.offering.startLoan(codeProduct, 'POPUP');
    // The customer may have moved on meanwhile.
    if (this.router.url !== url || this.flow.delayValidation(offer)) return;

    const register = (step: string) =>
      this.flow.registerStep(`${offer.nameProduct.toLowerCase()} ${step}`, ORIGIN);
    if (offer.loansV1) {
      if (codeProduct === LoanOfferConstants.TIRAMO_CODE) register('modal');
      this.flow.openLoan(offer);
    } else if (!offer.endToEnd) {
      register('endToEnd');
      void this.flow.showEndToEndOffModal(codeProduct);
    } else if (offer.offerInactive) {
      register('inactive');
      void this.flow.showOfferInactiveModal(codeProduct);
    } else {
      register('automatico');
      this.flow.openLoan(offer);
    }
  }
}
