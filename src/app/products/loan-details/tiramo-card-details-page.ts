import { Component, inject, resource, signal } from '@angular/core';
import { countVisits } from '@app/core/data/count-visits';
import type { TiramoDetail, TiramoProduct } from '@app/core/data/credit-products';
import { ProductService } from '@app/core/data/product-service';
import { isNavigationStateNew, navigationState } from '@app/core/utils/navigation-state';
import { formatAmount } from '@app/shared/money/format-amount';
import { ZelmarCardComponent } from '@app/shared/product-card/zelmar-card-component';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { HideTextPipe } from '@app/shared/text/hide-text-pipe';
import { BillingSummaryComponent } from '../billing-summary-component';
import { DetailFrameComponent } from '../detail-frame/detail-frame-component';
import { LatestMovementsComponent } from '../latest-movements-component';
import { DesktopCardStatementsComponent } from '../statements/desktop-card-statements-component';
import { StatementButtonComponent } from '../statements/statement-button-component';
import { Statements } from '../statements/statements';

/** What the page before hands over. */
interface TiramoCard {
  productsTiramo: TiramoProduct;
  /** When it is known already. */
  productTiramoDetail?: TiramoDetail;
}

/** A Tiramo loan: what was paid out, what is to be paid next, and what has been. */
@Component({
  selector: 'app-tiramo-card-details',
  imports: [
    BillingSummaryComponent,
    DesktopCardStatementsComponent,
    DetailFrameComponent,
    HideTextPipe,
    LatestMovementsComponent,
    RetryComponent,
    StatementButtonComponent,
    ZelmarCardComponent,
  ],
  templateUrl: './tiramo-card-details-page.html',
})
export class TiramoCardDetailsPage {
  private readonly products = inject(ProductService);

  private readonly record = navigationState<TiramoCard>()!;
  private readonly isNew = isNavigationStateNew();
  protected readonly loan = this.record.productsTiramo;

  protected readonly tabs = [
    { name: 'Movimientos', icon: 'i-list-pink' },
    { name: 'Estado de cuenta', icon: 'i-viewdoc-pink' },
  ];
  protected readonly selectedTab = signal('Movimientos');

  protected readonly bill = resource({
    params: countVisits(),
    loader: async ({ params: visit }) =>
      this.describeBill(
        (visit === 1 && this.isNew && this.record.productTiramoDetail) ||
          (await this.products.getTiramoInformation(this.loan)),
      ),
  });
  protected readonly statements = new Statements(() =>
    this.bill.hasValue() ? this.bill.value() : undefined,
  );

  protected readonly movements = resource({
    params: () => (this.bill.hasValue() ? this.bill.value() : undefined),
    loader: async ({ params: { rows: _, ...detail } }) => {
      const movements = await this.products.getActiveMovementsTiramo(detail);
      return movements.map(({ date, description, quantity }) => ({
        date,
        description,
        amount: formatAmount(quantity),
      }));
    },
  });

  protected readonly formatAmount = formatAmount;

  /** What the loan's own record says is not said again. */
  private describeBill(detail: TiramoDetail) {
    const { account, totalMonthPayment } = this.loan;
    const row = (label: string, value: string) => ({ label, shortLabel: label, value });
    return {
      ...detail,
      account,
      totalMonthPayment,
      rows: [
        row('Último día de pago', detail.lastDatePayment),
        row('Valor cuota', formatAmount(detail.quota)),
      ],
    };
  }
}
