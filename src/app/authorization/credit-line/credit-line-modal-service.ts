import { inject, Service } from '@angular/core';
import { ModalService } from '@app/shared/modal/modal-service';

/** Opens the increase of the credit line that a campaign offers. */
@Service()
export class CreditLineModalService {
  private readonly modals = inject(ModalService);

  /** The new line and the current one, in soles, as the campaign names them. */
  async open({ line, creditLine }: { line: string; creditLine: string }): Promise<void> {
    const { GenericModalWidgetComponent } = await import('./generic-modal-widget-component');
    await this.modals.show(
      GenericModalWidgetComponent,
      'Incremento de línea',
      { increase: line, beforeLine: creditLine },
      { cssClass: 'campaing-modal-widget', backdropDismiss: false },
    );
  }
}
