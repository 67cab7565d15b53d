import { TestBed } from '@angular/core/testing';
import { HomeLoanEvents } from '@app/core/analytics/events/home-loan-events';
import type { LoanEventParams } from '@app/core/analytics/events/loan-analytics-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { SyneriseService } from '@app/core/analytics/synerise-service';
import { LoanEventsService, type ReportedLoan } from './loan-events-service';

const { HOME_LOANS_POPUP_CCI_ABRIRCUENTA_LOAD, HOME_LOANS_RADIOBUTTON_CCI, HOME_LOANS_START } =
  HomeLoanEvents;
const simulatorOption = { amount: 2000, term: 12 };
const kwanta = { offeringData: { codeProduct: '005' }, simulatorOption } as ReportedLoan;
const renewal = {
  offeringData: { codeProduct: '032' },
  simulatorOption,
  reengagement: {},
  chkLifeInsurance: false,
} as ReportedLoan;
const ownBank = { type: 'banco zelmar', destination_bank: '' };

it.each<[string, string, ReportedLoan, LoanEventParams, LoanEventParams, LoanEventParams]>([
  [
    'of the catalogue has no more fields than it names',
    'virtual_page',
    kwanta,
    HOME_LOANS_START,
    {},
    { ...HOME_LOANS_START, sub_category: 'kwanta' },
  ],
  [
    'of the catalogue keeps its own word',
    'btn_click',
    kwanta,
    HOME_LOANS_RADIOBUTTON_CCI,
    ownBank,
    { ...HOME_LOANS_RADIOBUTTON_CCI, sub_category: 'kwanta', amount: 2000, fee: 12 },
  ],
  [
    'about a renewal may name it otherwise',
    'pop_up',
    renewal,
    { ...HOME_LOANS_POPUP_CCI_ABRIRCUENTA_LOAD, sub_category: 'tiramo reenganche' },
    ownBank,
    {
      ...HOME_LOANS_POPUP_CCI_ABRIRCUENTA_LOAD,
      sub_category: 'tiramo reenganche',
      ensurance_type: 'desgravamen sin seguro de vida',
      amount: 2000,
      fee: 12,
      type: 'banco zelmar',
    },
  ],
  [
    'in words of its own says all that is known',
    'btn_click',
    renewal,
    { product: 'Diferido', destination_bank: '' },
    { type: 'otro banco', destination_bank: 'andino' },
    {
      product: 'Diferido',
      action: 'click',
      category: 'prestamos',
      sub_category: 'tiramo',
      sub_category2: 'renovacion',
      ensurance_type: 'desgravamen sin seguro de vida',
      amount: 2000,
      fee: 12,
      type: 'otro banco',
      destination_bank: '',
    },
  ],
])('an event %s', (_case, kind, loan, event, known, expected) => {
  const gtagPushEventWithId = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      { provide: GoogleAnalyticsService, useValue: { gtagPushEventWithId } },
      { provide: SyneriseService, useValue: {} },
    ],
  });
  TestBed.inject(LoanEventsService).report(kind, loan, event, known);
  expect(gtagPushEventWithId.mock.calls).toEqual([[kind, expected]]);
});
