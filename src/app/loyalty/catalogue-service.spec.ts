import { TestBed } from '@angular/core/testing';
import type { CloudBackend } from '@app/core/cloud/cloud-backend';
import { CloudStore } from '@app/core/cloud/cloud-store';
import { SessionKeys } from '@app/core/session/session-keys';
import { Documents } from '../../../sandbox/documents';
import { CatalogueService } from './catalogue-service';

describe('the points catalogue', () => {
  let documents: Documents;
  let catalogue: CatalogueService;

  beforeEach(() => {
    sessionStorage.setItem(SessionKeys.USER_INFO, '{"documentType":"C","documentNumber":"1"}');
    documents = new Documents();
    const cloud: Partial<CloudBackend> = {
      read: async (path) => documents.find(path),
      query: async (query) => documents.select(query),
    };
    const store = { call: (run: (backend: CloudBackend) => Promise<unknown>) => run(cloud as CloudBackend) };
    TestBed.configureTestingModule({ providers: [{ provide: CloudStore, useValue: store }] });
    catalogue = TestBed.inject(CatalogueService);
  });

  afterEach(() => {
    vi.useRealTimers();
    sessionStorage.clear();
  });

  it("counts this year's redemptions of linked products together", async () => {
    vi.useFakeTimers({ now: Date.parse('2026-12-31T23:30-05:00'), toFake: ['Date'] });
    const redemption = { userId: 'C-1', status: 'completed', yearRedeem: 2026 };
    documents.set('products/coffee', { limit: 2 });
    documents.set('products/cinema', { limit: 3 });
    documents.set('products/theatre', {});
    documents.set('linkedProducts/1', { products: ['coffee', 'cinema'] });
    documents.set('productTransactions/1', { ...redemption, sku: 'coffee' });
    documents.set('productTransactions/2', { ...redemption, sku: 'cinema' });
    documents.set('productTransactions/3', { ...redemption, sku: 'cinema', yearRedeem: 2020 });
    documents.set('productTransactions/4', { ...redemption, sku: 'cinema', status: 'pending' });
    documents.set('productTransactions/5', { ...redemption, sku: 'cinema', userId: 'C-2' });
    expect(await catalogue.canRedeemGiftcard('coffee')).toBe(false);
    expect(await catalogue.canRedeemGiftcard('cinema')).toBe(true);
    expect(await catalogue.canRedeemGiftcard('theatre')).toBe(false);
  });

  it.each([
    ['one redemption', [1], false],
    ['two within five minutes', [1, 4.9], true],
    ['an older one that is five minutes old', [1, 5], false],
  ])('after %s, the next one waits: %o', async (_name, minutes, expected) => {
    vi.useFakeTimers({ now: new Date(2026, 5, 10, 12), toFake: ['Date'] });
    documents.set('appData/redeemConfig', { waitingTime: 5 });
    minutes.forEach((ago, index) =>
      documents.set(`productTransactions/${index}`, {
        userId: 'C-1',
        createdAt: new Date(Date.now() - ago * 60_000),
      }),
    );
    expect(await catalogue.checkWaitingTime()).toBe(expected);
  });

  it('finds the benefits of one category, or of several, and none in what is no list', async () => {
    const path = 'PWA-benefits-zelmar-oltrea';
    const benefits = [{ title: 'Preventas' }];
    documents.set(`${path}/category-gold`, { benefits });
    documents.set(`${path}/category-plus-silver`, {
      plus: { title: 'Preventas' },
      silver: [null, ...benefits],
    });
    expect(await catalogue.getZelmarPointsBenefits(['gold'])).toEqual({ gold: benefits });
    expect(await catalogue.getZelmarPointsBenefits(['plus', 'silver'])).toEqual({
      plus: [],
      silver: benefits,
    });
  });

  it('counts the codes that will be valid for long enough', async () => {
    vi.useFakeTimers({ now: Date.parse('2026-06-10T15:00:00Z'), toFake: ['Date'] });
    documents.set('config/regionUTC', { hourAppPwaFrontWeb: -5 });
    [9, 10, 11, 12].forEach((day) =>
      documents.set(`productCodes/${day}`, {
        productRef: 'coffee',
        technicalExpirationDate: new Date(Date.UTC(2026, 5, day, 5)),
      }),
    );
    expect(await catalogue.getCurrentStock('coffee')).toBe(3);
    expect(await catalogue.getCurrentStock('coffee', 2)).toBe(1);
    expect(await catalogue.getCurrentStock('cinema')).toBe(0);
  });
});
