import { Component } from '@angular/core';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { navigationState } from '@app/core/utils/navigation-state';
import { TCEA_TOOLTIP, TEA_TOOLTIP, TEM_TOOLTIP } from '@app/shared/modal/messages/credit-messages';
import { formatAmount } from '@app/shared/money/format-amount';
import { TruncateDecimalsPipe } from '@app/shared/money/truncate-decimals-pipe';
import type { Receipt } from '@app/shared/receipt/receipt';
import { ReceiptFrameComponent } from '@app/shared/receipt/receipt-frame-component';
import { INSTALMENT_TOOLTIP } from './instalment-tooltip';
import type { ReschedulingReceipt } from './rescheduling-service';

/** Confirms that a card's debt is paid in instalments from now on. */
@Component({
  selector: 'app-rescheduling-voucher',
  imports: [ReceiptFrameComponent],
  template: '<app-receipt-frame leftForGood [exportable]="false" [receipt]="receipt" />',
})
export class ReschedulingVoucherPage {
  protected readonly receipt = arrangeReceipt(navigationState<ReschedulingReceipt>()!);
}

function arrangeReceipt(voucher: ReschedulingReceipt): Receipt {
  const debt = formatAmount(voucher.debtAmount);
  const rate = (value?: number) => `${new TruncateDecimalsPipe().transform(value)}%`;
  return {
    mobileTitle: 'Reprogramación exitosa',
    title: '¡Todo listo! Reprogramación exitosa',
    sentence: ['Has realizado la reprogramación de la deuda de tu Tarjeta Zelmar por', debt],
    note: voucher.email && 'Hemos enviado la constancia con el detalle de tu cuenta a ',
    noteEnd: voucher.email,
    rows: [
      { label: 'Monto total reprogramado', value: debt },
      { label: 'Cuotas (meses)', value: `${voucher.numberOfQuotas} meses` },
      { label: 'TEM (%)', value: rate(voucher.tem), explanation: TEM_TOOLTIP.message },
      { label: 'TEA (%)', value: rate(voucher.tea), explanation: TEA_TOOLTIP.message },
      { label: 'TCEA (%)', value: rate(voucher.tcea), explanation: TCEA_TOOLTIP.message },
      { label: 'Primera fecha de pago', value: voucher.firstPaymentDate },
      { label: 'Intereses a pagar', value: formatAmount(voucher.interestToPay) },
      {
        label: 'Monto de cuota:',
        value: formatAmount(voucher.quotaAmount),
        explanation: INSTALMENT_TOOLTIP.message,
        remark: 'No está considerado el seguro de desgravamen en la reprogramación de la deuda.',
      },
      { label: 'Fecha', value: voucher.transactionDate },
    ],
    failed: false,
    shared: false,
    buttons: [
      { title: 'Volver al Inicio', route: RouteConstants.HOME, customState: {} },
      {
        title: 'Ver tus movimientos',
        route: HomeRoutes.CREDIT_CARD_DETAILS,
        customState: { card: voucher.card },
      },
    ],
  };
}
