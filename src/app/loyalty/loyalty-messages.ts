import { AppConstants } from '@app/core/constants/app-constants';
import type { ModalOptions } from '@app/shared/modal/modal-options';

export const POINTS_UNAVAILABLE_MODAL = {
  title: 'Atención',
  message: `Aún no se obtienen tus puntos disponibles, para mayor información, por favor contáctate al número ${AppConstants.CALL_CENTRE_NUMBER_TEXT} o acércate a cualquier agencia de Riraz Zelmar a nivel nacional.`,
  primaryButtonText: 'Volver',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const OUT_OF_STOCK_MODAL = {
  title: 'Lo sentimos',
  message: 'Producto no cuenta con stock disponible.',
  primaryButtonText: 'Aceptar',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const MARK_AS_USED_MODAL = {
  message:
    '<b>¿Utilizaste este código?</b><br>Al marcar como utilizado el código pasara automáticamente a la sección de canjes no disponibles.',
  primaryButtonText: 'Confirmar',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;
