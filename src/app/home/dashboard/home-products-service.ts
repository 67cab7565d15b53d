import { computed, inject, Service, signal, type WritableSignal } from '@angular/core';
import { VDT_ANALYTICS_EVENTS } from '@app/core/analytics/events/card-data-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { CustomerIdService } from '@app/core/auth/customer-id-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import { CardStoreService } from '@app/core/data/card-store-service';
import {
  type ConsolidatedAccount,
  type HomeProductCard,
  isAdditional,
  isHolder,
} from '@app/core/data/credit-products';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { ProductService } from '@app/core/data/product-service';
import { RuoffersService } from '@app/core/data/ruoffers-service';
import { SavingsService } from '@app/core/data/savings-service';
import { onSessionEnd } from '@app/core/session/session-end';
import { DatacardService } from '@app/products/card-data/datacard-service';
import { EngagementReportService } from './engagement-report-service';

const { KWANTA_CODE, TIRAMO_CODE } = LoanOfferConstants;

interface ProductList<T> {
  readonly items: readonly T[];
  /** Why there are no items yet. */
  readonly missing?: 'loading' | 'failed';
}

/** One place in the row of products. */
type ProductSlide =
  | { kind: 'holder' | 'additional'; key: string; card: HomeProductCard }
  | { kind: 'account'; key: string; account: PassiveAccount }
  | { kind: 'loading' | 'failed'; key: 'tarjetas' | 'cuentas' }
  | { kind: 'points'; key: 'points' };

/** What the customer holds, as home shows it. Lives as long as the page. */
@Service({ autoProvided: false })
export class HomeProductsService {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly cardStore = inject(CardStoreService);
  private readonly customerIds = inject(CustomerIdService);
  private readonly datacard = inject(DatacardService);
  private readonly engagement = inject(EngagementReportService);
  private readonly offers = inject(RuoffersService);
  private readonly products = inject(ProductService);
  private readonly savings = inject(SavingsService);

  /** Credit cards with their additional cards. */
  private readonly cardAccounts = signal<ProductList<ConsolidatedAccount>>({ items: [], missing: 'loading' });
  private readonly savingAccounts = signal<ProductList<PassiveAccount>>({ items: [], missing: 'loading' });
  /** Few customers have one, so nothing stands in for it. */
  private readonly ctsAccounts = signal<ProductList<PassiveAccount>>({ items: [] });

  /** By the card's key. */
  private readonly details = signal<Partial<Record<string, HomeProductCard['productDetail']>>>({});
  private readonly creditCardsInformation = computed(() =>
    this.cardAccounts().items.map((account) => this.describeHolderCard(account)),
  );
  private readonly aditionalCardsInformation = computed(() =>
    this.cardAccounts()
      .items.flatMap(({ products }) => products.filter(isAdditional))
      .map((card): HomeProductCard => ({
        products: card,
        productDetail: null,
        tiramoAmount: null,
        kwantaAmount: null,
        offer: null,
      })),
  );
  private readonly savingAccountsInformation = computed((): PassiveAccount[] => [
    ...this.savingAccounts().items.map((account) => ({
      ...account,
      footerLabel: 'Saldo contable:',
      type: AppConstants.SAVING_TYPE,
    })),
    ...this.ctsAccounts().items.map((account) => ({
      ...account,
      footerLabel: 'Saldo total:',
      type: AppConstants.CTS_TYPE,
    })),
  ]);

  readonly slides = computed((): ProductSlide[] => {
    const cards = this.cardAccounts().missing;
    const accounts = this.savingAccounts().missing ?? this.ctsAccounts().missing;
    return [
      ...(cards ? [{ kind: cards, key: 'tarjetas' } as const] : []),
      ...this.creditCardsInformation().map((card) => cardSlide('holder', card)),
      ...this.aditionalCardsInformation().map((card) => cardSlide('additional', card)),
      ...this.savingAccountsInformation().map(
        (account) => ({ kind: 'account', key: account.account, account }) as const,
      ),
      ...(accounts ? [{ kind: accounts, key: 'cuentas' } as const] : []),
      { kind: 'points', key: 'points' },
    ];
  });

  /** The customer's latest stay on home: answers to an earlier one come too late. */
  private visit = 0;
  private loading = Promise.resolve(true);

  constructor() {
    onSessionEnd(() => this.visit++);
  }

  /**
   * Asks for the figures again, and with `refresh` for the products as well. Answers whether all of them are there.
   */
  async load(refresh: boolean): Promise<boolean> {
    const visit = ++this.visit;
    for (const list of [this.cardAccounts, this.savingAccounts, this.ctsAccounts]) {
      if (list().missing) list.set({ items: [], missing: 'loading' });
    }
    this.loading = this.loadLists(refresh, visit, () => this.loadCardFigures(visit));
    const isComplete = await this.loading;
    return visit !== this.visit || isComplete;
  }

