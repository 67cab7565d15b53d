import { Component, input } from '@angular/core';
import { CoveredDirective } from '@app/core/phone/covered-directive';
import { ModalTitleComponent } from '@app/shared/modal/modal-title-component';
import { PdfViewerComponent } from '@app/shared/pdf/pdf-viewer-component';

/** A partner's voucher, where the phone opens no document in a window of its own. */
@Component({
  selector: 'app-visor-vanta-vale',
  imports: [CoveredDirective, ModalTitleComponent, PdfViewerComponent],
  template: `
    <header modalTitle="Vale de canje"></header>
    <app-pdf-viewer appCovered onePage name="Vale de canje" [base64String]="documentData()" />
  `,
  styleUrl: '../../shared/modal/titled-modal.scss',
  styles: `
    app-pdf-viewer {
      --pdf-height: 75vh;
    }
  `,
})
export class VisorVantaValeComponent {
  /** The PDF in base64. */
  readonly documentData = input.required<string>();
}
