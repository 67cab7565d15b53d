import { inject, Service } from '@angular/core';
import { ModalController } from '@ionic/angular';
import type { ModalOptions, ModalResultRole } from './modal-options';

interface ModalFrame {
  /** Style classes of the sheet. */
  cssClass?: string;
  /** Whether a tap beside the modal closes it. */
  backdropDismiss?: boolean;
  /** Lets the opening page close the modal: `abort()` does it. */
  signal?: AbortSignal;
}

/** Opens the generic modal. */
@Service()
export class ModalService {
  private readonly controller = inject(ModalController);

  /** Resolves when the modal has closed, with the button that closed it. */
  async open(
    options: ModalOptions,
    { cssClass = 'form-modal', backdropDismiss = true, signal }: ModalFrame = {},
  ): Promise<ModalResultRole> {
    const { GenericModal } = await import('./generic-modal');
    const modal = await this.controller.create({
      component: GenericModal,
      componentProps: { options },
      cssClass,
      backdropDismiss,
    });
    if (signal?.aborted) return undefined;
    signal?.addEventListener('abort', () => void modal.dismiss());
    await modal.present();
    return (await modal.onDidDismiss<ModalResultRole>()).data;
  }
}
