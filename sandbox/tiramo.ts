import { refuse, type Api } from './api.ts';
import { billLoan, writeDay } from './debts.ts';
import { scheduleInstalments } from './instalments.ts';
import { toDecimal } from './money.ts';
import { describeEntry } from './movements.ts';
import type { Customer, Loan } from './records.ts';

/** The loan's page. Its statements are those of `cards.ts`. */
export function addTiramoEndpoints(api: Api): void {
  api.post<{ card: string }>('/productsapm/product/active/detail/tiramo', ({ customer, body }) => {
    const loan = findTiramo(customer, body.card);
    return {
      card: loan.number,
      productType: 'TIRAMO',
      ammountApprove: toDecimal(loan.amount),
      lastDatePayment: writeDay(billLoan(loan).lastDay),
      quota: toDecimal(scheduleInstalments(loan)[0].total),
    };
  });

  api.post<{ card: string }>('/productsapm/product/active/movements', ({ bank, customer, body }) =>
    bank.movementsOf(findTiramo(customer, body.card).number).map((entry) => ({
      date: writeDay(new Date(entry.at)),
      description: describeEntry(entry),
      quantity: toDecimal(entry.amount),
    })),
  );
}

function findTiramo({ loans }: Customer, number: string): Loan {
  const loan = loans.find((one) => one.kind === 'tiramo' && one.number === number);
  if (!loan) throw refuse(3, 'El préstamo no existe');
  return loan;
}
