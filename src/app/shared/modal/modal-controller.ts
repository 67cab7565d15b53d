import { inject, Service } from '@angular/core';
// eslint-disable-next-line no-restricted-imports -- the one place
import { ModalController as IonicModalController, type ModalOptions, Platform } from '@ionic/angular';
import { modalEnter, modalLeave } from './modal-motion';

/** As long as the second tap of an impatient thumb may take. */
const DOUBLE_TAP_MS = 500;

/** Ionic's own, loaded by the first page that needs it. */
@Service()
export class ModalController extends IonicModalController {
  private readonly platform = inject(Platform);

  override async create(options: ModalOptions): Promise<HTMLIonModalElement> {
    const modal = await super.create({ enterAnimation: modalEnter, leaveAnimation: modalLeave, ...options });
    // The second tap was meant for the page: it must not close what the first one has opened, least of all unread.
    let opened = 0;
    modal.addEventListener('ionModalWillPresent', () => (opened = performance.now()));
    modal.addEventListener(
      'click',
      (event) => {
        const isBeside = (event.composedPath()[0] as Element).matches('ion-backdrop');
        if (isBeside && event.timeStamp - opened < DOUBLE_TAP_MS) event.stopPropagation();
      },
      { capture: true },
    );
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
