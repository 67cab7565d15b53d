import { Component } from '@angular/core';
import { toLoanReceipt } from '@app/payments/loans/voucher-payment-page';
import { toReceipt } from '@app/shared/receipt/receipt';
import { ReceiptComponent } from '@app/shared/receipt/receipt-component';
import { VoucherTemplates } from '@app/shared/receipt/voucher-templates';

@Component({
  imports: [ReceiptComponent],
  template: `
    <app-receipt [receipt]="done" />
    <app-receipt [receipt]="failed" />
    <app-receipt [receipt]="paid">
      <p>Puedes revisar tu cronograma de pagos para mayor detalle.</p>
    </app-receipt>
    @for (receipt of loanPayments; track $index) {
      <app-receipt [receipt]="receipt" />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-5);
    }
  `,
})
export class ReceiptPiece {
  protected readonly done = {
    sentence: ['Transferiste ', 'S/ 1,350.00', ' desde tu ', 'Ahorro Dalvero', ' a ', 'tu Cuenta Sueldo'],
    note: 'Enviamos el comprobante de transferencia a analucia@correo.example',
    rows: [
      { label: 'Cuenta de origen', value: '3109920481' },
      { label: 'Destino', value: 'Cuenta de tercero\nNº3104872956' },
      { label: 'Fecha', value: '14/5/2026' },
      { label: 'Solo en pantallas anchas', value: 'Plataforma Web', wideOnly: true },
    ],
    failed: false,
  };
  protected readonly failed = toReceipt(VoucherTemplates.INCOMPLETE_TRANSFER_VOUCHER());
  protected readonly paid = {
    sentence: ['Has realizado un pago a tu Tarjeta Zelmar por ', 'S/ 482.30'],
    note: '',
    rows: [{ label: 'Nº Transacción', value: '00458127' }],
    failed: false,
  };
  protected readonly loanPayments = (['CM', 'PA'] as const).map((productType) =>
    toLoanReceipt({
      product: 'Préstamo Personal',
      productType,
      amountDebt: 'S/ 504.61',
      email: 'an******@correo.example',
      date: '14/05/2026 10:32',
      transactionId: '00458127',
    }),
  );
}
