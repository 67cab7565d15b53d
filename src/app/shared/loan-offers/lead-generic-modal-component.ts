import { Component, inject, input, signal } from '@angular/core';
import { IonModalToken, NavController } from '@ionic/angular';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { CashLoanConstants } from '@app/core/constants/cash-loan-constants';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { LoanLeadService, type LoanLeadRequest } from '@app/core/data/loan-lead-service';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { holdOpenWhile } from '@app/shared/modal/hold-open';
import { LEAD_NOT_REGISTERED_MODAL } from '@app/shared/modal/messages/cash-loan-messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';
import { leadExistsModal } from './lead-exists-modal';

export interface LeadModalBody extends ModalOptions {
  /** Where to go once the bank has answered. */
  routeToRedirect?: string;
}

const { CODE_LEAD_EXISTS, CODE_LEAD_EXISTS_ALT } = CashLoanConstants;
const products: Partial<Record<string, { prettyName: string }>> = LoanOfferConstants.OFFER_PRODUCTS;

/** Offers a call from an adviser when a loan can't be taken online. */
@Component({
  selector: 'app-lead-generic-modal',
  imports: [BusyDirective, PrivateDirective],
  templateUrl: './lead-generic-modal-component.html',
  styleUrl: '../modal/generic-modal-component.scss',
})
export class LeadGenericModalComponent {
  private readonly sheet = inject(IonModalToken);
  private readonly leads = inject(LoanLeadService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);

  readonly leadModalBody = input.required<LeadModalBody>();
  readonly loanLeadData = input.required<LoanLeadRequest>();

  protected readonly isLoading = signal(false);

  constructor() {
    holdOpenWhile(this.isLoading);
  }

  protected async saveLead(): Promise<void> {
    this.isLoading.set(true);
    const { routeToRedirect } = this.leadModalBody();
    const { codeProduct } = this.loanLeadData();
    const answer = await this.leads.registerLoanLead(this.loanLeadData()).catch(() => undefined);
    // A modal that was closed meanwhile has nothing more to say.
    if (!(await this.sheet.dismiss())) return;

    if (answer && routeToRedirect) void this.navigation.navigateForward(routeToRedirect);
    if (answer?.code === CODE_LEAD_EXISTS) {
      await this.modals.open(leadExistsModal(products[codeProduct]?.prettyName ?? 'préstamo'));
      void this.navigation.navigateForward(HomeRoutes.CREDIT);
    } else if (answer?.code !== 0 && answer?.code !== CODE_LEAD_EXISTS_ALT) {
      await this.modals.open(LEAD_NOT_REGISTERED_MODAL);
    }
  }

  protected close(): void {
    void this.sheet.dismiss();
  }
}
