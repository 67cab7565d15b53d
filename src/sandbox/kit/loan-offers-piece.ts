/*
 * Opens the loan dialogs and pages of the app outside their usual flow. The offers of a signed-in
 * user fill a list with two buttons per offer, one for the details and one for the call request;
 * both start the loan through OfferingService before they show a modal. The lower buttons need no
 * offer and work with fixed inputs, so they are there even when the list is empty.
 */
import { Component, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { AuthService } from '@app/core/auth/auth-service';
import { AccountCodes } from '@app/core/constants/account-codes';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import type { LoanOffer } from '@app/core/data/loan-offer';
import { OfferingService } from '@app/core/data/offering-service';
import { RuoffersService } from '@app/core/data/ruoffers-service';
import { UserService } from '@app/core/data/user-service';
import { AlternativeDisbursementComponent } from '@app/credit/cash-loans/destination/alternative-disbursement-component';
import { BenefitsOpenAccountComponent } from '@app/credit/cash-loans/destination/benefits-open-account-component';
import { TiramoT24ModalComponent } from '@app/credit/cash-loans/tiramo/tiramo-t24-modal-component';
import { LoanFeedbackService } from '@app/credit/cash-loans/feedback/loan-feedback-service';
import { LeadGenericModalComponent } from '@app/shared/loan-offers/lead-generic-modal-component';
import { OfferingModalComponent } from '@app/shared/loan-offers/offering-modal-component';
import { AMOUNT_LIMIT_LEAD_BODY, TIRAMO_BENEFITS_MODAL } from '@app/shared/modal/messages/cash-loan-messages';
import { ModalService } from '@app/shared/modal/modal-service';

/** Shows the offers of whoever is signed in. */
@Component({
  template: `
    @for (offer of offers(); track offer.codeProduct) {
      <p class="kit-row">
        <button class="brand-button secondary" (click)="open(offer)">
          Detalles de {{ offer.productRealName }}
        </button>
        <button class="brand-button secondary" (click)="offerCall(offer)">
          Llamada por {{ offer.productRealName }}
        </button>
      </p>
    } @empty {
      <p>Inicia sesión para ver tus ofertas.</p>
    }
    <p class="kit-row">
      <button class="brand-button secondary" (click)="modals.open(benefits)">Beneficios de Tiramo</button>
      <button class="brand-button secondary" (click)="showLifeInsurance()">Seguro de vida</button>
      <button class="brand-button secondary" (click)="showBranch()">Desembolso en agencia</button>
      <button class="brand-button secondary" (click)="showAccountBenefits()">Beneficios de la cuenta</button>
      <button class="brand-button secondary" (click)="feedback.askAboutLoan('001')">Encuesta</button>
      <button class="brand-button secondary" (click)="openAccountOffers()">Cuentas por abrir</button>
    </p>
  `,
})
export class LoanOffersPiece {
  /**
   * Not private, like feedback below, because the template calls it directly.
   */
  protected readonly modals = inject(ModalService);
  protected readonly feedback = inject(LoanFeedbackService);
  private readonly offering = inject(OfferingService);
  private readonly router = inject(Router);

  protected readonly benefits = TIRAMO_BENEFITS_MODAL;
  /**
   * Stays empty when nobody is signed in or no offer comes back; the hint to sign in appears in
   * both cases. Rows are tracked by codeProduct, so it should be unique among the offers.
   */
  protected readonly offers = signal<LoanOffer[]>([]);

  constructor() {
    // Leaves before the user and offer services are injected, so a signed-out visitor triggers no
    // request from here.
    if (!inject(AuthService).isAuthenticated()) return;
    // Starts the request and drops its result; the offers below do not wait for it. Both inject
    // calls have to run synchronously in the constructor, since inject fails outside an injection
    // context, for example after an await.
    void inject(UserService).getUserInformation();
    void inject(RuoffersService)
      .preloadRuoOffers()
      .then((offers) => this.offers.set(offers));
  }

  protected showLifeInsurance(): void {
    // The last argument carries the inputs of the shown component, here a fixed value of 3.
    void this.modals.show(TiramoT24ModalComponent, 'Detalle Seguro de Vida', { value: 3 });
  }

  protected showBranch(): void {
    const productName = 'Tiramo';
    void this.modals.show(AlternativeDisbursementComponent, 'Desembolso en agencia', { productName });
  }

  protected showAccountBenefits(): void {
    void this.modals.show(BenefitsOpenAccountComponent, 'Beneficios de la cuenta', {});
  }

  protected openAccountOffers(): void {
    // The codes of the accounts to offer travel as navigation state rather than in the address.
    const state = [AccountCodes.DALVERO, AccountCodes.ZELMAR_MAX, AccountCodes.SALARY_CUSTOMER];
    void this.router.navigate(['/home/ahorro/account-offers'], { state });
  }

  protected async open(offer: LoanOffer): Promise<void> {
    // Awaited first, so the details open on a loan that has been started; if this call rejects, no
    // modal appears.
    await this.offering.startLoan(offer.codeProduct, 'MENU');
    // Used twice, as the modal's title and as an input of its content. An offer named Tiramo gives
    // "Detalles de tu Tiramo".
    const title = `Detalles de tu ${offer.productRealName}`;
    await this.modals.show(OfferingModalComponent, title, { title, offer });
  }

  protected async offerCall({ codeProduct }: LoanOffer): Promise<void> {
    await this.offering.startLoan(codeProduct, 'MENU');
    // The execution code is read from sessionStorage after startLoan has resolved, so it is the
    // one stored at that moment, not at the click. It is null when the key is absent. The reason
    // is fixed, which makes the dialog act as if the amount limit had been exceeded.
    await this.modals.show(LeadGenericModalComponent, AMOUNT_LIMIT_LEAD_BODY.title, {
      leadModalBody: AMOUNT_LIMIT_LEAD_BODY,
      loanLeadData: {
        codeProduct,
        executionCode: sessionStorage.getItem(LoanOfferConstants.LEAD_EXECUTION_CODE),
        callCenterReason: 'LIMIT-AMOUNT-EXCEEDED',
      },
    });
  }
}
