import { inject, Service } from '@angular/core';
import { PdfService } from '@app/core/data/pdf-service';
import { TERMS_UNAVAILABLE_MODAL } from '@app/shared/modal/messages/cash-loan-messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';

/** Shows the terms that the bank publishes under one of `TermsCodes`. */
@Service()
export class TermsService {
  private readonly modals = inject(ModalService);
  private readonly pdf = inject(PdfService);

  open(code: string, unavailable: ModalOptions = TERMS_UNAVAILABLE_MODAL): void {
    this.pdf.openPdf(this.pdf.getPdf(code)).catch(() => this.modals.open(unavailable));
  }
}
