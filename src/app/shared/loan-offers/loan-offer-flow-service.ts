import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import type { LoanLeadRequest } from '@app/core/data/loan-lead-service';
import type { LoanOffer } from '@app/core/data/loan-offer';
import type { ReengagementDetail } from '@app/core/data/simulator-service';
import { findUserId } from '@app/core/session/session-values';
import {
  DISBURSEMENT_CLOSED_MODAL,
  KWANTA_DISBURSEMENT_CLOSED_MODAL,
  LEAD_NOT_REGISTERED_MODAL,
  SERVICE_ERROR_MODAL,
  TIRAMO_DISBURSEMENT_CLOSED_MODAL,
  TIRAMO_RENEWAL_DISBURSEMENT_CLOSED_MODAL,
} from '@app/shared/modal/messages/cash-loan-messages';
import { LOAN_HELP_LEAD_BODY } from '@app/shared/modal/messages/credit-messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';
import { LeadGenericModalComponent } from './lead-generic-modal-component';
import { OfferingModalComponent } from './offering-modal-component';

const { KWANTA_CODE, KWANTA_NAME, LEAD_EXECUTION_CODE, TIRAMO_CODE, TIRAMO_NAME, TIRAMO_RENEWAL_CODE } =
  LoanOfferConstants;

/** How the log names the customer's way into each loan. */
const steps: Partial<Record<string, { online: string; byAdviser: string }>> = {
  [TIRAMO_CODE]: { online: 'tiramo automatico', byAdviser: 'tiramo modal' },
  [KWANTA_CODE]: { online: 'kwanta automatico', byAdviser: 'kwanta semi automatico' },
  [TIRAMO_RENEWAL_CODE]: { online: 'tiramo reenganche modal', byAdviser: 'tiramo reenganche modal' },
};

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
  private readonly cloud = inject(FirebaseService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly router = inject(Router);

  /** For a tap that first tells the bank of the offer: the code of the loan's page comes beside that call. */
  fetchPage(offer: LoanOffer): void {
    const area = this.router.routerState.snapshot.root.firstChild?.firstChild;
    const page = area?.routeConfig?.children?.find(({ path }) => `home/${path}` === loanRoute(offer));
    // Whatever fails is fetched again with the page.
    Promise.resolve(page?.loadComponent?.()).catch(() => undefined);
  }

  /** Shows the message that the bank has put in the offer's way. Answers whether there is one. */
  delayValidation({ isPopUpsDynamic, messagePopUpsDynamic }: LoanOffer): boolean {
    if (isPopUpsDynamic) {
      const message = { ...DISBURSEMENT_CLOSED_MODAL, message: messagePopUpsDynamic };
      void this.modals.open(message, { cssClass: 'form-modal small' });
    }
    return isPopUpsDynamic;
  }

  /** Tells from which hour on the loan is paid out again. */
  async showOfferInactiveModal(codeProduct: string): Promise<void> {
    await this.modals.open(closedModals[codeProduct] ?? DISBURSEMENT_CLOSED_MODAL);
  }

  /** Shows what keeps the customer from taking the loan online now. Answers whether there is anything. */
  holdUp(offer: LoanOffer): boolean {
    const { codeProduct, endToEnd, offerInactive } = offer;
    if (this.delayValidation(offer)) return true;
    if (!endToEnd) void this.showEndToEndOffModal(codeProduct);
    else if (offerInactive) void this.showOfferInactiveModal(codeProduct);
    return !endToEnd || offerInactive;
  }

  /** Offers the call of an adviser in place of a loan that can't be taken online. */
  async showEndToEndOffModal(codeProduct: string): Promise<void> {
    const executionCode = sessionStorage.getItem(LEAD_EXECUTION_CODE);
    if (!executionCode) {
      await this.modals.open(LEAD_NOT_REGISTERED_MODAL);
      return;
    }
    const loanLeadData: LoanLeadRequest = { codeProduct, executionCode, callCenterReason: '' };
    await this.modals.show(LeadGenericModalComponent, LOAN_HELP_LEAD_BODY.title, {
      leadModalBody: LOAN_HELP_LEAD_BODY,
      loanLeadData,
    });
  }

  /** Details of the offer, where the customer may ask for a call. */
  async showTiramoModal(offer: LoanOffer, product: string, tcaLabel: string): Promise<void> {
    const title = `Detalles de tu ${product}`;
    await this.modals.show(OfferingModalComponent, title, { title, offer, tcaLabel });
  }

  /** The loan itself. An asterisk after the cost's name points to the legal note. */
  openLoan(offer: LoanOffer, tcaLabel: 'TCEA' | 'TCEA*' = 'TCEA'): void {
    const route = loanRoute(offer);
    if (!route) void this.showTiramoModal(offer, 'Tiramo', tcaLabel);
    else if (route === HomeRoutes.TIRAMO || route === HomeRoutes.KWANTA_AUTO)
      this.openSimulator(route, offer);
    else this.open(route, offer);
  }

  /** The one loan that the offer promotes, ready to be taken. */
  openPromotionalKwanta(offeringData: LoanOffer): void {
    const state: LoanOfferNavState = { offeringData, isKwantaPromotional: true };
    this.open(HomeRoutes.KWANTA_AUTO, state);
  }

  /** The debt that a renewal pays off, or the offer alone where it can't be taken online. */
  async showRenewal(offer: LoanOffer, tcaLabel: 'TCEA' | 'TCEA*'): Promise<void> {
    if (!offer.tiramoReengagementLoan?.reengagementEnabled || offer.originLoan !== '2') {
      await this.showTiramoModal(offer, 'Renovación de Tiramo', tcaLabel);
      return;
    }
    const title = 'Detalle actual del Tiramo';
    const loaded = await import('./reengagement-detail-component').catch(() => undefined);
    if (loaded) await this.modals.show(loaded.ReengagementDetailComponent, title, { title, offer });
    else await this.modals.open(SERVICE_ERROR_MODAL);
  }

  openRenewal(offer: LoanOffer, debt: ReengagementDetail): void {
    this.openSimulator(HomeRoutes.TIRAMO, offer, debt);
  }

  /** Notes how the customer goes into this loan. */
  registerOffer({ codeProduct, loansV1 }: LoanOffer, origen: string): void {
    const step = steps[codeProduct]?.[loansV1 ? 'byAdviser' : 'online'];
    if (step) this.registerStep(step, origen);
  }

  /** Notes in the cloud which way the customer took, and from where. Nobody waits for it. */
  registerStep(step: string, origen: string): void {
    const dniSearchFormat = findUserId();
    if (dniSearchFormat) void this.cloud.registerStepTiramoKwanta(step, { origen, dniSearchFormat });
  }

  private openSimulator(route: string, offeringData: LoanOffer, reengagement?: ReengagementDetail): void {
    const state: LoanOfferNavState = { offeringData, isKwantaPromotional: false, reengagement };
    this.open(route, state);
  }

  private open(route: string, state: object): void {
    void this.navigation.navigateForward(`/${route}`, { state });
  }
}

/** The page on which the customer takes the loan. A Tiramo that an adviser handles has none. */
export function loanRoute({ loansV1, nameProduct }: LoanOffer): string | null {
  if (nameProduct === TIRAMO_NAME) return loansV1 ? null : HomeRoutes.TIRAMO;
  if (nameProduct === KWANTA_NAME) return loansV1 ? HomeRoutes.KWANTA : HomeRoutes.KWANTA_AUTO;
  return HomeRoutes.CREDIT;
}
