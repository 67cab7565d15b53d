import { TestBed } from '@angular/core/testing';
import { CreditLineModalService } from '@app/authorization/credit-line/credit-line-modal-service';
import type { LoanOffer } from '@app/core/data/loan-offer';
import { OfferingService } from '@app/core/data/offering-service';
import { RuoffersService } from '@app/core/data/ruoffers-service';
import { LoanOfferFlowService } from '@app/shared/loan-offers/loan-offer-flow-service';
import { CampaignLinks } from './campaign-links';

it.each<[string, Partial<LoanOffer>, string[]]>([
  ['to a loan that the customer is not offered', { codeProduct: '001' }, []],
  ['while the bank has a message in its way', { isPopUpsDynamic: true }, ['startLoan', 'delayValidation']],
  ['to a loan that an adviser handles', { loansV1: true }, ['startLoan', 'delayValidation', 'openLoan']],
  ["to a loan that can't be taken online", {}, ['startLoan', 'delayValidation', 'showEndToEndOffModal']],
  [
    'to a loan that is not paid out now',
    { endToEnd: true, offerInactive: true },
    ['startLoan', 'delayValidation', 'showOfferInactiveModal'],
  ],
  ['to a loan', { endToEnd: true }, ['startLoan', 'delayValidation', 'openLoan']],
])('a campaign leads %s', async (_case, fields, expected) => {
  const calls: string[] = [];
  const note = (name: string) => ({ [name]: () => void calls.push(name) });
  const offer = { codeProduct: '005', nameProduct: 'KWANTA', ...fields } as LoanOffer;
  const refreshRuoOffers = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      { provide: CreditLineModalService, useValue: {} },
      { provide: OfferingService, useValue: note('startLoan') },
      { provide: RuoffersService, useValue: { refreshRuoOffers, getRuoOffers: () => [offer] } },
      {
        provide: LoanOfferFlowService,
        useValue: {
          ...note('openLoan'),
          ...note('showEndToEndOffModal'),
          ...note('showOfferInactiveModal'),
          fetchPage: () => undefined,
          registerStep: () => undefined,
          delayValidation: ({ isPopUpsDynamic }: LoanOffer) => {
            calls.push('delayValidation');
            return isPopUpsDynamic;
          },
        },
      },
    ],
  });
  TestBed.runInInjectionContext(() => new CampaignLinks());
  const detail = { type: 'inside', url: '/home/kwanta' };
  document.dispatchEvent(new CustomEvent('synerise-route', { detail }));
  await vi.waitFor(() => expect(refreshRuoOffers).toHaveBeenCalled());
  await new Promise((resolve) => setTimeout(resolve));
  expect(calls).toEqual(expected);
});
