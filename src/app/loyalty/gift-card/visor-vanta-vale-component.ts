import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular';
import { PdfViewerComponent } from '@app/shared/pdf/pdf-viewer-component';

/** A partner's voucher, where the phone opens no document in a window of its own. */
@Component({
  selector: 'app-visor-vanta-vale',
  imports: [PdfViewerComponent],
  template: `
    <header>
      <h2 class="type-title">Vale de canje</h2>
      <button
        type="button"
        class="icon-button i-close"
        aria-label="Cerrar"
        (click)="sheet.dismiss()"
      ></button>
    </header>
    <app-pdf-viewer onePage name="Vale de canje" [base64String]="documentData()" />
  `,
  styleUrl: '../../shared/modal/titled-modal.scss',
  styles: `
    app-pdf-viewer {
      --pdf-height: 75vh;
    }
  `,
})
export class VisorVantaValeComponent {
  protected readonly sheet = inject(IonModalToken);

  /** The PDF in base64. */
  readonly documentData = input.required<string>();
}
