import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { StorageService } from '@app/core/phone/storage-service';
import { NavCheckerService } from '@app/core/session/nav-checker-service';
import { SessionEnd } from '@app/core/session/session-end';
import { SessionKeys } from '@app/core/session/session-keys';
import { ProductService } from './product-service';
import { RewardPointsService } from './reward-points-service';
import { RuoffersService } from './ruoffers-service';
import { SavingsService } from './savings-service';
import { UserService } from './user-service';

describe('what pages learn of the customer', () => {
  const nav = { InHome: true };
  let bank: HttpTestingController;

  beforeEach(() => {
    nav.InHome = true;
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: NavCheckerService, useValue: nav },
      ],
    });
    bank = TestBed.inject(HttpTestingController);
  });

  afterEach(() => {
    bank.verify();
    localStorage.clear();
    sessionStorage.clear();
  });

  const next = (path: string) => bank.expectOne(({ url }) => url.endsWith(path));
  const fail = (path: string) => next(path).flush(null, { status: 500, statusText: 'Down' });
  const endSession = () => TestBed.inject(SessionEnd).ended.next();

  describe('the profile', () => {
    const path = '/admin/user/dataprofile';

    it('is asked for once by two pages, and carries the document of the sign-in', async () => {
      const signedIn = { documentType: '2', documentNumber: '001482936' };
      sessionStorage.setItem(SessionKeys.USER_INFO, JSON.stringify(signedIn));
      const user = TestBed.inject(UserService);
      const both = [user.getUserInformation(), user.getUserInformation()];
      next(path).flush({ names: 'ÁNGEL MARTÍN', lastName: "O'HIGGINS", documentNumber: '***936' });
      const [first, second] = await Promise.all(both);
      expect(first).toBe(second);
      expect(first).toMatchObject(signedIn);
      expect(user.getFullName()).toBe(" Ángel O'higgins");
    });

    it.each([{ email: null, mobileNumber: null }, { email: null }, { mobileNumber: null }])(
      'has empty texts for an address and a number that the bank does not know: %o',
      async (nothing) => {
        const user = TestBed.inject(UserService);
        const answers = Promise.all([user.getUserInformation(), user.getContactData()]);
        next(path).flush({ names: 'PAOLA', ...nothing });
        next('/contactdataincrement').flush(nothing);
        for (const answer of await answers) expect(answer).toMatchObject({ email: '', mobileNumber: '' });
      },
    );

    it('is asked for again after a failure, and by the next customer', async () => {
      const user = TestBed.inject(UserService);
      const failed = user.getUserInformation();
      fail(path);
      await expect(failed).rejects.toBeTruthy();
      const unreadable = user.getUserInformation();
      next(path).flush({ code: 1 });
      await expect(unreadable).rejects.toBeTruthy();

      const known = user.getUserInformation();
      next(path).flush({ names: 'ANA' });
      await known;
      endSession();
      expect(user.userInformation()).toBeUndefined();
      user.getUserInformation().catch(() => undefined);
      fail(path);
      expect(user.userInformation()).toBeUndefined();
    });
  });

  describe.each([
    [
      'savings',
      '/detail/saving',
      (force?: boolean) => TestBed.inject(SavingsService).getDetailPassivesSaving(force),
    ],
    [
      'severance pay',
      '/detail/cts',
      (force?: boolean) => TestBed.inject(SavingsService).getDetailPassivesCts(force),
    ],
    ['offers', '/ruooffers', (force?: boolean) => TestBed.inject(RuoffersService).preloadRuoOffers(force)],
    [
      'cards',
      '/v2/consolidate',
      (force?: boolean) =>
        TestBed.inject(ProductService).getAuthenticatedConsolidatedProductsWebPwa({ customerId: '1' }, force),
    ],
  ])('%s', (name, path, ask) => {
    const texts = { productName: 'Ahorro Simple', benefits: 'SIMPLE' };
    const product = { account: '3104872956', codeProduct: '001', products: [], ...texts };
    const answer = (...accounts: object[]) => (name === 'cards' ? { reasonCode: 1, accounts } : accounts);

    it('are shown on home as they were, until something changed or another page asked', async () => {
      nav.InHome = false;
      const preloaded = ask();
      nav.InHome = true;
      const shown = ask();
      next(path).flush(answer(product));
      expect(await shown).toBe(await preloaded);

      const changed = ask(true);
      next(path).flush(answer(product, product));
      expect(await changed).toEqual(answer(product, product));
      expect(await ask()).toEqual(answer(product, product));

      nav.InHome = false;
      void ask();
      next(path).flush(answer());
    });
  });

  it.each([
    ['an error record', { code: 1, message: 'Error' }, undefined],
    ['nothing', null, undefined],
    ['a list of nothing', { reasonCode: 1, accounts: [null] }, undefined],
    ['a reason', { reasonCode: 0 }, []],
  ])('cards answered with %s', async (_name, answer, accounts) => {
    const asked = TestBed.inject(ProductService).getAuthenticatedConsolidatedProductsWebPwa({
      customerId: '1',
    });
    next('/v2/consolidate').flush(answer);
    expect((await asked.catch(() => undefined))?.accounts).toEqual(accounts);
  });

  it('accounts that can not be read do not count as none', async () => {
    const asked = TestBed.inject(SavingsService).getDetailPassivesSaving();
    next('/detail/saving').flush([null]);
    await expect(asked).rejects.toBeTruthy();
  });

  it('an account that the bank leaves a name or benefits out of can be transferred from', async () => {
    const asked = TestBed.inject(SavingsService).getDetailPassivesCtsSaving();
    next('/detail/ctssaving').flush([{ account: '3104872956', productName: null }]);
    expect(await asked).toEqual([{ account: '3104872956', productName: '', benefits: '' }]);
  });

  it.each([
    ['a card', 'date', () => TestBed.inject(ProductService).getActiveMovements({ cardNumber: '1' })],
    ['an account', 'operationDate', () => TestBed.inject(SavingsService).getMovementsSaving('1', '001')],
  ])('a movement of %s is listed without a date or a description, too', async (_name, date, ask) => {
    const asked = ask();
    bank.expectOne(({ url }) => url.includes('/movements')).flush([{ amount: 25, [date]: null }]);
    expect(await asked).toEqual([{ amount: 25, [date]: '', description: '' }]);
  });

  it.each([
    ['GET /parameterhbk/CSSE', () => TestBed.inject(ProductService).getTiramoTypes()],
    [
      'POST /productshbk/product/active/consolidate',
      () => TestBed.inject(ProductService).getAuthenticatedConsolidatedProducts(),
    ],
    [
      'GET /productsapm/product/active/consolidate',
      () => TestBed.inject(ProductService).getConsolidatedLoans(),
    ],
  ])('two pages that ask at once share %s', async (call, ask) => {
    const both = Promise.all([ask(), ask()]);
    const [method, path] = call.split(' ');
    const request = next(path);
    expect(request.request.method).toBe(method);
    request.flush({ accounts: [] });
    const [first, second] = await both;
    expect(first).toBe(second);
  });

  describe('offers', () => {
    const tiramo = { otherBanksEnabled: true };

    beforeEach(() => {
      const switches = { kwanta: {}, tiramo, tiramoReengagement: {} };
      const fetchSwitches = () => TestBed.inject(StorageService).set('tiramokwanta', switches);
      vi.spyOn(TestBed.inject(FirebaseService), 'queryInitConfig').mockImplementation(fetchSwitches);
    });

    it('have their switches, even on a phone that has to fetch these first', async () => {
      const offers = TestBed.inject(RuoffersService).renewRuoOffers();
      next('/ruooffers').flush([{ codeProduct: '001' }]);
      expect(await offers).toMatchObject([{ tiramoLoan: tiramo }]);
    });

    it('stay published when a refresh fails, and leave with the customer', async () => {
      const offers = TestBed.inject(RuoffersService);
      const refreshed = offers.refreshRuoOffers();
      next('/ruooffers').flush([{ codeProduct: '007' }]);
      await refreshed;
      const failed = offers.refreshRuoOffers(true);
      fail('/ruooffers');
      await failed;
      expect(offers.getRuoOffers()).toEqual([{ codeProduct: '007' }]);

      endSession();
      expect(offers.getRuoOffers()).toEqual([]);
    });
  });

  describe('points', () => {
    const segment = (description: unknown) => ({
      responseCode: 'X0000',
      retrieveSegmentStrategyCustomerResponse: { customer: { type: { description } } },
    });

    it('are asked for again after a redemption; until then nobody knows them', async () => {
      const points = TestBed.inject(RewardPointsService);
      const answer = (nOfPointsAvailable: number) =>
        next('/rewardpointsconsolidate').flush({
          RewardPointsList: { RewardPoints: [{ Account: { nOfPointsAvailable } }] },
        });
      const first = points.getConsolidatedPoints();
      answer(1500);
      expect(await first).toBe(1500);

      points.resetVariables();
      const second = points.getConsolidatedPoints();
      expect(points.availableZelmarPoints()).toBeUndefined();
      answer(300);
      await second;
      expect(points.availableZelmarPoints()).toBe(300);

      endSession();
      expect(points.availableZelmarPoints()).toBeUndefined();
    });

    it('are unknown when they can not be read anew: some may be gone', async () => {
      const points = TestBed.inject(RewardPointsService);
      const first = points.renewPoints();
      next('/rewardpointsconsolidate').flush({
        RewardPointsList: { RewardPoints: [{ Account: { nOfPointsAvailable: 1500 } }] },
      });
      await first;
      expect(points.availableZelmarPoints()).toBe(1500);
      const second = points.renewPoints();
      fail('/rewardpointsconsolidate');
      await second;
      expect(points.availableZelmarPoints()).toBeUndefined();
    });

    it('ask for the category twice at most in a session', async () => {
      const points = TestBed.inject(RewardPointsService);
      vi.spyOn(console, 'warn').mockReturnValue();
      for (let attempt = 0; attempt < 2; attempt++) {
        const failed = points.getSegmentDirection();
        fail('/segmentdirection');
        await expect(failed).rejects.toBeTruthy();
      }
      expect(await points.getSegmentDirection()).toBeUndefined();

      endSession();
      const gold = points.getSegmentDirection();
      next('/segmentdirection').flush(segment('Gold'));
      expect(await gold).toEqual(segment('Gold'));
    });

    it.each([
      [segment(7), '7'],
      [{ ...segment('GOLD'), responseCode: null }, 'gold'],
      [{ ...segment('GOLD'), responseCode: 'X1000' }, 'zelmar'],
    ])('have a category whose name may be anything, beside any code but one', async (body, category) => {
      const points = TestBed.inject(RewardPointsService);
      const answer = points.getSegmentDirection();
      next('/segmentdirection').flush(body);
      await answer;
      expect(points.category()).toBe(category);
    });

    it('keep their category after an answer that names none', async () => {
      const points = TestBed.inject(RewardPointsService);
      const answer = points.getSegmentDirection();
      next('/segmentdirection').flush(segment('Gold'));
      await answer;
      points.resetVariables();
      const empty = points.getSegmentDirection();
      next('/segmentdirection').flush({});
      await expect(empty).rejects.toBeTruthy();
      expect(points.category()).toBe('gold');
    });

    it('keep the last known category when redemptions have used up its requests', async () => {
      const points = TestBed.inject(RewardPointsService);
      for (const category of ['Silver', 'Gold']) {
        const answer = points.getSegmentDirection();
        next('/segmentdirection').flush(segment(category));
        await answer;
        points.resetVariables();
      }
      vi.spyOn(console, 'warn').mockReturnValue();
      expect(await points.getSegmentDirection()).toEqual(segment('Gold'));
    });
  });
});
