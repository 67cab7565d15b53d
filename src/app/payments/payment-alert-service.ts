import { inject, Service } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { AppConstants } from '@app/core/constants/app-constants';
import { ModalService } from '@app/shared/modal/modal-service';
import { PaymentErrorCodes } from './payment-errors';

/** Tells customers why they have not paid, and leads on from there. */
@Service()
export class PaymentAlertService {
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);

  /** The bank, or the card's, has refused a payment. `fallback` is for codes that nobody explains. */
  async explainRefusal(code: number | string, fallback: string): Promise<void> {
    const content = PaymentErrorCodes[Number(code)];
    const { title = '', message = fallback, primaryButton = 'Aceptar', secondaryButton } = content ?? {};
    const answer = await this.modals.open(
      {
        title,
        message,
        icon: 'i-alert-purple',
        primaryButtonText: primaryButton,
        secondaryButtonText: secondaryButton,
      },
      { backdropDismiss: false },
    );
    if (answer === AppConstants.MODAL_PRIMARY_PRESSED) await this.leaveFor(content?.route);
    if (answer === AppConstants.MODAL_SECONDARY_PRESSED) await this.leaveFor(content?.secondaryRoute);
  }

  /** Nobody comes back to the page of a payment that can't go on. */
  async leaveFor(route?: string): Promise<void> {
    if (route) await this.navigation.navigateRoot(`/${route}`, { replaceUrl: true });
  }
}
