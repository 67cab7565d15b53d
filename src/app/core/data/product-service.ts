import { inject, Service } from '@angular/core';
import { HttpService } from '@app/core/http/http-service';
import { NavCheckerService } from '@app/core/session/nav-checker-service';
import { onSessionEnd } from '@app/core/session/session-end';
import { completeList, isLike, readableList, withTexts } from '@app/core/utils/shapes';
import type { AccountDocumentData } from './contact-data-service';
import {
  type CardMovement,
  type CardProduct,
  type ConsolidatedAccount,
  type ConsolidatedProducts,
  type CreditCardDetail,
  type HomeProductCard,
  isHolder,
  type StatementMonth,
  type StatementResult,
  type TiramoDetail,
  type TiramoMovement,
  type TiramoProduct,
} from './credit-products';
import type { ParameterValue } from './parameter-value';
import { SharedRequest } from './shared-request';

/** Any other reason tells that the customer has none. */
const PRODUCTS_FOUND = 1;

/** Credit cards and the Tiramo loan: what the customer owes, may spend and has spent. */
@Service()
export class ProductService {
  private readonly http = inject(HttpService);
  private readonly nav = inject(NavCheckerService);

  private readonly products = new SharedRequest<ConsolidatedProducts>();
  private readonly loans = new SharedRequest<TiramoProduct[]>();
  private readonly creditCardTypes = new SharedRequest<ParameterValue>();
  private readonly tiramoTypes = new SharedRequest<ParameterValue>();

  /** The holder's cards as home has built them: the way back from a receipt to its card. */
  holderCards: readonly HomeProductCard[] = [];
  /**
   * What home last knew of each card on the list. It is kept when it can't be read anew: what is left on a card stays as it
   * was shown, until there is a newer list.
   */
  lastDetails = new WeakMap<CardProduct, CreditCardDetail>();

  constructor() {
    onSessionEnd(() => {
      this.holderCards = [];
      this.lastDetails = new WeakMap();
    });
  }

  getAuthenticatedConsolidatedProductsWebPwa(
    body: { customerId: string },
    force = false,
  ): Promise<ConsolidatedProducts> {
    return this.share(this.products, force, () => this.loadProducts(body));
  }

  /** The holder's cards, each with its additional ones. Campaigns speak of the first. */
  async getCreditCardAccounts(body: { customerId: string }, force?: boolean): Promise<ConsolidatedAccount[]> {
    const [{ value: cardTypes }, { accounts }] = await Promise.all([
      this.getCreditCardTypes(),
      this.getAuthenticatedConsolidatedProductsWebPwa(body, force),
    ]);
    return accounts.filter(
      ({ productType, subProductCode, products }) =>
        productType === 'TC' && cardTypes.includes(subProductCode) && products.some(isHolder),
    );
  }

  /** Asks the bank in its older way. */
  getAuthenticatedConsolidatedProducts(force = false): Promise<ConsolidatedProducts> {
    const path = '/productshbk/product/active/consolidate';
    return this.share(this.products, force, () => this.loadProducts(undefined, path));
  }

  getConsolidatedLoans(force = false): Promise<TiramoProduct[]> {
    return this.share(this.loans, force, () => this.http.get('/productsapm/product/active/consolidate'));
  }

  /** 1 when the person, who may not be signed in, has any. */
  hasActiveProducts(body: AccountDocumentData): Promise<{ code: number }> {
    return this.http.query('/productshbk/product/active/validate', body);
  }

  async getCreditCardInformation(body: { KeyCard: string }): Promise<CreditCardDetail> {
    const detail = await this.http.query<CreditCardDetail>('/productshbk/product/active/detail/tc', body);
    if (!isLike(detail, { creditLine: 0 })) throw new Error('The answer holds no card');
    return detail;
  }

  async getActiveMovements(body: { cardNumber: string }): Promise<CardMovement[]> {
    const movements = await this.http.query('/productshbk/product/active/movements', body);
    return completeList<CardMovement>(movements, { amount: 0 }).map((movement) =>
      withTexts(movement, 'date', 'description'),
    );
  }

  async getListOfMonthsForStatement(body: {
    dateSearch: string;
    account: string;
  }): Promise<StatementMonth[]> {
    const months = await this.http.query('/hbk/managementapp/parameter/listmonthpayment', body);
    return completeList<StatementMonth>(months, { id: '', description: '' });
  }

  getStatementByMonth(body: { dateSearch: string; account: string }): Promise<StatementResult> {
    return this.http.query('/hbk/products/accountstate/bymonth', body);
  }

  async getTiramoInformation(loan: TiramoProduct): Promise<TiramoDetail> {
    const detail = await this.http.query<TiramoDetail>('/productsapm/product/active/detail/tiramo', loan);
    if (!isLike(detail, { ammountApprove: 0 })) throw new Error('The answer holds no loan');
    return detail;
  }

  async getActiveMovementsTiramo(detail: TiramoDetail): Promise<TiramoMovement[]> {
    const movements = await this.http.query('/productsapm/product/active/movements', detail);
    return completeList<TiramoMovement>(movements, { quantity: 0 }).map((movement) =>
      withTexts(movement, 'date', 'description'),
    );
  }

  /** `value` lists the sub-product codes that count as credit cards. */
  getCreditCardTypes(): Promise<ParameterValue> {
    return this.creditCardTypes.get(() => this.http.get('/parameterhbk/CSTC'));
  }

  /** `value` lists the sub-product codes that count as Tiramo loans. */
  getTiramoTypes(): Promise<ParameterValue> {
    return this.tiramoTypes.get(() => this.http.get('/parameterhbk/CSSE'));
  }

  /** Home shows an answer again. Any other page asks anew. */
  private share<T>(request: SharedRequest<T>, force: boolean, ask: () => Promise<T>): Promise<T> {
    if (force || !this.nav.InHome) request.expire();
    return request.get(ask);
  }

  private async loadProducts(
    body?: { customerId: string },
    path = '/productshbk/product/active/v2/consolidate',
  ): Promise<ConsolidatedProducts> {
    const answer = await this.http.query<Partial<ConsolidatedProducts> | null>(path, body);
    // Whoever has no products may get a reason without a list; an error record has neither.
    const { reasonCode: reason = PRODUCTS_FOUND, accounts } = answer ?? {};
    const reasonCode = Number(reason);
    const list = accounts ?? (reasonCode === PRODUCTS_FOUND ? undefined : []);
    return { reasonCode, accounts: readableList<ConsolidatedAccount>(list, { products: [] }) };
  }
}
