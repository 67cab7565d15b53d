import { inject, Service } from '@angular/core';
import { Environment } from '@app/core/environment/environment';
import { HttpService } from '@app/core/http/http-service';
import { NavCheckerService } from '@app/core/session/nav-checker-service';
import type { LoanOffer } from './loan-offer';
import { SharedRequest } from './shared-request';

/** The cash products that the customer could take today. */
@Service()
export class RuoffersService {
  private readonly http = inject(HttpService);
  private readonly nav = inject(NavCheckerService);

  private readonly offers = new SharedRequest<LoanOffer[]>();
  private readonly published = new SharedRequest<LoanOffer[]>();

  /** As the bank sends them. */
  preloadRuoOffers(force = false): Promise<LoanOffer[]> {
    if (force || !this.nav.InHome) this.offers.expire();
    return this.offers.get(() =>
      this.http.get(`${Environment.BASE_BACKEND_WORKER}/financialsoffers/ruooffers`),
    );
  }

  /** Publishes the offers anew. When that fails, those published before stay. */
  async refreshRuoOffers(force = false): Promise<void> {
    this.published.expire();
    await this.published.get(() => this.preloadRuoOffers(force)).catch(() => undefined);
  }

  /** The published offers. */
  getRuoOffers(): LoanOffer[] {
    return this.published.answer() ?? [];
  }
}
