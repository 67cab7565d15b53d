import { inject, Service } from '@angular/core';
import type { CloudDocument } from '@app/core/cloud/cloud-backend';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { getUserId } from '@app/core/session/session-values';
import { BANK_TIME_ZONE, bankClock, changeTimezone } from '@app/core/utils/dates';
import { entriesLike, isLike } from '@app/core/utils/shapes';
import type { BenefitsCategory, CategoryBenefits } from './benefits/category-benefits';
import type { FeaturedRedeem, Product, ProductCategory, ProductGroup, ProductTransaction } from './catalogue';

/** How long a redemption waits to hear what the product costs by now. */
const RENEWAL_LIMIT_MS = 10_000;

/** Products that stand on one page. */
interface Selection {
  title: string;
  products: CloudDocument<Product>[];
}

/** The points catalogue, and what the signed-in customer has redeemed of it. */
@Service()
export class CatalogueService {
  private readonly cloud = inject(FirebaseService);
  private readonly products = this.cloud.getFirebaseCollection<Product>('products');
  private readonly groups = this.cloud.getFirebaseCollection<ProductGroup>('productGroup');
  private readonly categories = this.cloud.getFirebaseCollection<ProductCategory>('productCategories');
  private readonly transactions = this.cloud.getFirebaseCollection<ProductTransaction>('productTransactions');

  async getProductGroups(): Promise<ProductGroup[]> {
    const groups = await this.groups.where('active', '==', true).documents();
    return groups.map(({ id, data }) => ({ ...data, id })).sort(byOrder);
  }

  async getGroupName({ productGroupId }: Pick<Product, 'productGroupId'>): Promise<string | undefined> {
    if (!productGroupId) return undefined;
    return (await this.groups.document(productGroupId))?.name;
  }

  async getGroupProducts(productGroupId: string): Promise<Selection> {
    const [title = '', products] = await Promise.all([
      this.getGroupName({ productGroupId }),
      this.products.where('active', '==', true).where('productGroupId', '==', productGroupId).documents(),
    ]);
    return { title, products: products.filter(isComplete) };
  }

  async getRedeems(): Promise<FeaturedRedeem[]> {
    const sets = await this.cloud
      .getFirebaseCollection<FeaturedRedeem>('productGroupFeaturedRedeem')
      .where('isActive', '==', true)
      .documents();
    return sets.map(({ data }) => data).sort(byOrder);
  }

  async getFeaturedProducts(id: string): Promise<Selection> {
    const [sets, products] = await Promise.all([
      this.getRedeems(),
      this.products.where('active', '==', true).documents(),
    ]);
    const { title = '', products: skus = [] } = sets.find((set) => set.id === id) ?? {};
    const complete = products.filter(isComplete);
    return { title, products: skus.flatMap((sku) => complete.find(({ id }) => id === sku) ?? []) };
  }

  /** The catalogue on paper. Without an address, there is none. */
  async getBrochure(): Promise<{ url: string; image?: string } | null> {
    const brochure = this.cloud.getFirebaseCollection<{ url?: string; imgCatalogRedeem?: string }>(
      'vantaCatalog',
    );
    const [file, page] = await Promise.all([
      brochure.document('pdfQuendara'),
      brochure.document('pwaVantaDashboard').catch(() => undefined),
    ]);
    return file?.url ? { url: file.url, image: page?.imgCatalogRedeem } : null;
  }

  async getZelmarPointsBenefits(categories: BenefitsCategory[]): Promise<CategoryBenefits> {
    const benefits = this.cloud.getFirebaseCollection('PWA-benefits-zelmar-oltrea');
    const lists = await benefits.document(`category-${categories.join('-')}`);
    const nameOf = (category: string) => (categories.length > 1 ? category : 'benefits');
    return Object.fromEntries(
      categories.map((category) => [category, entriesLike(lists?.[nameOf(category)], {})]),
    );
  }

  /** The categories in use. */
  async getCategories(): Promise<ProductCategory[]> {
    const found = await this.categories.where('active', '==', true).documents();
    return found.map(({ data }) => data).sort(byOrder);
  }

  /** Codes outlive the category that they came from, so it need not be in use. */
  async getCategory(categoryId: string): Promise<ProductCategory | undefined> {
    const [found] = await this.categories.where('categoryId', '==', categoryId).limit(1).documents();
    return found?.data;
  }

  getProduct(sku: string): Promise<Product | undefined> {
    return this.products.document(sku);
  }

  /**
   * The product as it is by now, for a page that is about to redeem it: the bank takes today's price. Nothing when the cloud
   * is too slow for that.
   */
  renewProduct(sku: string): Promise<Product | undefined> {
    return this.products.document(sku, RENEWAL_LIMIT_MS).catch(() => undefined);
  }

  /** The category's products that carry the flag, cheapest first. */
  getProducts(flag: 'active' | 'isLatamActive', category: string): Promise<CloudDocument<Product>[]> {
    return this.products
      .where(flag, '==', true)
      .where('category', '==', category)
      .orderBy('points')
      .documents();
  }

