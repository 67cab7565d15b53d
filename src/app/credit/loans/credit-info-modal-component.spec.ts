import type { LoanRecord, QuotaPending } from '@app/core/data/loan-payment-service';
import { describePayments } from './credit-info-modal-component';

describe('how a customer stands with a loan', () => {
  beforeEach(() => vi.useFakeTimers({ now: Date.parse('2026-12-23T10:00-05:00') }));
  afterEach(() => vi.useRealTimers());

  it.each([
    ['nothing to pay yet', 'CURRENT', 0, 0, '04/01/2027', [false, 0, false, null]],
    ['the next instalment can be paid', 'CURRENT', 400, 0, '04/01/2027', [true, 0, false, '04/01/2027']],
    ['it is due today', 'CURRENT', 400, 0, '23/12/2026', [true, 0, false, null]],
    ['three are late', 'OVERDUE', 400, 3, '04/09/2026', [true, 3, false, null]],
    ['four are late', 'OVERDUE', 400, 4, '04/08/2026', [true, 4, true, null]],
  ])('%s', (_case, status, quotaAmount, numberOfDuesPending, paymentDueDate, expected) => {
    const loan = { status, paymentDueDate } as LoanRecord;
    const { isPayable, late, isLongLate, nextPayment } = describePayments(loan, {
      quotaAmount,
      numberOfDuesPending,
    } as QuotaPending);
    expect([isPayable, late, isLongLate, nextPayment]).toEqual(expected);
  });
});
