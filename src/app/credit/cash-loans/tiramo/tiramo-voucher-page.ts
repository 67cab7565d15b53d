import { Component } from '@angular/core';
import { isNavigationStateNew, navigationState } from '@app/core/utils/navigation-state';
import { TCEA_INFO_MODAL } from '@app/shared/modal/messages/cash-loan-messages';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import type { LoanVoucherNavState } from '../cash-loan';
import { LoanReceiptComponent } from '../receipt/loan-receipt-component';
import { LoanFiguresComponent } from '../simulator/loan-figures-component';
import { TiramoRatesComponent } from './tiramo-rates-component';

/** Proves that a Tiramo loan was paid out, or renewed. */
@Component({
  selector: 'app-tiramo-voucher',
  imports: [LoanReceiptComponent, LoanFiguresComponent, PeruvianCurrencyPipe, TiramoRatesComponent],
  templateUrl: './tiramo-voucher-page.html',
  styleUrls: ['../receipt/receipt-terms.scss', './tiramo-voucher-page.scss'],
})
export class TiramoVoucherPage {
  protected readonly loan = navigationState<LoanVoucherNavState>()!;
  protected readonly plan = this.loan.simulatorOption;
  protected readonly purchase = isNavigationStateNew()
    ? { name: this.loan.reengagement ? 'tiramo_reenganche' : 'tiramo', price: this.plan.contractedAmount }
    : undefined;
  protected readonly labels = {
    received: 'Monto abonar',
    prepaid: 'Monto prepagado',
    prime: 'Prima Seguro de Vida Tiramo Full',
    instalment: 'Valor cuota',
    term: 'N° de Cuota',
  };
  protected readonly tcea = TCEA_INFO_MODAL.message;
}
