import { Service } from '@angular/core';
// eslint-disable-next-line no-restricted-imports -- the one place
import { ModalController as IonicModalController, type ModalOptions } from '@ionic/angular';
import { modalEnter, modalLeave } from './modal-motion';

/** Ionic's own, loaded by the first page that needs it. */
@Service()
export class ModalController extends IonicModalController {
  override create(options: ModalOptions): Promise<HTMLIonModalElement> {
    return super.create({ enterAnimation: modalEnter, leaveAnimation: modalLeave, ...options });
  }
}
