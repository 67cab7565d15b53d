import { computed, inject, linkedSignal, resource } from '@angular/core';
import type { CreditCardDetail } from '@app/core/data/credit-products';
import { ProductService } from '@app/core/data/product-service';
import { watchPresence } from '@app/core/utils/presence';
import { watchWideScreen } from '@app/core/utils/screen-width';
import { ModalService } from '@app/shared/modal/modal-service';
import { missingStatements } from './statement-errors';

/** What the bank keeps a product's statements under. */
type StatementAccount = Pick<CreditCardDetail, 'account' | 'lastDatePayment'>;

/** A month's PDF document in base64, or why there is none. */
interface Statement {
  base64: string;
  missing: string;
}

/** The monthly statements of a card or a loan, from when its bill names the account. Lives as long as the page. */
export class Statements {
  private readonly modals = inject(ModalService);
  private readonly products = inject(ProductService);
  private readonly isShown = watchPresence();

  /** A bill that is loaded anew, after a payment for one, names the same account. */
  private readonly account = linkedSignal<StatementAccount | undefined, StatementAccount | undefined>({
    source: () => this.product(),
    computation: (product, previous) => previous?.value ?? product,
  });
  readonly months = resource({
    params: () => this.account(),
    loader: async ({ params: { account, lastDatePayment } }) => {
      const months = await this.products.getListOfMonthsForStatement({
        dateSearch: lastDatePayment,
        account,
      });
      if (!months.at(0)) throw new Error('There is no month to choose');
      return months;
    },
  });
  private readonly latestMonth = computed(() =>
    this.months.hasValue() ? this.months.value()[0].id : undefined,
  );
  /** The id of the chosen month. */
  readonly month = linkedSignal(() => this.latestMonth());

  private readonly isWide = watchWideScreen();
  /** The chosen month's, for wide screens. It is asked for before the customer looks at it. */
  readonly statement = resource({
    params: () => (this.isWide() ? this.month() : undefined),
    loader: ({ params, abortSignal }) => this.load(params, abortSignal),
  });

  constructor(private readonly product: () => StatementAccount | undefined) {}

  /** For whoever begins to look at statements: the latest comes first, and what has failed is asked for again. */
  open(): void {
    this.month.update((month) => month ?? this.latestMonth());
    for (const part of [this.months, this.statement]) if (part.error()) part.reload();
  }

  close(): void {
    this.month.set(undefined);
  }

  /** Without a statement, the customer reads why, unless they have gone on to something else meanwhile. */
  async load(month: string, signal: AbortSignal): Promise<Statement> {
    const { account } = this.account()!;
    const { code, base64String } = await this.products.getStatementByMonth({ dateSearch: month, account });
    const reason = missingStatements[code];
    if (reason) {
      if (!signal.aborted && this.isShown()) void this.modals.open(reason.message);
      return { base64: '', missing: reason.text };
    }
    if (code !== 0 || !base64String) throw new Error(`There is no statement: ${code}`);
    return { base64: base64String, missing: '' };
  }
}
