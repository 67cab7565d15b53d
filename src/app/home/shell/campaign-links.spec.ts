import { TestBed } from '@angular/core/testing';
import { CreditLineModalService } from '@app/authorization/credit-line/credit-line-modal-service';
import type { LoanOffer } from '@app/core/data/loan-offer';
import { OfferingService } from '@app/core/data/offering-service';
import { RuoffersService } from '@app/core/data/ruoffers-service';
import { AlertService } from '@app/shared/alert/alert-service';
import { LoanOfferFlowService } from '@app/shared/loan-offers/loan-offer-flow-service';
import { CampaignLinks } from './campaign-links';

it.each<[string, Partial<LoanOffer> | undefined, string[]]>([
  ['to a loan that the customer is not offered', { codeProduct: '001' }, []],
  ['to a loan of which nobody knows whether it is offered', undefined, ['openErrorAlert']],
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
  const renewRuoOffers = vi.fn(async () => {
    if (!fields) throw new Error('The offers are out of reach');
    return [{ codeProduct: '005', nameProduct: 'KWANTA', ...fields }];
  });
  TestBed.configureTestingModule({
    providers: [
      { provide: AlertService, useValue: note('openErrorAlert') },
      { provide: CreditLineModalService, useValue: {} },
      { provide: OfferingService, useValue: note('startLoan') },
      { provide: RuoffersService, useValue: { renewRuoOffers, getRuoOffers: () => [] } },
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
  await vi.waitFor(() => expect(renewRuoOffers).toHaveBeenCalled());
  await new Promise((resolve) => setTimeout(resolve));
  expect(calls).toEqual(expected);
});
