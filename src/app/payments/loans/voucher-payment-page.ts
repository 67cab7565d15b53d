import { Component, inject } from '@angular/core';
import { PaymentsAnalyticsTags } from '@app/core/analytics/events/payment-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { navigationState } from '@app/core/utils/navigation-state';
import type { Receipt } from '@app/shared/receipt/receipt';
import { ReceiptFrameComponent } from '@app/shared/receipt/receipt-frame-component';
import type { LoanPaymentVoucherState } from './loan-payment-voucher-state';

const paidAhead = {
  AC: 'Realizaste un adelanto de cuotas de tu ',
  PT: 'Realizaste el pago total de tu ',
  PA: 'Realizaste un pago anticipado de tu ',
};

const { VOUCHER_PAGE, VOUCHER_CLICK } = PaymentsAnalyticsTags.PRESTAMO;

/** The receipt of a loan's payment from a savings account. */
@Component({
  selector: 'app-voucher-payment',
  imports: [ReceiptFrameComponent],
  template: `
    <app-receipt-frame
      leftForGood
      [exportable]="false"
      [receipt]="receipt"
      (left)="report($event.title.toLowerCase())"
    >
      <p class="notice i-info-purple">
        El pago puede verse reflejado en tu cuenta hasta 72hrs hábiles después.
      </p>
    </app-receipt-frame>
  `,
})
export class VoucherPaymentPage {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly voucher = navigationState<LoanPaymentVoucherState>()!;

  protected readonly receipt = toLoanReceipt(this.voucher);

  constructor() {
    const { product: type } = this.voucher;
    void this.analytics.pushEntry(VOUCHER_PAGE, { type, pay_selection: 'cuenta ahorro' });
  }

  protected report(product: string): void {
    void this.analytics.pushEntry(VOUCHER_CLICK, { product, type: this.voucher.product });
  }
}

export function toLoanReceipt(voucher: LoanPaymentVoucherState): Receipt {
  const { product, productType = 'CM', amountDebt, feePaid, email, date, transactionId } = voucher;
  return {
    mobileTitle: 'Pago exitoso',
    title: '<strong>¡Todo listo!</strong> El pago fue exitoso',
    sentence:
      productType === 'CM'
        ? ['Realizaste el pago de ', product, ' por ', amountDebt]
        : [paidAhead[productType], product],
    note: email && `Enviamos el comprobante a ${email}.`,
    rows: [
      { label: 'Monto pagado', value: amountDebt },
      ...(feePaid ? [{ label: 'Cuotas pagadas', value: feePaid }] : []),
      { label: 'Nº transacción', value: transactionId },
      { label: 'Fecha', value: date },
    ],
    failed: false,
    shared: false,
    buttons: [
      { title: 'Volver al inicio', route: RouteConstants.HOME, customState: {} },
      { title: 'Volver a pagos', route: HomeRoutes.PAYMENTS, customState: {} },
    ],
  };
}
