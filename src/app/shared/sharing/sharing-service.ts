import { inject, Service } from '@angular/core';
import { ToastController } from '@ionic/angular';
import { isNative } from '@app/core/phone/platform';
import { savePicture, share } from '@app/core/phone/sharing';
import { AlertService } from '@app/shared/alert/alert-service';

/** Hands receipts and codes over to the customer, and says how that went. */
@Service()
export class SharingService {
  private readonly alerts = inject(AlertService);
  private readonly toasts = inject(ToastController);

  /** Opens the phone's share sheet with a text or a picture. A browser copies the text. */
  async shareData({ text, picture }: { text?: string; picture?: Promise<string> }): Promise<void> {
    try {
      if (isNative()) return await share({ text, picture: await picture });
      await navigator.clipboard.writeText(text ?? '');
      const toast = await this.toasts.create({
        message: 'Tus datos han sido copiados al portapapeles.',
        duration: 2500,
      });
      await toast.present();
    } catch {
      await this.alerts.simpleMessageError('Error', 'Ocurrió un error al momento de compartir los datos.');
    }
  }

  /** Saves a receipt, given as the data address of a picture. */
  async downloadVoucher(picture: Promise<string>): Promise<void> {
    try {
      await savePicture(await picture);
    } catch {
      await this.alerts.simpleMessageError('Error', 'No se pudo guardar la constancia en tu dispositivo.');
      return;
    }
    // A browser shows its downloads itself.
    if (!isNative()) return;
    await this.alerts.simpleMessageError('Éxito', 'La constancia se guardó en tu dispositivo.', 'Entendido');
  }
}