  /** Brings the products up to date for a customer who stays on home. */
  async renew(): Promise<void> {
    await this.loading;
    const { visit } = this;
    await this.loadLists(true, visit, () => this.loadDetails(visit));
  }

  private async loadLists(refresh: boolean, visit: number, followCards: () => unknown): Promise<boolean> {
    const accounts = this.customerIds
      .getCustomerId()
      .then((customerId) => this.products.getCreditCardAccounts({ customerId }, refresh));
    const cards = this.show(this.cardAccounts, accounts, visit);
    void cards.then(followCards);
    const loaded = await Promise.all([
      cards,
      this.show(this.savingAccounts, this.savings.getDetailPassivesSaving(refresh), visit),
      this.show(this.ctsAccounts, this.savings.getDetailPassivesCts(refresh), visit),
    ]);
    return loaded.every(Boolean);
  }

  /** What was there before stays until the answer comes, but no longer: an outdated balance invites to pay twice. */
  private async show<T>(
    list: WritableSignal<ProductList<T>>,
    request: Promise<T[]>,
    visit: number,
  ): Promise<boolean> {
    const items = await request.catch(() => undefined);
    if (visit === this.visit) list.set(items ? { items } : { items: [], missing: 'failed' });
    return !!items;
  }

  private async loadCardFigures(visit: number): Promise<void> {
    if (visit !== this.visit) return;
    this.details.set({});
    const keyCard = this.creditCardsInformation()[0]?.products.keyCard;
    if (keyCard) void this.checkCardData(keyCard);
    await this.loadDetails(visit);
    await this.reportCustomer(visit).catch(() => {
      // The vendor does without.
    });
  }

  /** Only when all is known: campaigns would take a card or an offer that is still missing for none. */
  private async reportCustomer(visit: number): Promise<void> {
    const areCardsKnown = this.creditCardsInformation().every(({ productDetail }) => productDetail);
    if (this.cardAccounts().missing || !areCardsKnown) return;
    await this.offers.waitForRuoOffers();
    if (visit === this.visit) await this.engagement.send(this.creditCardsInformation()[0]);
  }

  private async loadDetails(visit: number): Promise<void> {
    await Promise.all(this.cardAccounts().items.map((account) => this.loadDetail(account, visit)));
    if (visit === this.visit) this.products.holderCards = this.creditCardsInformation();
  }

  private async loadDetail({ productType, products }: ConsolidatedAccount, visit: number): Promise<void> {
    const card = products.find(isHolder)!;
    const { keyCard } = card;
    const answer = await this.products.getCreditCardInformation({ KeyCard: keyCard }).catch(() => undefined);
    if (visit !== this.visit) return;
    // Without an answer, the last one goes: a bill from before invites to pay twice.
    const detail = answer && { ...answer, productType };
    if (detail) this.products.lastDetails.set(card, detail);
    this.details.update((details) => ({ ...details, [keyCard]: detail }));
    // Campaigns speak of the first card, whichever answer comes last.
    const [first] = this.creditCardsInformation();
    if (detail && keyCard === first.products.keyCard) this.cardStore.setCardProduct(detail);
  }

  private async checkCardData(keyCard: string): Promise<void> {
    try {
      await this.datacard.checkVisualizationActivate(keyCard);
      await this.analytics.pushEntry(VDT_ANALYTICS_EVENTS.HOME_PAGE);
    } catch {
      // Then the cards don't offer their data.
    }
  }

  private describeHolderCard(account: ConsolidatedAccount): HomeProductCard {
    const { currencySymbol, currencyCode, productType } = account;
    const card = account.products.find(isHolder)!;
    const offers = this.offers
      .getRuoOffers()
      .filter(({ cardNumber }) => cardNumber === card.cardNumberPayment);
    const tiramo = offers.find(({ codeProduct }) => codeProduct === TIRAMO_CODE);
    const kwanta = offers.find(({ codeProduct }) => codeProduct === KWANTA_CODE);
    const lastDetail = this.products.lastDetails.get(card);
    return {
      products: {
        ...card,
        currencySymbol,
        currencyCode,
        productType,
        // The list of cards may be from earlier in the session.
        amountAvailable: lastDetail?.availableLine ?? card.amountAvailable,
        amountUsed: lastDetail?.creditUsed ?? card.amountUsed,
      },
      productDetail: this.details()[card.keyCard] ?? null,
      tiramoAmount: tiramo?.maximumAmount ?? '-',
      kwantaAmount: kwanta?.maximumAmount ?? '-',
      offer: tiramo ?? kwanta ?? null,
    };
  }
}

function cardSlide(kind: 'holder' | 'additional', card: HomeProductCard): ProductSlide {
  return { kind, key: card.products.cardNumber, card };
}
