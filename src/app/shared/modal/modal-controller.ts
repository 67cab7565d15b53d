import { inject, Service } from '@angular/core';
// eslint-disable-next-line no-restricted-imports -- the one place
import { ModalController as IonicModalController, type ModalOptions, Platform } from '@ionic/angular';
import { modalEnter, modalLeave } from './modal-motion';

/** Ionic's own, loaded by the first page that needs it. */
@Service()
export class ModalController extends IonicModalController {
  private readonly platform = inject(Platform);

  override async create(options: ModalOptions): Promise<HTMLIonModalElement> {
    const modal = await super.create({ enterAnimation: modalEnter, leaveAnimation: modalLeave, ...options });
    // A modal that a phone's back button can't close would let it turn the page behind.
    modal.addEventListener('ionModalWillPresent', () => {
      const backButton = this.platform.backButton.subscribeWithPriority(99, () => undefined);
      void modal.onDidDismiss().then(() => backButton.unsubscribe());
    });
    return modal;
  }
}
