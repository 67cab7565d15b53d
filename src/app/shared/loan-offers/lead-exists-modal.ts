import type { ModalOptions } from '@app/shared/modal/modal-options';

/** Thanks a customer who has asked for a call about this product before. */
export function leadExistsModal(productName: string): ModalOptions {
  return {
    title: '¡Gracias!',
    icon: '',
    message: `Ya tienes un <b>${productName}</b> ingresado, nos contactaremos contigo para completar la solicitud.`,
    primaryButtonText: 'Cerrar',
  };
}
