import { inject, Service } from '@angular/core';
import { SERVICE_ERROR_MODAL } from '@app/shared/modal/messages';
import { ModalService } from '@app/shared/modal/modal-service';

/** Opens the increase of the credit line that a campaign offers. */
@Service()
export class CreditLineModalService {
  private readonly modals = inject(ModalService);

  /** The new line and the current one, in soles, as the campaign names them. */
  async open({ line, creditLine }: { line: string; creditLine: string }): Promise<void> {
    const loaded = await import('./generic-modal-widget-component').catch(() => undefined);
    if (!loaded) {
      await this.modals.open(SERVICE_ERROR_MODAL);
      return;
    }
    await this.modals.show(
      loaded.GenericModalWidgetComponent,
      'Incremento de línea',
      { increase: line, beforeLine: creditLine },
      { cssClass: 'campaing-modal-widget', backdropDismiss: false },
    );
  }
}
