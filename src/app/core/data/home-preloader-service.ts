import { inject, Service } from '@angular/core';
import { NavCheckerService } from '@app/core/session/nav-checker-service';
import { ObserverService } from './observer-service';
import { ProductService } from './product-service';
import { RuoffersService } from './ruoffers-service';
import { SavingsService } from './savings-service';
import { UserService } from './user-service';

const CONSOLIDATE = '/productshbk/product/active/v2/consolidate';

/**
 * The last request that pages behind home make while they open, by the address at which theirs begins. Several of
 * them let the customer choose an account.
 */
const lastRequests = [
  ['/home/', '/productshbk/passive/detail/ctssaving'],
  ['/home/on-of-cards', CONSOLIDATE],
  ['/home/credit-card-details', '/productshbk/product/active/detail/tc'],
  ['/home/ahorro', '/productshbk/passive/openAccount/getDataClient'],
  ['/home/payments', '/product/loans/payment-information'],
  ['/home/credit', '/product/loans/information'],
];

/** Asks for home's figures again while the customer is on a page behind it, so that home is fresh on return. */
@Service()
export class HomePreloaderService {
  private readonly nav = inject(NavCheckerService);
  private readonly observer = inject(ObserverService);
  private readonly user = inject(UserService);
  private readonly products = inject(ProductService);
  private readonly savings = inject(SavingsService);
  private readonly offers = inject(RuoffersService);

  async preloadCallHomeRequests(requestUrl: string, page: string): Promise<void> {
    const isLast = lastRequests.some(
      ([address, request]) => page.startsWith(address) && requestUrl.includes(request),
    );
    if (!isLast) return;
    // On a slow line, the customer may be back before this service has arrived.
    if (this.nav.InHome) {
      this.observer.changeValue(true);
      return;
    }
    await Promise.allSettled([
      this.savings.getDetailPassivesSaving(true),
      this.savings.getDetailPassivesCts(true),
      this.offers.preloadRuoOffers(true),
      !requestUrl.includes(CONSOLIDATE) && this.reloadProducts(),
    ]);
  }

  private async reloadProducts(): Promise<void> {
    const { customerId } = await this.user.getUserInformation();
    await this.products.getAuthenticatedConsolidatedProductsWebPwa({ customerId }, true);
  }
}
