import { Component } from '@angular/core';
import { AppConstants } from '@app/core/constants/app-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { isNavigationStateNew, navigationState } from '@app/core/utils/navigation-state';
import { TCEA_INFO_MODAL } from '@app/shared/modal/messages/cash-loan-messages';
import { AmountComponent } from '@app/shared/money/amount-component';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import type { VoucherButton } from '@app/shared/receipt/voucher-template';
import { isAtOtherBank, type LoanVoucherNavState } from '../cash-loan';
import { LoanReceiptComponent } from '../receipt/loan-receipt-component';

/** Proves that a Kwanta was paid out. */
@Component({
  selector: 'app-kwanta-voucher',
  imports: [AmountComponent, LoanReceiptComponent, PeruvianCurrencyPipe],
  templateUrl: './kwanta-voucher-page.html',
  styleUrls: ['../receipt/receipt-terms.scss', './kwanta-voucher-page.scss'],
})
export class KwantaVoucherPage {
  protected readonly loan = navigationState<LoanVoucherNavState>()!;
  protected readonly plan = this.loan.simulatorOption;
  protected readonly purchase = isNavigationStateNew()
    ? { name: 'kwanta', price: this.plan.amount }
    : undefined;
  protected readonly tcea = TCEA_INFO_MODAL.message;
  protected readonly exit = this.findExit();

  /** To the movements of the account that got the money, where it has any. */
  private findExit(): VoucherButton | undefined {
    const { destinationAccount, isNewSimpleAccount } = this.loan;
    if (isNewSimpleAccount || isAtOtherBank(destinationAccount)) return undefined;
    const customState: Record<string, unknown> = { ...destinationAccount, type: AppConstants.SAVING_TYPE };
    // The balance is from before.
    delete customState['availableAmount'];
    return { title: 'Ver mis movimientos', route: HomeRoutes.SAVING_ACCOUNTS, customState };
  }
}
