import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import type { LoanOffer } from '@app/core/data/loan-offer';
import { OfferingService } from '@app/core/data/offering-service';
import { LoanOfferFlowService } from '@app/shared/loan-offers/loan-offer-flow-service';
import { arrangeOfferCards } from './offer-card';
import { OfferCardComponent } from './offer-card-component';

const kwanta = { codeProduct: '005', nameProduct: 'KWANTA', maximumAmount: 1000 };
const renewal = { codeProduct: '032', nameProduct: 'TIRAMO_REENGANCHE', maximumAmount: 1000 };

it.each<[string, Partial<LoanOffer>, string[]]>([
  ['a Kwanta', kwanta, ['startFirstLoan', 'holdUp', 'openLoan']],
  ['a Kwanta with a form', { ...kwanta, loansV1: true }, ['startFirstLoan', 'openLoan']],
  [
    'a Kwanta with a form, out of hours',
    { ...kwanta, loansV1: true, offerInactive: true },
    ['showOfferInactiveModal'],
  ],
  ['a renewal', renewal, ['startFirstLoan', 'delayValidation', 'showRenewal']],
  [
    'a renewal with a message in its way',
    { ...renewal, isPopUpsDynamic: true },
    ['startFirstLoan', 'delayValidation'],
  ],
])('a tap leads into %s', async (_case, offer, expected) => {
  const calls: string[] = [];
  const note = (name: string, answer = false) => ({
    [name]: () => {
      calls.push(name);
      return answer;
    },
  });
  const flow = {
    ...['holdUp', 'openLoan', 'showOfferInactiveModal', 'showRenewal'].reduce(
      (methods, name) => ({ ...methods, ...note(name) }),
      {},
    ),
    ...note('delayValidation', offer.isPopUpsDynamic),
    fetchPage: () => undefined,
    registerOffer: () => undefined,
  };
  TestBed.configureTestingModule({
    providers: [
      { provide: LoanOfferFlowService, useValue: flow },
      { provide: OfferingService, useValue: note('startFirstLoan') },
      provideRouter([]),
    ],
  });
  const fixture = TestBed.createComponent(OfferCardComponent);
  fixture.componentRef.setInput('card', arrangeOfferCards([offer as LoanOffer])[0]);
  fixture.detectChanges();
  fixture.nativeElement.querySelector('button').click();
  await fixture.whenStable();
  expect(calls).toEqual(expected);
});
