import { TestBed } from '@angular/core/testing';
import { HttpService } from '@app/core/http/http-service';
import { OfferingService } from './offering-service';

describe('the pre-registration of a loan offer', () => {
  const post = vi.fn();

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [{ provide: HttpService, useValue: { post } }] });
  });

  afterEach(() => sessionStorage.clear());

  it.each([
    ['an execution code', () => Promise.resolve({ code: 0, executionCode: 'E-1' }), 'E-1', 'true'],
    ['no execution code', () => Promise.resolve({ code: 0 }), null, null],
    ['a failure', () => Promise.reject({ status: 500 }), null, null],
  ])('answered with %s', async (_case, answer, executionCode, registered) => {
    post.mockImplementation(answer);
    await TestBed.inject(OfferingService).startLoan('001', 'BANNER');

    expect(post.mock.lastCall?.[1]).toMatchObject({ codeProduct: '001', originLoanPwa: 'BANNER' });
    expect(sessionStorage.getItem('ORIGIN_LOAN_PWA')).toBe('BANNER');
    expect(sessionStorage.getItem('LEAD_EXECUTION_CODE')).toBe(executionCode);
    expect(sessionStorage.getItem('OFFERS_LOAN')).toBe(registered);
  });
});
