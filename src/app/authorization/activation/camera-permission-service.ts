import { inject, Service } from '@angular/core';
import { AppConstants } from '@app/core/constants/app-constants';
import { openPermissionSettings, requestCamera } from '@app/core/phone/permissions';
import { ModalService } from '@app/shared/modal/modal-service';

/** Gets the camera for the identity check, and explains to the customer why it is needed. */
@Service()
export class CameraPermissionService {
  private readonly modals = inject(ModalService);

  /** False when the camera may not be used: the customer gave up, or was sent to the phone's settings. */
  async askForCameraPermission(): Promise<boolean> {
    for (;;) {
      const permission = await requestCamera();
      if (permission === 'granted') return true;
      const isFinal = permission === 'denied';
      const understood = await this.explain(
        isFinal
          ? 'Dírigete a configuración y activa la cámara para Riraz Zelmar.'
          : 'Activa la cámara para la app Riraz Zelmar',
        permission === 'prompt' ? 'i-alert-purple' : 'i-camera',
      );
      if (!understood) return false;
      if (isFinal) {
        await openPermissionSettings();
        return false;
      }
    }
  }

  private async explain(message: string, icon: string): Promise<boolean> {
    const role = await this.modals.open(
      {
        icon,
        title: '<b>Necesitamos usar la cámara</b>',
        message,
        primaryButtonText: 'Entendido!',
        showCloseButton: false,
      },
      { backdropDismiss: false },
    );
    return role === AppConstants.MODAL_PRIMARY_PRESSED;
  }
}
