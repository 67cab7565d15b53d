import { inject, Service } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import { CashLoanConstants } from '@app/core/constants/cash-loan-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { OfferingService } from '@app/core/data/offering-service';
import { keepInSession } from '@app/core/session/session-keys';
import { SERVICE_ERROR_MODAL } from '@app/shared/modal/messages/cash-loan-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { KwantaService } from '../kwanta-service';
import { FeedbackComponent, type FeedbackOutcome, type SaveFeedback } from './feedback-component';

/** Asks customers why they don't take a loan. */
@Service()
export class LoanFeedbackService {
  private readonly kwanta = inject(KwantaService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly offering = inject(OfferingService);

  /** Whoever likes none of the ready-made offers, which end on that day. */
  async askAboutOffers(dateEnd: string): Promise<void> {
    await this.ask(
      ({ value, description }, detailInput) =>
        this.kwanta.FeedSave({ value, description, dateEnd, detailInput }),
      CashLoanConstants.FEEDBACK_COMMENT_MAX_LENGTH,
    );
  }

  /** Whoever gives up a simulation. The bank files the answer with the loan's registration. */
  async askAboutLoan(codeProduct: string): Promise<void> {
    const outcome = await this.ask(({ description }, detailInput) => {
      keepInSession(LoanOfferConstants.ORIGIN_LOAN_PWA, 'POPUP');
      return this.offering.startLoanRegister({
        codeProduct,
        originLoanPwa: 'POPUP',
        isFeedback: true,
        descriptionQuestions: description,
        detailInput,
      });
    });
    if (outcome === 'sent') await this.navigation.navigateForward(`/${HomeRoutes.CREDIT}`);
  }

  private async ask(save: SaveFeedback, maxLength = Infinity): Promise<FeedbackOutcome> {
    const outcome = await this.modals.show<FeedbackOutcome>(FeedbackComponent, 'Encuesta', {
      save,
      maxLength,
    });
    if (outcome === 'failed') void this.modals.open(SERVICE_ERROR_MODAL);
    return outcome;
  }
}
