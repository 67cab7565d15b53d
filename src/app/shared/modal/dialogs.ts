/** What only a page that speaks up needs. Kept apart, so that the login page opens without it. */
export { AlertComponent } from '@app/shared/alert/alert-component';
export { GenericModalComponent } from './generic-modal-component';
export { ModalController } from './modal-controller';
