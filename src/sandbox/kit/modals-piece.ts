import { Component, inject, signal } from '@angular/core';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';
import * as ModalMessages from '@app/shared/modal/messages';
import { leadSuccessNotice } from '@app/shared/notices/lead-success-notice';
import { noDebtNotice } from '@app/shared/notices/no-debt-notice';
import { PEP_INFORMATION } from '@app/savings-opening/declaration/pep-information';

@Component({
  template: `
    <div class="kit-row">
      @for (modal of modals; track $index) {
        <button
          class="brand-button secondary"
          [innerHTML]="modal.title || modal.message"
          (click)="open(modal)"
        ></button>
      }
    </div>
    <p>Cerrado con: {{ result() }}</p>
  `,
})
export class ModalsPiece {
  private readonly modalService = inject(ModalService);

  protected readonly modals: ModalOptions[] = [
    { ...ModalMessages.SESSION_EXPIRING_MODAL, message: ModalMessages.SESSION_EXPIRING_MODAL.message(48) },
    ModalMessages.SERVICE_ERROR_MODAL,
    ModalMessages.SESSION_CLOSED_ELSEWHERE_MODAL,
    ModalMessages.TRANSFER_CHECK_BALANCE_ERROR_MODAL,
    { message: 'Solo un mensaje', primaryButtonText: 'Aceptar' },
    noDebtNotice({ productType: 'TC' }),
    ModalMessages.ADITIONAL_TERMS_MODAL,
    leadSuccessNotice('¡Listo!', 'Kwanta', '******482'),
    PEP_INFORMATION,
    { ...ModalMessages.TCEA_INFO, icon: '' },
  ];
  protected readonly result = signal('');

  protected async open(modal: ModalOptions): Promise<void> {
    const backdropDismiss = modal.showCloseButton ?? true;
    this.result.set(String(await this.modalService.open(modal, { backdropDismiss })));
  }
}
