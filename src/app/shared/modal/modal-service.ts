import { inject, Injector, Service, type Type } from '@angular/core';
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

/** Opens modals. */
@Service()
export class ModalService {
  private readonly injector = inject(Injector);
  private readonly queue = inject(MessageQueue);

  /**
   * Opens the generic modal. Resolves when it has closed, with the button that closed it. One message shows at a time:
   * the next waits for it. A countdown does not wait.
   */
  open(options: ModalOptions, frame?: ModalFrame): Promise<ModalResultRole> {
    const present = async () => {
      const { GenericModalComponent } = await import('./dialogs');
      const label = withoutTags(options.title || options.message);
      return this.show<ModalResultRole>(GenericModalComponent, label, { options }, frame);
    };
    return options.dynamicSource
      ? present()
      : this.queue.show(`${options.title} ${options.message}`, present);
  }

  /** Opens a modal of a feature's own. Resolves when it has closed, with what it was dismissed with. */
  async show<Result>(
    component: Type<unknown>,
    label: string,
    componentProps: Record<string, unknown>,
    { cssClass = 'form-modal', backdropDismiss = true, signal }: ModalFrame = {},
  ): Promise<Result | undefined> {
    const { ModalController } = await import('./dialogs');
    const modal = await this.injector.get(ModalController).create({
      component,
      componentProps,
      cssClass,
      backdropDismiss,
      htmlAttributes: { 'aria-label': label },
    });
    if (signal?.aborted) {
      modal.remove();
      return undefined;
    }
    signal?.addEventListener('abort', () => void modal.dismiss());
    await modal.present();
    return (await modal.onDidDismiss<Result>()).data;
  }
}

function withoutTags(html = ''): string {
  return html.replace(/<[^>]*>/g, ' ').trim();
}
