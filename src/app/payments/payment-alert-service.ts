import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { AuthService } from '@app/core/auth/auth-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { UNEXPECTED_ERROR_MODAL, WEB_TIME_EXPIRED_MODAL } from '@app/shared/modal/messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { type PaymentErrorModalContent, preparationRefusals } from './payment-errors';

/** Tells customers why they have not paid, and leads on from there. */
@Service()
export class PaymentAlertService {
  private readonly auth = inject(AuthService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly router = inject(Router);

  /** The bank, or the card's, has refused a payment. */
  async explainRefusal(content: PaymentErrorModalContent): Promise<void> {
    const { title, message, primaryButton, secondaryButton } = content;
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
    if (answer === AppConstants.MODAL_PRIMARY_PRESSED) await this.leaveFor(content.route);
    if (answer === AppConstants.MODAL_SECONDARY_PRESSED) await this.leaveFor(content.secondaryRoute);
  }

  /** The bank has refused to prepare the payment of a loan, or could not. */
  async explainFailure(code?: number | string, isDeadEnd = false): Promise<void> {
    const message = preparationRefusals[Number(code)] ?? UNEXPECTED_ERROR_MODAL;
    const page = this.router.url;
    await this.modals.open(message);
    if (!isDeadEnd && message !== WEB_TIME_EXPIRED_MODAL) return;
    // Whoever has gone elsewhere meanwhile is not called back.
    if (this.router.url === page) await this.leaveFor(HomeRoutes.PAYMENTS);
  }

  /**
   * Nobody comes back to the page of a payment that can't go on. A message that closed with the customer's session leads
   * nowhere: the login page is opening.
   */
  async leaveFor(route?: string): Promise<void> {
    if (route && this.auth.currentToken)
      await this.navigation.navigateRoot(`/${route}`, { replaceUrl: true });
  }
}
