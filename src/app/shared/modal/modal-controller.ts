import { Service } from '@angular/core';
// eslint-disable-next-line no-restricted-imports -- the one place
import { ModalController as IonicModalController } from '@ionic/angular';

/** Ionic's own, loaded by the first page that needs it. */
@Service()
export class ModalController extends IonicModalController {}
