import { inject, Service } from '@angular/core';
import { StatementConstants } from '@app/core/constants/statement-constants';
import { ProductService } from '@app/core/data/product-service';
import { SavingsService } from '@app/core/data/savings-service';
import { UserService } from '@app/core/data/user-service';

const closedCards: readonly string[] = StatementConstants.CLOSED_CARD_SUBPRODUCTS;

/** What promotions may ask for. Nobody knows about a product that is absent: it couldn't be read. */
export interface HeldProducts {
  hasZelmarMastercard?: boolean;
  hasZelmarCard?: boolean;
  hasCtsAccount?: boolean;
  hasPlusAccount?: boolean;
  hasSimpleAccount?: boolean;
}

@Service()
export class HeldProductsService {
  private readonly products = inject(ProductService);
  private readonly savings = inject(SavingsService);
  private readonly user = inject(UserService);

  async getHeldProducts(): Promise<HeldProducts> {
    const held = await Promise.all(
      [this.getCards(), this.getSavings(), this.getCts()].map((reading) =>
        reading.catch((failure): HeldProducts => {
          console.error("The customer's products could not be read", failure);
          return {};
        }),
      ),
    );
    return Object.assign({}, ...held);
  }

  private async getCards(): Promise<HeldProducts> {
    const { customerId } = await this.user.getUserInformation();
    const { accounts } = await this.products.getAuthenticatedConsolidatedProductsWebPwa({ customerId });
    const cards = accounts.filter(({ productType }) => productType === 'TC');
    return {
      hasZelmarMastercard: cards.some(({ subProductCode }) => !closedCards.includes(subProductCode)),
      hasZelmarCard: cards.some(({ subProductCode }) => closedCards.includes(subProductCode)),
    };
  }

  private async getSavings(): Promise<HeldProducts> {
    const accounts = await this.savings.getDetailPassivesSaving();
    const has = (kind: string) => accounts.some(({ benefits }) => benefits === kind);
    return { hasPlusAccount: has('PLUS'), hasSimpleAccount: has('SIMPLE') };
  }

  private async getCts(): Promise<HeldProducts> {
    return { hasCtsAccount: (await this.savings.getDetailPassivesCts()).length > 0 };
  }
}
