import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { ProductService } from './product-service';
import { RuoffersService } from './ruoffers-service';
import { SavingsService } from './savings-service';
import { UserService } from './user-service';

const CONSOLIDATE = '/productshbk/product/active/v2/consolidate';

/** The last request that each page behind home makes while it opens. */
const lastRequests: Partial<Record<string, string>> = {
  '/home/on-of-cards': CONSOLIDATE,
  '/home/ahorro': '/productshbk/passive/openAccount/getDataClient',
  '/home/transfers': '/productshbk/passive/detail/ctssaving',
  '/home/payments': '/product/loans/payment-information',
  '/home/credit': '/product/loans/information',
};

/** Asks for home's figures again while the customer is on a page behind it, so that home is fresh on return. */
@Service()
export class HomePreloaderService {
  private readonly router = inject(Router);
  private readonly user = inject(UserService);
  private readonly products = inject(ProductService);
  private readonly savings = inject(SavingsService);
  private readonly offers = inject(RuoffersService);

  async preloadCallHomeRequests(requestUrl: string): Promise<void> {
    const lastRequest = lastRequests[this.router.url];
    if (!lastRequest || !requestUrl.includes(lastRequest)) return;
    await Promise.allSettled([
      this.savings.getDetailPassivesSaving(true),
      this.savings.getDetailPassivesCts(true),
      this.offers.preloadRuoOffers(true),
      lastRequest !== CONSOLIDATE && this.reloadProducts(),
    ]);
  }

  private async reloadProducts(): Promise<void> {
    const { customerId } = await this.user.getUserInformation();
    await this.products.getAuthenticatedConsolidatedProductsWebPwa({ customerId }, true);
  }
}
