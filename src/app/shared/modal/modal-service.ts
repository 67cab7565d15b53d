import { inject, Injector, Service } from '@angular/core';
import { MessageQueue } from './message-queue';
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
  private readonly injector = inject(Injector);
  private readonly queue = inject(MessageQueue);

  /**
   * Resolves when the modal has closed, with the button that closed it. One message shows at a time: the next waits for
   * it. A countdown does not wait.
   */
  open(options: ModalOptions, frame: ModalFrame = {}): Promise<ModalResultRole> {
    if (options.dynamicSource) return this.present(options, frame);
    return this.queue.show(`${options.title} ${options.message}`, () => this.present(options, frame));
  }

  private async present(
    options: ModalOptions,
    { cssClass = 'form-modal', backdropDismiss = true, signal }: ModalFrame,
  ): Promise<ModalResultRole> {
    const { GenericModalComponent, ModalController } = await import('./dialogs');
    const modal = await this.injector.get(ModalController).create({
      component: GenericModalComponent,
      componentProps: { options },
      cssClass,
      backdropDismiss,
      htmlAttributes: { 'aria-label': withoutTags(options.title || options.message) },
    });
    if (signal?.aborted) {
      modal.remove();
      return undefined;
    }
    signal?.addEventListener('abort', () => void modal.dismiss());
    await modal.present();
    return (await modal.onDidDismiss<ModalResultRole>()).data;
  }
}

function withoutTags(html = ''): string {
  return html.replace(/<[^>]*>/g, ' ').trim();
}
