import { inject, Service } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { HomeLoanEvents } from '@app/core/analytics/events/home-loan-events';
import { LoanAnalyticsEvents, type LoanEventParams } from '@app/core/analytics/events/loan-analytics-events';
import { AuthService } from '@app/core/auth/auth-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import type { LoanOffer } from '@app/core/data/loan-offer';
import { isWideScreen } from '@app/core/utils/screen-width';
import { LoanOfferFlowService } from '@app/shared/loan-offers/loan-offer-flow-service';
import {
  DISBURSEMENT_FAILED_MOBILE_MODAL,
  DISBURSEMENT_FAILED_WEB_MODAL,
  LEAVE_DISBURSEMENT_CONFIRM_MODAL,
} from '@app/shared/modal/messages/cash-loan-messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';
import { cashLoans, productOf, type SettledLoan } from './cash-loan';
import { LoanEventsService } from './loan-events-service';

const {
  HOME_LOANS_CANCELAR_MODAL_CANCELAR,
  HOME_LOANS_CANCELAR_MODAL_LOAD,
  HOME_LOANS_CANCELAR_MODAL_SALIR,
} = HomeLoanEvents;

/** Fields of a failure that may leave the app. What else the bank writes there is about the customer. */
const REPORTED = ['status', 'error', 'code', 'message'];

/** For analytics. `cause` is the call that failed, as a page or its resource hears of it, or the bank's answer. */
export function describeFailure(cause: unknown): string {
  return JSON.stringify((cause as Error | null)?.cause ?? cause, REPORTED, 2);
}

/** The ways out of a cash loan that is not taken. All of them end on the loans page. */
@Service()
export class LoanExitService {
  private readonly auth = inject(AuthService);
  private readonly events = inject(LoanEventsService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly offers = inject(LoanOfferFlowService);

  async confirmLeaving(loan: SettledLoan): Promise<void> {
    // These events name the insurance of the debt alone.
    const reported = { ...loan, chkLifeInsurance: undefined };
    const report = (event: LoanEventParams) =>
      this.events.report(LoanAnalyticsEvents.POP_UP_EVENT, reported, event);
    report(HOME_LOANS_CANCELAR_MODAL_LOAD);
    const answer = await this.modals.open(LEAVE_DISBURSEMENT_CONFIRM_MODAL);
    const isLeaving = answer === AppConstants.MODAL_PRIMARY_PRESSED;
    report(isLeaving ? HOME_LOANS_CANCELAR_MODAL_SALIR : HOME_LOANS_CANCELAR_MODAL_CANCELAR);
    if (isLeaving) await this.leave();
  }

  /** Says that the loan can't be taken now, and whom to call. */
  async tellFailure(offer: LoanOffer, cause: unknown): Promise<void> {
    const modal = isWideScreen() ? DISBURSEMENT_FAILED_WEB_MODAL : DISBURSEMENT_FAILED_MOBILE_MODAL;
    await this.modals.open({
      ...modal,
      message: `${modal.message}${cashLoans[productOf(offer)].title}.`,
      dataString: describeFailure(cause),
    });
    await this.leave();
  }

  /** For what the bank has words of its own for. */
  async tellRefusal(refusal: ModalOptions): Promise<void> {
    await this.modals.open(refusal);
    await this.leave();
  }

  /** Tells from which hour on the loan is paid out again. */
  async tellClosed({ codeProduct }: LoanOffer): Promise<void> {
    await this.offers.showOfferInactiveModal(codeProduct);
    await this.leave();
  }

  async leave(): Promise<void> {
    // A message also closes because the session has ended.
    if (this.auth.currentToken)
      await this.navigation.navigateRoot(`/${HomeRoutes.CREDIT}`, { replaceUrl: true });
  }
}
