import { Component } from '@angular/core';
import { CardDetailsBoxComponent } from '@app/products/card-details-box-component';
import { CopyButtonComponent } from '@app/shared/copy/copy-button-component';
import type { Movement } from '@app/shared/movements/movement';
import { DescriptionTableComponent } from '@app/shared/movements/description-table-component';
import { PdfViewerComponent } from '@app/shared/pdf/pdf-viewer-component';
import { RetryComponent } from '@app/shared/retry/retry-component';

@Component({
  imports: [
    CardDetailsBoxComponent,
    CopyButtonComponent,
    DescriptionTableComponent,
    PdfViewerComponent,
    RetryComponent,
  ],
  template: `
    <div class="kit-columns">
      <app-description-table emptyMessage="" [movements]="movements" />
      <div>
        <app-card-details-box [bill]="bill" />
        <app-copy-button textToCopy="3104872956" />
        <app-retry what="tus movimientos" />
        <app-description-table emptyMessage="Aún no tienes movimientos en tu tarjeta" [movements]="[]" />
      </div>
      <app-pdf-viewer name="Estado de cuenta" [base64String]="document" />
    </div>
  `,
})
export class MovementsPiece {
  protected readonly movements: Movement[] = [
    {
      date: '22/12/2026',
      description: 'TIENDAS ZELMAR',
      amount: '-S/ 660.00',
      direction: 'out',
      inProcess: true,
    },
    {
      date: '15/12/2026',
      description: 'ELECTRO QUENDARA',
      amount: '-S/ 990.00',
      direction: 'out',
      additional: true,
    },
    { date: '27/11/2026', description: 'PAGO DE TARJETA', amount: 'S/ 403.30', direction: 'in' },
    {
      date: '02/11/2026',
      description: 'ALQUILER',
      amount: '-S/ 1,200.00',
      direction: 'out',
      receipt: { amount: 'S/ 1,200.00', textToCopy: '3104872956\nALQUILER\n1200\n02/11/2026' },
    },
    { date: '01/11/2026', description: 'CUOTA 9', amount: 'S/ 410.20' },
  ];
  protected readonly bill = {
    productType: 'TC',
    totalDebt: 0,
    totalMonthPayment: 482.3,
    lastDatePayment: '01/01/2027',
    numberDaysLeft: 9,
    rows: [
      { label: 'Último día de pago', shortLabel: 'Vencimiento', value: '01/01/2027' },
      { label: 'Pago total mes', shortLabel: 'Total mes', value: 'S/ 482.30' },
      { label: 'Pago mínimo mes', shortLabel: 'Mínimo mes', value: 'S/ 48.23' },
    ],
  };
  protected readonly document = btoa(
    '%PDF-1.4\n1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj 2 0 obj<</Type/Pages/Kids[3 0 R]/Count 1>>endobj ' +
      '3 0 obj<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]>>endobj trailer<</Root 1 0 R>>',
  );
}
