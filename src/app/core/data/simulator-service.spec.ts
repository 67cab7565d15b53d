import { TestBed } from '@angular/core/testing';
import { HttpService } from '@app/core/http/http-service';
import { SimulatorService } from './simulator-service';

it.each<[keyof SimulatorService, 'query' | 'post', string, object?]>([
  ['savePromotional', 'post', 'save-promotional', { amount: 900 }],
  ['customerDataLoan', 'query', 'customer-dataV2'],
  ['getQuotes', 'query', 'installments-by-amounts', { principalAmount: 900 }],
  ['sendSmsToken', 'post', 'send-smsV2'],
  ['getCommissions', 'query', 'commissions-interbank', { amount: 900 }],
  ['customerAgreement', 'post', 'customer-agreement', { accepted: true }],
])('%s: the bank hears of it by a %s', (name, verb, path, body) => {
  const http = { query: vi.fn(), post: vi.fn() };
  TestBed.configureTestingModule({ providers: [{ provide: HttpService, useValue: http }] });
  (TestBed.inject(SimulatorService)[name] as (body?: object) => unknown)(body);
  expect(http[verb].mock.calls).toEqual([[`/financialsoffers/loans/${path}`, body]]);
});