  /** Every completed redemption, the latest first. */
  async getExchanges(): Promise<CloudDocument<ProductTransaction>[]> {
    const found = await this.transactions
      .where('userId', '==', getUserId())
      .where('status', '==', 'completed')
      .orderBy('createdAt')
      .documents();
    return found.reverse();
  }

  /** Tells of each product whether this year's redemptions leave room for another. Linked ones share their count. */
  async getYearlyLimits(): Promise<(sku: string, product: Product) => boolean> {
    const [redeemed, groups] = await Promise.all([
      this.transactions
        .where('userId', '==', getUserId())
        .where('status', '==', 'completed')
        .where('yearRedeem', '==', bankClock().getFullYear())
        .documents(),
      this.cloud.getFirebaseCollection<{ products?: string[] }>('linkedProducts').documents(),
    ]);
    return (sku, { limit = 0 }) => {
      const linked = groups.find(({ data }) => data.products?.includes(sku))?.data.products ?? [sku];
      return redeemed.filter(({ data }) => linked.includes(data.sku)).length < limit;
    };
  }

  async canRedeemGiftcard(sku: string): Promise<boolean> {
    const [product, isWithinLimit] = await Promise.all([this.getProduct(sku), this.getYearlyLimits()]);
    return !!product && isWithinLimit(sku, product);
  }

  /** Whether the last two redemptions are too recent for a third. */
  async checkWaitingTime(): Promise<boolean> {
    const [config, [, older]] = await Promise.all([
      this.cloud.getFirebaseCollection<{ waitingTime: number }>('appData').document('redeemConfig'),
      this.transactions.where('userId', '==', getUserId()).orderBy('createdAt', 'desc').limit(2).documents(),
    ]);
    if (!config || !older) return false;
    return (
      Math.abs(Date.now() - older.data.createdAt.getTime()) < config.waitingTime * AppConstants.ONE_MINUTE_MS
    );
  }

  /** Whether miles were redeemed today, by the clock of the region in which they are credited. */
  async isDailyLimitReached(sku: string): Promise<boolean> {
    const [latest] = await this.transactions
      .where('userId', '==', getUserId())
      .where('sku', '==', sku)
      .orderBy('updatedAt', 'desc')
      .limit(1)
      .documents();
    if (!latest || !['pending', 'completed'].includes(latest.data.status)) return false;
    const [day, today] = [latest.data.updatedAt, new Date()].map((moment) =>
      changeTimezone(moment, undefined, true).toDateString(),
    );
    return day === today;
  }

  /** One of the customer's redemptions. */
  async getExchange(
    named: Pick<ProductTransaction, 'sku' | 'code' | 'category'>,
  ): Promise<CloudDocument<ProductTransaction> | undefined> {
    const [found] = await this.transactions
      .where('userId', '==', getUserId())
      .where('sku', '==', named.sku)
      .where('code', '==', named.code)
      .where('category', '==', named.category)
      .where('status', '==', 'completed')
      .orderBy('createdAt')
      .documents();
    return found;
  }

  markAsUsed(id: string): Promise<void> {
    return this.transactions.update(id, { markAsUsed: true });
  }

  /** Codes that will still be valid in so many days, by the clock of the region in which they are issued. */
  async getCurrentStock(sku: string, days = 0): Promise<number> {
    const regions = this.cloud.getFirebaseCollection<{ hourAppPwaFrontWeb: number }>('config');
    const region = await regions.document('regionUTC');
    const codes = await this.cloud
      .getFirebaseCollection('productCodes')
      .where('productRef', '==', sku)
      .where('technicalExpirationDate', '>=', cutOff(region?.hourAppPwaFrontWeb ?? 0, days))
      .documents();
    return codes.length;
  }

  /** Nobody waits for it. */
  updateProductStock(sku: string, stock: number): void {
    this.products.update(sku, { stock }).catch((failure) => {
      console.warn('The stock could not be written', failure);
    });
  }
}

/** An incomplete product could be neither sold nor sorted. */
function isComplete({ data }: CloudDocument<Product>): boolean {
  return isLike(data, { points: 0, category: '' });
}

function byOrder(one: { order: number }, other: { order: number }): number {
  return one.order - other.order;
}

/** Midnight of the day that counts as today where the codes come from, and so many days later. */
function cutOff(regionHours: number, days: number): Date {
  const now = new Date();
  const clock = new Date(
    now.getUTCFullYear(),
    now.getUTCMonth(),
    now.getUTCDate(),
    now.getUTCHours() + regionHours,
    now.getUTCMinutes(),
  );
  const moment = changeTimezone(clock);
  const day = new Date(moment.getUTCFullYear(), moment.getUTCMonth(), moment.getUTCDate() + days);
  return changeTimezone(day, BANK_TIME_ZONE);
}
