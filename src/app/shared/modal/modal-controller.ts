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
    // A phone's back button is the modal's Escape, and never turns the page behind a modal that stays open.
    modal.addEventListener('ionModalWillPresent', () => {
      const backButton = this.platform.backButton.subscribeWithPriority(101, () => {
        modal.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
      });
      void modal.onDidDismiss().then(() => backButton.unsubscribe());
    });
    return modal;
  }
}
