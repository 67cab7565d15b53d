import { TestBed } from '@angular/core/testing';
import { firstValueFrom, Subject } from 'rxjs';
import { SyneriseService } from '@app/core/analytics/synerise-service';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { CardStoreService } from '@app/core/data/card-store-service';
import { DeviceService } from '@app/core/data/device-service';
import { ProductService } from '@app/core/data/product-service';
import { RuoffersService } from '@app/core/data/ruoffers-service';
import { HttpService } from '@app/core/http/http-service';
import { NavCheckerService } from '@app/core/session/nav-checker-service';
import { HomeProductsService } from './home-products-service';

function cardAccount(number: string, relation: 'TI' | 'BE' = 'TI', subProductCode = '21') {
  const card = { partyRelationshipType: relation, cardNumber: `full ${number}`, keyCard: number };
  const products = [{ ...card, cardNumberPayment: number, amountAvailable: 10, amountUsed: 5 }];
  return { productType: 'TC', subProductCode, currencySymbol: 'S/', products };
}

describe('the products on home', () => {
  let answers: Record<string, unknown>;
  /** Card details, by the card's key, come when the test lets them. */
  let details: Record<string, Subject<object>>;
  const sendFormData = vi.fn();
  let home: HomeProductsService;

  beforeEach(() => {
    sendFormData.mockClear();
    details = { first: new Subject(), second: new Subject() };
    answers = {
      '/parameterhbk/CSTC': { value: '11,21' },
      '/user/dataprofile': { names: 'ANA', customerId: '1', documentNumber: '45871236' },
      '/v2/consolidate': { accounts: [cardAccount('first'), cardAccount('second')] },
      '/detail/saving': [{ account: '3104872956' }],
      '/detail/cts': [],
      '/rewardpointsconsolidate': { RewardPointsList: { RewardPoints: [] } },
      '/segmentdirection': { responseCode: 'X1000' },
      '/ruooffers': [],
      '/visualization/activate': { code: 0, sessionId: 'reveals' },
    };
    const answer = async (url: string, body?: { KeyCard?: string }) => {
      if (body?.KeyCard) return firstValueFrom(details[body.KeyCard]);
      const path = Object.keys(answers).find((one) => url.endsWith(one));
      if (!path || !answers[path]) throw { status: 500 };
      return answers[path];
    };
    TestBed.configureTestingModule({
      providers: [
        HomeProductsService,
        { provide: HttpService, useValue: { get: answer, query: answer, post: answer } },
        { provide: DeviceService, useValue: { getIP: async () => ({ ip: '' }) } },
        { provide: NavCheckerService, useValue: { InHome: true } },
        { provide: SyneriseService, useValue: { sendFormData } },
      ],
    });
    vi.spyOn(TestBed.inject(FirebaseService), 'getData').mockResolvedValue({ blacklistSynerise: [] });
    home = TestBed.inject(HomeProductsService);
  });

  afterEach(() => {
    localStorage.clear();
    sessionStorage.clear();
  });

  const kinds = () => home.slides().map(({ kind }) => kind);
  const holderCards = () => home.slides().flatMap((slide) => (slide.kind === 'holder' ? [slide.card] : []));

  it("the first card's figures are the ones for campaigns, whichever come last", async () => {
    await home.load(false);
    details['first'].next({ creditLine: 1000, availableLine: 700, creditUsed: 300 });
    details['second'].next({ creditLine: 2000 });
    await vi.waitFor(() => expect(sendFormData).toHaveBeenCalledOnce());
    expect(TestBed.inject(CardStoreService).getCardProduct()?.creditLine).toBe(1000);
    expect(sendFormData.mock.calls[0][0]).toMatchObject({ cardNumber: 'first', creditLine: 1000, rpoint: 0 });
    expect(holderCards()).toMatchObject([
      { products: { amountAvailable: 700, amountUsed: 300 } },
      { products: { amountAvailable: 10, amountUsed: 5 } },
    ]);
  });

  it('campaigns hear of the first card and its offers together, and of no customer whose cards are unknown', async () => {
    answers['/v2/consolidate'] = undefined;
    await home.load(false);
    answers['/v2/consolidate'] = { accounts: [cardAccount('first')] };
    const offers = new Subject<object[]>();
    answers['/ruooffers'] = firstValueFrom(offers);
    void TestBed.inject(RuoffersService).refreshRuoOffers();
    await home.load(false);
    details['first'].next({ creditLine: 1000 });
    await vi.waitFor(() => expect(holderCards()[0].productDetail).not.toBeNull());
    expect(sendFormData).not.toHaveBeenCalled();

    offers.next([{ codeProduct: '001', cardNumber: 'first', maximumAmount: 18_000 }]);
    await vi.waitFor(() => expect(sendFormData).toHaveBeenCalledOnce());
    expect(sendFormData.mock.calls[0][0]).toMatchObject({ creditLine: 1000, tiramoAmount: 18_000 });
  });

  it('a bill that can no longer be read is not the one from before, but what is available is', async () => {
    await home.load(false);
    details['first'].next({ creditLine: 1000, availableLine: 700, creditUsed: 300 });
    await vi.waitFor(() => expect(holderCards()[0].productDetail).not.toBeNull());
    details['first'].error({ status: 500 });
    await home.load(false);
    await vi.waitFor(() => expect(holderCards()[0].productDetail).toBeNull());
    expect(holderCards()[0].products).toMatchObject({ amountAvailable: 700, amountUsed: 300 });

    answers['/v2/consolidate'] = { accounts: [cardAccount('first')] };
    await home.renew();
    await vi.waitFor(() => expect(holderCards()[0].products.amountAvailable).toBe(10));
  });

  it('figures that a page behind home has asked for are newer than the last ones of home', async () => {
    await home.load(false);
    details['first'].next({ creditLine: 1000, availableLine: 700, creditUsed: 300 });
    await vi.waitFor(() => expect(holderCards()[0].products.amountAvailable).toBe(700));
    answers['/v2/consolidate'] = { accounts: [cardAccount('first')] };
    await TestBed.inject(ProductService).getAuthenticatedConsolidatedProductsWebPwa(
      { customerId: '1' },
      true,
    );
    await home.load(false);
    expect(holderCards()[0].products.amountAvailable).toBe(10);
  });

  it('a card counts when its kind is on the list and it has a holder', async () => {
    answers['/v2/consolidate'] = {
      accounts: [cardAccount('first', 'BE'), cardAccount('first', 'TI', '99'), cardAccount('second')],
    };
    await home.load(false);
    expect(holderCards().map(({ products }) => products.keyCard)).toEqual(['second']);
  });

  it('an offer belongs to the card that it names', async () => {
    const offer = (codeProduct: string, maximumAmount: number) => ({
      codeProduct,
      maximumAmount,
      cardNumber: 'second',
    });
    answers['/ruooffers'] = [offer('032', 1), offer('005', 300), offer('001', 9000)];
    await Promise.all([home.load(false), TestBed.inject(RuoffersService).refreshRuoOffers()]);
    expect(holderCards()).toMatchObject([
      { tiramoAmount: '-', kwantaAmount: '-', offer: null },
      { tiramoAmount: 9000, kwantaAmount: 300, offer: { codeProduct: '001' } },
    ]);
  });

  it('what does not load gives way to a notice, until it does', async () => {
    expect(kinds()).toEqual(['loading', 'loading', 'points']);
    const types = answers['/parameterhbk/CSTC'];
    answers['/parameterhbk/CSTC'] = undefined;
    expect(await home.load(false)).toBe(false);
    expect(kinds()).toEqual(['failed', 'account', 'points']);

    answers['/parameterhbk/CSTC'] = types;
    const reload = home.load(false);
    expect(kinds()).toEqual(['loading', 'account', 'points']);
    expect(await reload).toBe(true);
    expect(kinds()).toEqual(['holder', 'holder', 'account', 'points']);
  });
});
