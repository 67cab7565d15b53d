import { inject, Service } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { ModalService } from '@app/shared/modal/modal-service';
import { noDebtNotice } from '@app/shared/notices/no-debt-notice';

/** What is owed of a product. An amount that nobody knows counts as owed. */
export interface ProductBill {
  /** "TC" for a credit card. */
  productType: string;
  card?: string;
  totalDebt?: number;
  totalMonthPayment?: number;
}

/** Leads to the payment of a card or a loan, unless there is nothing to pay. */
@Service()
export class CardPaymentService {
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);

  async goToPayment(bill: ProductBill): Promise<void> {
    const { productType } = bill;
    if (isSettled(bill)) await this.modals.open(noDebtNotice(bill));
    else await this.navigation.navigateForward(paymentRoute(productType), { state: bill });
  }
}

/** Below zero, the customer has paid too much. */
export function isSettled({ productType, totalDebt, totalMonthPayment }: ProductBill): boolean {
  // A card can be paid before its bill is written.
  const owed = productType === 'TC' ? totalDebt : totalMonthPayment;
  return (owed ?? Infinity) <= 0;
}

export function paymentRoute(productType: string): string {
  return `/${HomeRoutes.PAY_CARD}/${productType}`;
}
