import type { ModalOptions } from '@app/shared/modal/modal-options';

export const INSTALMENT_TOOLTIP: Readonly<ModalOptions> = {
  title: '',
  message: 'La cuota no incluye el seguro de desgravamen.',
};
