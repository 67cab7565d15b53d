import { inject, Service } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import type { LoanLeadRequest } from '@app/core/data/loan-lead-service';
import type { LoanOffer } from '@app/core/data/loan-offer';
import type { ReengagementDetail } from '@app/core/data/simulator-service';
import {
  DISBURSEMENT_CLOSED_MODAL,
  KWANTA_DISBURSEMENT_CLOSED_MODAL,
  LEAD_NOT_REGISTERED_MODAL,
  TIRAMO_DISBURSEMENT_CLOSED_MODAL,
  TIRAMO_RENEWAL_DISBURSEMENT_CLOSED_MODAL,
} from '@app/shared/modal/messages/cash-loan-messages';
import { LOAN_HELP_LEAD_BODY } from '@app/shared/modal/messages/credit-messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';

const { KWANTA_CODE, KWANTA_NAME, LEAD_EXECUTION_CODE, TIRAMO_CODE, TIRAMO_RENEWAL_CODE } =
  LoanOfferConstants;

/** What the simulators take along. */
export interface LoanOfferNavState {
  offeringData: LoanOffer;
  isKwantaPromotional: boolean;
  /** The debt that a renewal pays off. */
  reengagement?: ReengagementDetail;
}

const closedModals: Partial<Record<string, ModalOptions>> = {
  [KWANTA_CODE]: KWANTA_DISBURSEMENT_CLOSED_MODAL,
  [TIRAMO_CODE]: TIRAMO_DISBURSEMENT_CLOSED_MODAL,
  [TIRAMO_RENEWAL_CODE]: TIRAMO_RENEWAL_DISBURSEMENT_CLOSED_MODAL,
};

/** Where a pre-approved offer leads, wherever the customer meets it. Each place has its own order of these steps. */
@Service()
export class LoanOfferFlowService {
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);

  /** Shows the message that the bank has put in the offer's way. Answers whether there is one. */
  delayValidation({ isPopUpsDynamic, messagePopUpsDynamic }: LoanOffer): boolean {
    if (isPopUpsDynamic) {
      const message = { ...DISBURSEMENT_CLOSED_MODAL, message: messagePopUpsDynamic };
      void this.modals.open(message, { cssClass: 'form-modal small' });
    }
    return isPopUpsDynamic;
  }

  /** Tells from which hour on the loan is paid out again. */
  showOfferInactiveModal(codeProduct: string): void {
    void this.modals.open(closedModals[codeProduct] ?? DISBURSEMENT_CLOSED_MODAL);
  }

  /** Offers the call of an adviser in place of a loan that can't be taken online. */
  async showEndToEndOffModal(codeProduct: string): Promise<void> {
    const executionCode = sessionStorage.getItem(LEAD_EXECUTION_CODE);
    if (!executionCode) {
      await this.modals.open(LEAD_NOT_REGISTERED_MODAL);
      return;
    }
    const { LeadGenericModalComponent } = await import('./lead-generic-modal-component');
    const loanLeadData: LoanLeadRequest = { codeProduct, executionCode, callCenterReason: '' };
    await this.modals.show(LeadGenericModalComponent, LOAN_HELP_LEAD_BODY.title, {
      leadModalBody: LOAN_HELP_LEAD_BODY,
      loanLeadData,
    });
  }

  /** Details of the offer, where the customer may ask for a call. */
  async showTiramoModal(offer: LoanOffer, product = 'Tiramo', tcaLabel = 'TCEA'): Promise<void> {
    const { OfferingModalComponent } = await import('./offering-modal-component');
    const title = `Detalles de tu ${product}`;
    await this.modals.show(OfferingModalComponent, title, { title, offer, tcaLabel });
  }

  openSimulator(offeringData: LoanOffer, reengagement?: ReengagementDetail): void {
    const route = offeringData.nameProduct === KWANTA_NAME ? HomeRoutes.KWANTA_AUTO : HomeRoutes.TIRAMO;
    const state: LoanOfferNavState = { offeringData, isKwantaPromotional: false, reengagement };
    void this.navigation.navigateForward(`/${route}`, { state });
  }
}
