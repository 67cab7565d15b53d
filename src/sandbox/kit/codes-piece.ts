/*
 * Draws one code as normal text, barcode and QR code through the same component, then a numeric
 * barcode with printed turned off, to compare the variants side by side.
 */
import { Component } from '@angular/core';
import { DrawnCodeComponent } from '@app/shared/drawn-code/drawn-code-component';

@Component({
  imports: [DrawnCodeComponent],
  template: `
    @for (type of ['normal', 'barcode', 'qrcode']; track type) {
      <div class="card"><app-drawn-code code="FAROL7K42" [type]="type" /></div>
    }
    <div class="card"><app-drawn-code code="7750384120569" type="barcode" [printed]="false" /></div>
  `,
  host: { class: 'kit-columns' },
  styles: `
    .card {
      display: grid;
      align-items: center;
    }
  `,
})
export class CodesPiece {}
