import type { ModalOptions } from '@app/shared/modal/modal-options';

/** Confirms that an adviser will call about a loan. Whoever shows it then opens the loans page. */
export function leadSuccessNotice(title: string, productName: string, mobileNumber = ''): ModalOptions {
  return {
    title,
    message: `<p>Un <b>asesor se comunicará contigo</b> pronto${mobileNumber && ` al número <b>${mobileNumber}</b>`} para ayudarte con la solicitud de tu ${productName}.</p><p>¡Gracias por formar parte de nuestra familia!</p>`,
    icon: 'i-check-purple',
    primaryButtonText: 'Cerrar',
  };
}
